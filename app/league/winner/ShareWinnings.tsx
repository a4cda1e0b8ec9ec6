import { lobbyImages } from '@app/assets/images';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { AppName, isAppInstalled } from '@app/utils/AppUtils';
import { openShareSheet, shareToApp } from '@device/share';
import { normalize } from '@platform/core/screen';
import { SHARE_PACKAGE_NAMES } from '@platform/core/sharing';
import { getPlatformState } from '@platform/core/store';
import { hostUrl } from '@platform/core/utils/build';
import { FirebaseProvider } from '@platform/services/FirebaseProvider';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { shareTexts } from './shareTexts';

interface Props {
  amount: number;
  rewardType?: number;
  onShare: () => void;
}

/** Tells friends of the prize, with the player's invitation. */
export function ShareWinnings({ amount, rewardType, onShare }: Props) {
  const [isBusy, setBusy] = useState(true);
  const [hasWhatsapp, setHasWhatsapp] = useState(true);

  useEffect(() => {
    void isAppInstalled(AppName.Whatsapp).then((isInstalled) => {
      setHasWhatsapp(isInstalled);
      setBusy(false);
    });
  }, []);

  const makeContent = async () => {
    const code = getPlatformState().profileStore.referralCode ?? '';
    const address = `${hostUrl()}/login?reco=${code}&source=userWonBanner`;
    const link = await FirebaseProvider.generateDynamicLink(address);
    const texts = ConfigUtils.getLeaderboardConfig().userWonShare ?? {};
    return shareTexts(texts, amount, rewardType, link);
  };
  const share = async () => {
    setBusy(true);
    try {
      const content = await makeContent().finally(onShare);
      await (hasWhatsapp
        ? shareToApp(SHARE_PACKAGE_NAMES.WHATSAPP, content)
        : openShareSheet(content));
    } catch {
      // Nothing was sent, and the player may try again.
    } finally {
      setBusy(false);
    }
  };

  return (
    <TouchableView
      accessibilityLabel="Share winnings"
      aria-busy={isBusy}
      activeOpacity={0.8}
      disabled={isBusy}
      hitSlop={8}
      onPress={share}
      style={styles.button}
    >
      {isBusy ? (
        <ActivityIndicator color={COLORS.White} />
      ) : (
        <Row gap={normalize(8)}>
          <Text fontSize={14} weight={600} style={styles.text}>
            Share winnings
          </Text>
          <Image
            source={hasWhatsapp ? lobbyImages.whatsappLogo : lobbyImages.share}
            tintColor={hasWhatsapp ? undefined : COLORS.White}
            width={normalize(24)}
            height={normalize(24)}
          />
        </Row>
      )}
    </TouchableView>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: normalize(32), justifyContent: 'center', marginTop: normalize(10) },
  text: { textDecorationLine: 'underline' },
});
