/*
 * Shows the update dialog as a card with two parts: release highlights on a gradient above, and
 * the message with its actions on white below. The parent holds the whole state of the update and
 * passes it in as props; the dialog keeps none and only reports presses through the callbacks.
 * `Popup` hands the props on to small components, which leave out what has no data or handler.
 * Texts that are missing or empty fall back to built-in ones, except for the label of the main
 * button. Visibility isn't a prop, but comes from `usePopupController`.
 */
import { ModalWindow } from '@device/dialogs/ModalWindow';
import { textsOf } from '@platform/config/languages';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { isFreeApp } from '@platform/core/utils/build';
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { COLORS } from '../colors';
import { Image } from '../Image';
import { platformImages } from '../images';
import { usePopupController, withWrap } from '../popups';
import { FONTS } from '../theme';
import { DimmingSurface, RippleSurface } from '../touchables';
import { fontType, VXLinkText, VXText } from '../VXText';
import { DownloadBar } from './DownloadBar';
import { GetInfo } from './GetInfo';
import { HighlightPoints } from './HighlightPoints';
import { UpdateButton } from './UpdateButton';

/**
 * Optional handlers also control the layout: without `askMeLater` or `onManualButtonPress`, the
 * matching control isn't drawn at all.
 */
export interface FeaturePopupProps {
  popupTitle?: string;
  highlights?: readonly string[];
  /** URL of an image. */
  imgUrl?: string;
  /**
   * Affects the icon only. Passing `onClose` without it gives a dialog that the back button can
   * still close.
   */
  showCrossButton?: boolean;
  /**
   * Called by the close icon and by the back button. The back button works even if there is no
   * icon.
   */
  onClose?: () => void;
  updateHeader?: string;
  updateMessage?: string;
  /**
   * Has no built-in fallback: if it is left out, the main button gets an empty label.
   */
  buttonText?: string;
  onBtnPress?: () => void;
  /** Disables the main button. */
  disabled?: boolean;
  /**
   * Adds a second button beside the main one, and the two share the row equally.
   */
  askMeLater?: () => void;
  /**
   * Replaces the buttons, and the failure note above them, with the progress bar. The manual link
   * stays.
   */
  showLoader?: boolean;
  /** Progress of the download, from 0 to 1. */
  progress?: number;
  /**
   * Adds a note above the buttons but leaves the main button usable, so that the user can press it
   * again. Has no effect while `showLoader` is set.
   */
  installFailed?: boolean;
  onManualButtonPress?: () => void;
  manualButtonText?: string;
}

const text = textsOf('appUpdate');

/**
 * Returns the given text, else the text with which the server demanded the update, else a built-in
 * one.
 */
function useMessage(message?: string): string {
  // Selects just the one text, so other changes in the store don't render the dialog again.
  const fromServer = useSelector(
    ({ splashStore }: PlatformState) => splashStore.serverAppUpdate.serverUpdateMessage,
  );
  // `||` rather than `??`, so that an empty text also counts as missing: with '' as the message
  // and 'Please update' from the server, the result is 'Please update'.
  return message || fromServer || text(isFreeApp() ? 'featurePopupInfo' : 'updateAppDesc');
}

function Popup(props: FeaturePopupProps) {
  const { isAllowed } = usePopupController();
  const message = useMessage(props.updateMessage);
  // The same `onClose` serves the back button here and the close icon in `FeatureHighlights`. The
  // manual link depends on its handler alone, so it can stand below the progress bar as well as
  // below the buttons.
  return (
    <ModalWindow onBack={props.onClose} visible={isAllowed}>
      <Animated.View entering={FadeIn} style={styles.veil}>
        <ScrollView contentContainerStyle={styles.middle}>
          <LinearGradient colors={['#5B2D9E', '#3F186C']} style={styles.card}>
            <FeatureHighlights {...props} />
            <View style={styles.lower}>
              <GetInfo
                description={message}
                title={props.updateHeader || text('updateApp')}
                titleColor={COLORS.night}
              />
              {props.showLoader ? <Progress share={props.progress} /> : <Buttons {...props} />}
              {props.onManualButtonPress && <ManualDownload {...props} />}
            </View>
          </LinearGradient>
        </ScrollView>
      </Animated.View>
    </ModalWindow>
  );
}

/** Dialog that offers a new version and lists its features. It can also show the download. */
export const FeaturePopup = withWrap(Popup);

