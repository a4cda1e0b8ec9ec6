/*
 * Draws a header button with the player's discount credits, and opens the wallet or an
 * advertisement when it is pressed. Each time the screen gets the focus, the wallet balance is
 * loaded again. The button appears once the store has a positive number of credits while
 * showWithdraw is set. The press handler needs nothing from the component, so it is a plain
 * function that reads the settings itself.
 */
import { playstoreImgUrl } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { navigate } from '@app/navigation/actions';
import { adSetting, appSetting } from '@app/store/appSettings';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { useAppSelector } from '@app/store/rootStore';
import { CreditIcon } from '@app/ui/CreditIcon';
import { Image } from '@app/ui/Image';
import { Column, Row } from '@app/ui/layout';
import { Glint } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { AddCashEvents } from '@platform/account/events';
import { walletBalance } from '@platform/account/sharedProfile';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { getFormattedAmount } from '@platform/core/utils/format';
import { useFocusEffect } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

/**
 * Button in the header of the free build that shows the discount credits. Appears once the player
 * has some.
 */
export function ClaimButton({ showWithdraw }: { showWithdraw: boolean }) {
  // Before the store has a value, 0 counts as no credits and keeps the button hidden.
  const balance = useAppSelector((state) => state.profileStore.discountCreditBalance ?? 0);
  // Changes only from false to true. The button therefore stays until it unmounts, even if the
  // credits fall to 0 or showWithdraw is turned off.
  const [isOffered, setOffered] = useState(false);

  // Invited friends earn the player credits while the app is open.
  useFocusEffect(useCallback(() => void walletBalance.load(), []));
  useFocusEffect(
    useCallback(() => {
      // Runs on focus and when a dependency changes during focus. Credits that arrive while
      // another screen is open make the button appear when the player comes back.
      if (showWithdraw && balance > 0) {
        setOffered(true);
      }
    }, [balance, showWithdraw]),
  );

  // Must stay below the hooks, which React needs in the same order in each render.
  if (!isOffered) {
    return null;
  }
  const label = appSetting(({ freeAppData }) => freeAppData.wallet.lobbyButton || undefined);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${getFormattedAmount(balance)} discount credits, ${label}`}
      onPress={claim}
    >
      <LinearGradient colors={DEFAULT_LOBBY_THEME.lobby.buttons.grad_yellow} style={styles.pill}>
        <Row gap={normalize(6)}>
          <Image
            source={playstoreImgUrl.crownReawrds}
            width={normalize(22)}
            height={normalize(22)}
          />
          <Column>
            <Row contentGravity="flex-start" gap={normalize(3)}>
              <Text fontSize={12} weight="bold" color="dark">
                {getFormattedAmount(balance)}
              </Text>
              <CreditIcon width={normalize(11)} height={normalize(11)} />
            </Row>
            <Text fontSize={10} color="dark">
              {label}
            </Text>
          </Column>
        </Row>
        <Glint duration={1500} />
      </LinearGradient>
    </Pressable>
  );
}

function claim(): void {
  mixpanelEvent(AddCashEvents.MPF_ADD_CASH_INITIATED);
  // Read at the time of the press, so the settings that apply now decide, not those from when the
  // button was drawn.
  const banner = adSetting((ads) => ads.claimNowFromLobbyBannerContainer);
  if (!banner.showAd) {
    navigate(PlatformRoutes.MY_WALLET);
  } else if (banner.showPopup) {
    // The field comingFrom follows the spread, so it wins over a setting of the same name.
    updateDialogAction(MODAL_TYPE.ADVERTISEMENT_BANNER, { ...banner, comingFrom: 'LobbyHeader' });
  }
}

/**
 * The hidden overflow keeps the glint inside the rounded corners.
 */
const styles = StyleSheet.create({
  pill: {
    borderRadius: normalize(18),
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(3),
    overflow: 'hidden',
  },
});
