/*
 * Builds an explanatory bottom sheet from optional pieces, in a light and a dark variant, and
 * registers a dark version of it as a platform dialog. The sheet can be rendered directly with
 * props, or opened through the dialog state, in which case the wrapper at the end unpacks the
 * dialog's data into the same props. Pieces without content are left out, so a caller passes only
 * what it needs. Dismissing the sheet and pressing its button both lead to the same `onClose`.
 */
import type { DialogProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import { type ReactNode, useEffect, useRef } from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { BottomSheet } from './BottomSheet';
import { COLORS } from './colors';
import { Image } from './Image';
import { InfoVideoBannerLarge } from './InfoVideoBannerLarge';
import { FONTS } from './theme';
import { buttonType, GradContainerButton } from './typedButtons';
import { fontType, VXText } from './VXText';

/**
 * The part of the props that says what to show. It is separate from the styles and the closing
 * behaviour because the dialog's data reuses it.
 */
export interface InfoModalContent {
  image?: ImageSourcePropType;
  /** URL of an image, used instead of `image`. */
  imageUrl?: string;
  title?: string;
  description?: string;
  /** List of strings, shown as bullets. Other values are ignored. */
  descriptionList?: unknown;
  /** Added in bold at the end of each bullet that contains "%s". The "%s" is removed. */
  descriptionListReplaceText?: string;
  /**
   * Placed between the bullets and the video banner.
   */
  child?: ReactNode;
  /**
   * Without this the banner draws nothing, even if `videoText` is set.
   */
  showVideo?: boolean;
  videoText?: string;
  /** Called once, when the sheet opens. */
  initCall?: () => void;
}

/**
 * Each style is applied after the sheet's own, so it overrides single properties and keeps the
 * rest. `descriptionStyle` affects the description only, not the bullets.
 */
export interface InfoModalStyles {
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
}

interface InfoModalProps extends InfoModalContent, InfoModalStyles {
  /** Label of the closing button. If missing, there is no button. */
  button?: string;
  /**
   * Serves both as the sheet's dismiss handler and as the press handler of the button.
   */
  onClose?: () => void;
  darkMode?: boolean;
  withCloseButton?: boolean;
}

/** Bottom sheet that explains something with an image, a title, a text and bullets. */
export function InfoModalHOC({
  image,
  imageUrl,
  imageStyle,
  title,
  titleStyle,
  description,
  descriptionStyle,
  descriptionList,
  descriptionListReplaceText,
  child,
  showVideo,
  videoText,
  button,
  onClose,
  darkMode,
  withCloseButton,
  containerStyle,
  initCall,
}: InfoModalProps) {
  // The ref keeps the function from the first render, and the empty dependency list keeps later
  // renders from running the effect again. A new `initCall` passed while the sheet is open is
  // therefore ignored.
  const runOnOpen = useRef(initCall);
  useEffect(() => runOnOpen.current?.(), []);

  // An empty `imageUrl` counts as missing and falls back to `image`. If neither is given, the
  // source is undefined and no image is drawn.
  const source = imageUrl ? { uri: imageUrl } : image;
  const textColor = darkMode ? COLORS.grey2 : COLORS.black1;
  // Entries become strings so that the "%s" handling below works on each of them: `[5, 'Tax: %s']`
  // gives `'5'` and `'Tax: %s'`, and the second is drawn as "Tax: " followed by the bold text.
  // Each string is also the React key of its row, so the entries need to differ from each other.
  const bullets = Array.isArray(descriptionList) ? descriptionList.map(String) : [];
  return (
    <BottomSheet
      closable={withCloseButton}
      onDismiss={onClose}
      style={[styles.sheet, darkMode && styles.dark, containerStyle]}
    >
      {source && <Image source={source} style={[styles.image, imageStyle]} />}
      {title ? (
        <VXText
          color={darkMode ? COLORS.white : COLORS.black5}
          role="heading"
          style={[styles.title, titleStyle]}
          type={fontType.BC_20}
          weight={FONTS.semiBold}
        >
          {title}
        </VXText>
      ) : null}
      {description ? (
        <VXText
          color={textColor}
          style={[styles.description, styles.centred, descriptionStyle]}
          type={fontType.BC_14}
        >
          {description}
        </VXText>
      ) : null}
      {bullets.map((text) => (
        <View key={text} style={styles.bullet}>
          <View style={styles.dot} />
          <VXText
            color={textColor}
            style={[styles.description, styles.bulletText]}
            type={fontType.BC_14}
          >
            {text.replace('%s', '')}
            {text.includes('%s') && (
              <VXText color={textColor} type={fontType.BC_14} weight={FONTS.bold}>
                {descriptionListReplaceText}
              </VXText>
            )}
          </VXText>
        </View>
      ))}
      {child}
      <InfoVideoBannerLarge showVideo={showVideo} text={videoText} />
      {button ? (
        <GradContainerButton
          accessibilityLabel={button}
          buttonType={buttonType.GREEN}
          containerStyle={styles.button}
          onPress={onClose}
        >
          <VXText type={fontType.BC_16} weight={FONTS.semiBold}>
            {button}
          </VXText>
        </GradContainerButton>
      ) : null}
    </BottomSheet>
  );
}

/**
 * Adds this dialog's type and data to the shared `Dialogs` interface by declaration merging, so
 * that the compiler can check the data against this shape.
 */
declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    TDS_BLOCK_MODAL: InfoModalContent & { styles?: InfoModalStyles; onClose?: () => void };
  }
}

/** Shows `InfoModalHOC` as a platform dialog, so that any screen can open it. */
export default function InfoDialog({
  onClose,
  data: { styles: modalStyles, ...content },
}: DialogProps<'TDS_BLOCK_MODAL'>) {
  // Closes the dialog before it tells the opener, so the opener's callback runs after the close
  // has been requested.
  const close = () => {
    onClose();
    content.onClose?.();
  };
  // The fixed props come after the spreads on purpose. `content` still holds the opener's own
  // `onClose`, which would otherwise replace `close` and leave the dialog open.
  return <InfoModalHOC {...modalStyles} {...content} button="Okay" darkMode onClose={close} />;
}

/**
 * The dot is centred on the first line of its bullet: a top margin of 9 and half its height of 4
 * put its middle at 11, half the line height of 22. Its radius of 2 makes it round.
 */
const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: normalize(8),
    borderTopRightRadius: normalize(8),
    padding: normalize(16),
    backgroundColor: COLORS.white,
  },
  dark: { backgroundColor: COLORS.purple44 },
  image: {
    alignSelf: 'center',
    width: normalize(60),
    height: normalize(60),
    marginBottom: normalize(16),
  },
  title: { textAlign: 'center', marginBottom: normalize(12) },
  description: { lineHeight: normalize(22) },
  centred: { textAlign: 'center', marginBottom: normalize(12) },
  bullet: { flexDirection: 'row', marginBottom: normalize(12) },
  dot: {
    width: normalize(4),
    height: normalize(4),
    marginTop: normalize(9),
    marginRight: normalize(8),
    borderRadius: normalize(2),
    backgroundColor: COLORS.white,
  },
  bulletText: { flex: 1 },
  button: {
    minHeight: normalize(48),
    marginTop: normalize(16),
    marginBottom: normalize(8),
    borderRadius: normalize(10),
  },
});