function FeatureHighlights({
  popupTitle,
  highlights,
  imgUrl,
  showCrossButton,
  onClose,
}: FeaturePopupProps) {
  // The picture comes first so that the heading and the list are drawn over it where they overlap.
  // It is positioned absolutely and takes no space in the layout, so the list needs its own right
  // margin, which is applied only when there is a picture.
  return (
    <View style={styles.upper}>
      {imgUrl ? <Image source={{ uri: imgUrl }} style={styles.picture} /> : null}
      <VXText style={styles.heading} type={fontType.BC_20} weight={FONTS.semiBold}>
        {popupTitle || text('newExperience')}
      </VXText>
      {highlights && (
        <View style={imgUrl ? styles.besidePicture : undefined}>
          <HighlightPoints highLights={highlights} />
        </View>
      )}
      {showCrossButton && (
        <RippleSurface
          accessibilityLabel="Close"
          hitSlop={10}
          onPress={onClose}
          style={styles.cross}
        >
          <Image source={platformImages.close_square} style={styles.crossPicture} />
        </RippleSurface>
      )}
    </View>
  );
}

/**
 * The default of 0 covers a download whose progress isn't known yet. The percentage is rounded
 * down in the same way as in `DownloadBar`, so 0.456 reads 45% on screen and for screen readers.
 */
function Progress({ share = 0 }: { share?: number }) {
  return (
    <View style={styles.progress}>
      <DownloadBar progress={share} />
      <VXText color={COLORS.night} type={fontType.BC_14}>
        {`Downloading ${Math.floor(share * 100)}%`}
      </VXText>
    </View>
  );
}

function Buttons({
  installFailed,
  askMeLater,
  buttonText = '',
  onBtnPress,
  disabled,
}: FeaturePopupProps) {
  // `styles.button` has `flex: 1`, so the main button fills the whole row when there is no
  // `askMeLater`.
  return (
    <>
      {installFailed && (
        <VXText color={COLORS.red1} role="alert" style={styles.failure} type={fontType.BC_14}>
          {text('failedUpdate')}
        </VXText>
      )}
      <View style={styles.buttons}>
        {askMeLater && (
          <DimmingSurface
            accessibilityLabel={text('askMeLater')}
            onPress={askMeLater}
            style={[styles.button, styles.later]}
          >
            <VXText color={COLORS.green1} type={fontType.BC_14} weight={FONTS.bold}>
              {text('askMeLater')}
            </VXText>
          </DimmingSurface>
        )}
        <UpdateButton
          disabled={disabled}
          fontSize={14}
          label={buttonText}
          onPress={onBtnPress}
          style={styles.button}
        />
      </View>
    </>
  );
}

/**
 * Rendered only if `onManualButtonPress` is given, so the link always has something to call.
 */
function ManualDownload({ onManualButtonPress, manualButtonText }: FeaturePopupProps) {
  return (
    <View style={styles.manual}>
      <VXText color={COLORS.grey16} type={fontType.BC_10}>
        {text('facingIssue')}
      </VXText>
      <VXLinkText
        color={COLORS.purple18}
        onPress={onManualButtonPress}
        style={styles.link}
        type={fontType.BC_12}
        weight={FONTS.bold}
      >
        {manualButtonText || text('playStoreLinkText')}
      </VXLinkText>
    </View>
  );
}

/**
 * `flexGrow` on `middle` centres a short card and still lets a card taller than the screen scroll.
 * `overflow` on `card` cuts off the picture, which sticks out 8 units on the right. Before
 * scaling, the close icon covers the 38 units next to the card's right edge (12 + 26), and the
 * heading ends 48 units from it (16 + 32), which leaves 10 between them. `minHeight` on `upper`
 * keeps room for the picture, whose own height doesn't count.
 */
const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: SCREEN_WIDTH - normalize(68),
    borderRadius: normalize(12),
    overflow: 'hidden',
  },
  upper: { minHeight: normalize(226), padding: normalize(16) },
  heading: { marginRight: normalize(32) },
  besidePicture: { marginRight: normalize(96) },
  cross: { position: 'absolute', top: normalize(12), right: normalize(12) },
  crossPicture: { width: normalize(26), height: normalize(26) },
  picture: {
    position: 'absolute',
    right: -normalize(8),
    bottom: 0,
    width: normalize(154),
    height: normalize(154),
    resizeMode: 'contain',
  },
  lower: {
    padding: normalize(16),
    paddingTop: normalize(14),
    borderRadius: normalize(12),
    backgroundColor: '#FFFFFF',
  },
  progress: { marginTop: normalize(14), alignItems: 'center', gap: normalize(8) },
  failure: { marginTop: normalize(6), textAlign: 'center' },
  buttons: { flexDirection: 'row', marginTop: normalize(10), gap: normalize(12) },
  button: { flex: 1, paddingVertical: normalize(9), paddingHorizontal: normalize(4) },
  later: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLORS.green1,
    borderRadius: normalize(10),
  },
  manual: { marginTop: normalize(14), alignItems: 'center', gap: normalize(2) },
  link: { padding: normalize(4), textDecorationLine: 'underline' },
});
