/*
 * Draws the wallet page of the free build from three sources: labels from the settings, the
 * balance from the profile store and, at the moment of a tap, the banner from the ad settings. The
 * claim button changes no balance; it reports the tap and may open an advertisement dialog. A tap
 * on the balance's label mounts `WalletModal` through local state. The component itself doesn't
 * request the balance but follows the store.
 */
import { playstoreImgUrl } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import type { APP_CONFIG } from '@app/config/appConfig';
import { adSetting, appSetting } from '@app/store/appSettings';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { useAppSelector } from '@app/store/rootStore';
import { Button } from '@app/ui/Button';
import { CreditIcon } from '@app/ui/CreditIcon';
import { GradientRow } from '@app/ui/frames';
import { Image } from '@app/ui/Image';
import { Column, Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { getFormattedAmount } from '@platform/core/utils/format';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { MixpanelEvents } from '../events';
import { PromoCard } from '../paidApp/PromoCard';
import { WalletModal } from './WalletModal';

/** Returns a text from the settings file. If it is empty there, returns the built-in text. */
const text = (key: keyof typeof APP_CONFIG.freeAppData.wallet): string =>
  appSetting(({ freeAppData }) => freeAppData?.wallet?.[key] || undefined);

/**
 * Sends the event before it looks at the banner, so a tap is counted even when `showPopup` is off
 * and nothing opens.
 */
function onClaim(): void {
  mixpanelEvent(MixpanelEvents.CLAIM_NOW_CLICKED_IN_FREE_APP_WALLET);
  const banner = adSetting((ads) => ads.claimNowFromWalletBannerContainer);
  if (banner.showPopup) {
    // `comingFrom` stands after the spread so that a key of the same name in the banner's settings
    // can't replace it.
    updateDialogAction(MODAL_TYPE.ADVERTISEMENT_BANNER, { ...banner, comingFrom: 'Wallet' });
  }
}

/** Wallet of the free build: the discount credits, and an advertisement for the paid app. */
export default function FreeAppWallet() {
  // The test is on `balanceFetched` and not on the amount, so a balance that has loaded as 0 is
  // formatted and shown like any other.
  const balance = useAppSelector(({ profileStore }) =>
    // Show "…" until the balance has loaded, because the player could believe a 0.
    profileStore.balanceFetched ? getFormattedAmount(profileStore.discountCreditBalance) : '…',
  );
  // The sheet is mounted only while this is true, and its `onDismiss` has to set it back to false,
  // or the sheet would stay.
  const [isExplained, setExplained] = useState(false);
  // The empty list keeps the event from being sent again when the balance or the sheet changes.
  // The arrow passes on the result of `mixpanelEvent`, which must not be a value, since React
  // takes what an effect returns as its cleanup.
  useEffect(() => mixpanelEvent('MPF_MY_WALLET_PAGE_LOAD', { source: 'freeApp' }), []);
  // Serves as both the visible label and the accessibility label, so a screen reader says what the
  // button shows.
  const claimLabel = text('claimBalanceCta');
  return (
    <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <Text fontSize={16} weight="medium">
        {text('pageHeader')}
      </Text>
      <GradientRow
        colors={[PALETTE.panelLight, PALETTE.panel]}
        gap={normalize(12)}
        style={styles.card}
      >
        <Image height={normalize(24)} source={playstoreImgUrl.crownReawrds} width={normalize(24)} />
        <Column flex>
          <TouchableView
            accessibilityLabel={text('modalTitle')}
            hitSlop={normalize(10)}
            onPress={() => setExplained(true)}
            style={styles.label}
          >
            <Text color={COLORS.White6} fontSize={14} weight="light">
              {text('balanceType')}
            </Text>
            <Image height={normalize(12)} source={playstoreImgUrl.infoIcon} width={normalize(12)} />
          </TouchableView>
          <Row contentGravity="flex-start" gap={normalize(6)}>
            <Text fontSize={20} weight="medium">
              {balance}
            </Text>
            <CreditIcon height={normalize(19)} width={normalize(19)} />
          </Row>
        </Column>
        <Button
          accessibilityLabel={claimLabel}
          height={normalize(40)}
          onPress={onClaim}
          style={styles.claim}
        >
          <Row gap={normalize(6)}>
            <Text fontSize={16} weight="semibold">
              {claimLabel}
            </Text>
            <Image
              height={normalize(20)}
              source={playstoreImgUrl.freeAppLockIcon}
              tintColor={COLORS.White}
              width={normalize(20)}
            />
          </Row>
        </Button>
      </GradientRow>
      <PromoCard />
      {isExplained && (
        <WalletModal
          modalContent={{
            title: text('modalTitle'),
            desc: text('modalDescription'),
            icon: playstoreImgUrl.crownReawrds,
          }}
          onDismiss={() => setExplained(false)}
        />
      )}
    </ScrollView>
  );
}

/**
 * These sizes are computed once, when the module loads, whereas the `normalize` calls in the JSX
 * run again with each render.
 */
const styles = StyleSheet.create({
  content: { padding: normalize(16), gap: normalize(12) },
  card: {
    padding: normalize(12),
    borderWidth: 1,
    borderColor: PALETTE.line,
    borderRadius: normalize(10),
  },
  label: { flexDirection: 'row', alignItems: 'center', gap: normalize(6) },
  claim: { minWidth: normalize(110) },
});
