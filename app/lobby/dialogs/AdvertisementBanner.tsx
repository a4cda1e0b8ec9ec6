/*
 * Shows an advertisement for the paid app, either as one picture or composed of an image, texts
 * and an optional button. The whole area reacts to a press, which is reported to analytics first
 * and then leads to the upgrade screen or to the link of the advertisement, depending on the
 * settings. Texts, colours and images come from the info of the dialog. The cross and the backdrop
 * both close the banner, but only the cross reports it.
 */
import { lobbyImages } from '@app/assets/images';
import { mixpanelEvent, trackInBothServices } from '@app/config/analytics';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { ModalContainer } from '@app/ui/dialogs/ModalContainer';
import type { GradientColors } from '@app/ui/frames';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { openAdLink } from '@platform/core/phone';
import { normalize, SCREEN_HEIGHT, SCREEN_WIDTH } from '@platform/core/screen';
import { trackPaidAppRedirection } from '@platform/services/analytics/redirection';
import { ButtonBackground } from '@platform/ui/ButtonBackground';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { MixpanelEvents } from '../events';
import { openUpgradeScreen } from '../paidApp/openPaidApp';
import { upgradeConfig } from '../paidApp/upgradeConfig';

/**
 * Leaves 32 units of the screen width free, which is 16 on each side of the centred box. A screen
 * 360 wide gives a box of 328.
 */
const WIDTH = SCREEN_WIDTH - 32;
const PLAIN: GradientColors = ['#511C8B', '#2D0E50'];
const GREEN: GradientColors = [PALETTE.act, PALETTE.actDark];

/**
 * Returns the colours from the settings if there are at least two, otherwise the default gradient.
 */
const gradient = (colors: readonly string[] | null | undefined, otherwise: GradientColors) =>
  colors && colors.length > 1 ? (colors as unknown as GradientColors) : otherwise;

/**
 * Advertisement for the paid app in the free build: a single image, or an image with texts and a
 * button.
 */
export default function AdvertisementBanner({
  info,
  onClose,
}: LobbyDialogProps<'ADVERTISEMENT_BANNER'>) {
  const { comingFrom, fullBannerImage } = info;
  // Reports the banner once when it appears, and again only if comingFrom changes. Other renders
  // don't count as another view.
  useEffect(() => {
    const details = { source: comingFrom, isAd: true };
    trackInBothServices('RARA_PAID_DOWNLOAD_MODAL_SHOWN', details);
  }, [comingFrom]);

  const close = () => {
    mixpanelEvent(MixpanelEvents.RARA_PAID_AD_BANNER_CROSS_CLICKED, { source: comingFrom });
    onClose();
  };
  // The events are sent before anything opens, since the player may leave the app afterwards. Here
  // "source" is the banner itself and comingFrom names the place that opened it, whereas the event
  // for showing the banner has that place in "source".
  const openPaidApp = () => {
    const details = { source: 'ADVERTISEMENT_BANNER', comingFrom };
    trackInBothServices('RARA_PAID_DOWNLOAD_MODAL_CLICK', details);
    trackPaidAppRedirection(`AdModal_${comingFrom}`);
    // The setting takes precedence over the link of the advertisement. With neither of them, a
    // press is only reported and the banner stays open.
    if (upgradeConfig().enableRedirection) {
      openUpgradeScreen('AdModal');
      close();
    } else if (info.buttonCtaRedirect) {
      // The link function receives onClose, so closing is left to it in this case.
      void openAdLink(info.buttonCtaRedirect, onClose);
    }
  };
  // The cross comes after the large touchable area and is therefore drawn above it. In the other
  // order the area would cover the cross and take its presses.
  return (
    <ModalContainer
      containerStyle={[styles.box, fullBannerImage ? styles.pictureBox : styles.composedBox]}
      onBackdropPress={onClose}
      style={styles.window}
    >
      <TouchableView activeOpacity={0.8} onPress={openPaidApp} style={styles.fill}>
        {fullBannerImage ? (
          <Image height="100%" source={{ uri: fullBannerImage }} width="100%" />
        ) : (
          <Composed info={info} />
        )}
      </TouchableView>
      <TouchableView
        accessibilityLabel="Close advertisement"
        hitSlop={normalize(8)}
        onPress={close}
        style={styles.close}
      >
        <Image height={normalize(32)} source={lobbyImages.close} width={normalize(32)} />
      </TouchableView>
    </ModalContainer>
  );
}

/**
 * Draws the composed variant without handling presses itself. The button is only a picture of one:
 * the touchable area around this component reacts, so the advertisement can be pressed even when
 * showButton is off.
 */
function Composed({ info }: Pick<LobbyDialogProps<'ADVERTISEMENT_BANNER'>, 'info'>) {
  // Without an image the picture has no source but still takes its flexible space, so the texts
  // stay at the bottom.
  const { adHeader, image, title, description, showButton, buttonCtaText } = info;
  return (
    <LinearGradient colors={gradient(info.bgGradientColor, PLAIN)} style={styles.composed}>
      <View style={styles.badge}>
        <Text fontSize={11}>{adHeader}</Text>
      </View>
      <View style={styles.picture}>
        <Image height="100%" source={image ? { uri: image } : undefined} width="100%" />
      </View>
      <Text fontSize={22} style={[styles.text, styles.title]} textAlign="center" weight="semibold">
        {title}
      </Text>
      <Text
        color={COLORS.White5}
        fontSize={18}
        style={styles.text}
        textAlign="center"
        weight="light"
      >
        {description}
      </Text>
      {showButton && (
        <View style={styles.button}>
          <ButtonBackground
            buttonStyle={styles.button}
            colors={gradient(info.buttonGradientColor, GREEN)}
          />
          <Text fontSize={20} weight="semibold">
            {buttonCtaText}
          </Text>
        </View>
      )}
    </LinearGradient>
  );
}

/**
 * The picture box has the shape 9:16 unless the screen is too low for it. A box 328 wide would be
 * about 583 high; on a screen 600 high it is cut to 551. The composed box always takes the screen
 * height minus 49, and its picture absorbs the difference. Both rely on the clipping in "box" for
 * their round corners.
 */
const styles = StyleSheet.create({
  window: { alignItems: 'center', justifyContent: 'center' },
  box: { width: WIDTH, borderRadius: normalize(14), overflow: 'hidden' },
  pictureBox: {
    height: Math.min((WIDTH * 16) / 9, SCREEN_HEIGHT - 49),
    borderWidth: 0,
    backgroundColor: 'transparent',
  },
  composedBox: { height: SCREEN_HEIGHT - 49, borderWidth: 1, borderColor: '#7543AE' },
  fill: { flex: 1 },
  close: { position: 'absolute', top: normalize(12), right: normalize(12) },
  composed: { flex: 1, alignItems: 'center', paddingBottom: normalize(24) },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    width: normalize(89),
    height: normalize(22),
    borderBottomRightRadius: normalize(10),
    backgroundColor: COLORS.Black3,
  },
  // The image grows or shrinks so that the texts fit on any screen.
  picture: { flexShrink: 1, flexGrow: 1, width: '100%', height: normalize(353) },
  text: { maxWidth: normalize(305), marginTop: normalize(12) },
  title: { marginTop: normalize(32) },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(300),
    height: normalize(48),
    marginTop: normalize(32),
    borderRadius: normalize(12),
    overflow: 'hidden',
  },
});
