/*
 * Draws a button that shares a prize through WhatsApp if it is installed, and otherwise through a
 * share sheet. The check for WhatsApp runs once after mounting, and the button stays busy until it
 * has answered, because both the icon and the way of sharing depend on it. A press is reported
 * first. Then the invitation link is requested, the configured texts are filled in and the picture
 * is taken, before the content is handed over.
 */
import { lobbyImages } from '@app/assets/images';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { AppName, isAppInstalled } from '@app/utils/AppUtils';
import { openShareSheet, shareToApp } from '@device/links/share';
import { normalize } from '@platform/core/screen';
import { SHARE_PACKAGE_NAMES } from '@platform/core/sharing';
import { noop } from '@platform/core/store';
import { shareInvitationLink } from '@platform/services/shareLink';
import { useSlowPress } from '@platform/ui/touchables';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { shareTexts } from './shareTexts';

interface Props {
  amount: number;
  rewardType?: number;
  /** Returns the image to share with the text, or undefined if there is none. */
  takePicture: () => Promise<string | undefined>;
  onShare: () => void;
}

/** Button that shares the prize with friends, with the player's invitation link. */
export function ShareWinnings({ amount, rewardType, takePicture, onShare }: Props) {
  // Undefined until the check has answered, which isBusy below tells apart from false.
  const [hasWhatsapp, setHasWhatsapp] = useState<boolean>();
  // An effect may return only a cleanup function or nothing, so void drops the promise.
  useEffect(() => void isAppInstalled(AppName.Whatsapp).then(setHasWhatsapp), []);

  const share = () => {
    // Comes before the slow steps, so the caller hears of the press even if the link or the share
    // fails.
    onShare();
    // The promise is returned so that useSlowPress receives one that covers the whole share, not
    // just the start of it.
    return shareInvitationLink('&source=userWonBanner', async (link) => {
      // If no texts are configured, the empty object makes shareTexts use its own defaults instead
      // of failing on undefined.
      const texts = ConfigUtils.getLeaderboardConfig().userWonShare ?? {};
      const content = {
        ...shareTexts(texts, amount, rewardType, link),
        picture: await takePicture(),
        pictureName: 'share-winnings',
      };
      // WhatsApp also reports an error if the player closes it.
      await (hasWhatsapp
        ? shareToApp(SHARE_PACKAGE_NAMES.WHATSAPP, content).catch(noop)
        : openShareSheet(content));
    });
  };
  const { isBusy: isSharing, press } = useSlowPress(share);
  const isBusy = isSharing || hasWhatsapp === undefined;

  return (
    <TouchableView
      accessibilityLabel="Share winnings"
      aria-busy={isBusy}
      activeOpacity={0.8}
      disabled={isBusy}
      hitSlop={8}
      onPress={press}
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
