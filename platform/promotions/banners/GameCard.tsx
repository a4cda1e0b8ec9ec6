/*
 * Draws a pressable card that contains either a picture or, in low-end mode, its title on a plain
 * background. `GameCard` owns the loading flag, and `Picture` changes it through callbacks. While
 * the card waits, a shimmer fills the box and the caption is left out. Picture or title and then
 * the caption fill the same box, so their order in the markup decides which lies on top.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { Shimmer } from '@platform/ui/Shimmer';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { useImageFailure } from '@platform/ui/useImageFailure';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { type ImageResizeMode, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { type Badge, InfoTag } from './InfoTag';

interface Props {
  image?: string;
  /** URL of the preferred image. `image` is used if this one can't be loaded. */
  respImage?: string;
  resizeMode?: ImageResizeMode;
  height: number;
  width: number;
  onPress?: () => void;
  accessibilityLabel?: string;
  title?: string;
  /** Shows the title below the card instead of on it. */
  isTitleAtBottom?: boolean;
  /**
   * Small text in the caption. `icon` is shown only together with it.
   */
  info?: string;
  icon?: ImageSourcePropType;
  /** Places the texts at the lower edge of the image, on a gradient unless `noGrandient` is set. */
  isSquare?: boolean;
  noGrandient?: boolean;
  /** Colour of the gradient behind the texts. */
  color?: string;
  badge?: Badge;
  /**
   * Needs a `title` as well. The play label has no press handler of its own; the whole card
   * reacts.
   */
  isWithPlayButton?: boolean;
  /** Shows the title instead of the image, for slow phones. */
  lowEndDeviceMode?: boolean;
  /**
   * This and `le_TextColor` are used only in low-end mode.
   */
  le_BGColor?: string;
  le_TextColor?: string;
  isCasual?: boolean;
  isPopular?: boolean;
}

/**
 * Limits only titles below the card: 12 characters stay whole, while 13 become the first 12 and
 * three dots.
 */
const MAX_TITLE_LENGTH = 12;
/**
 * Used for both ends of the caption's gradient when it isn't shaded, so the gradient still lays
 * out the texts but paints nothing.
 */
const CLEAR = 'rgba(0, 0, 0, 0)';

/** Card with an image and optional texts that opens something when pressed. */
export function GameCard(props: Props) {
  const { height, width, onPress, accessibilityLabel, title = '', isTitleAtBottom } = props;
  const { lowEndDeviceMode, badge } = props;
  const [isLoaded, setLoaded] = useState(false);
  // `??` falls back to the title only if no label was passed. A badge is added for screen readers:
  // the title "Chess" with the badge text "New" is read as "Chess, New".
  const spokenTitle = accessibilityLabel ?? title;
  // Low-end mode loads no picture, so `isLoaded` would stay false and the shimmer would never go
  // away. There the card waits for its title instead.
  const isWaiting = lowEndDeviceMode ? !title : !isLoaded;
  return (
    <RippleSurface
      accessibilityLabel={badge ? `${spokenTitle}, ${badge.text}` : spokenTitle}
      onPress={onPress}
      rippleColor={COLORS.grey3}
      style={[styles.card, isTitleAtBottom && styles.column]}
    >
      <View style={[styles.box, { height, width }]}>
        {isWaiting && (
          <Shimmer containerStyle={styles.fill} height="100%" style={styles.shimmer} width="100%" />
        )}
        {lowEndDeviceMode ? (
          <TitleOnly {...props} />
        ) : (
          <Picture {...props} onLoad={() => setLoaded(true)} onStart={() => setLoaded(false)} />
        )}
        {badge && <InfoTag badge={badge} />}
        {!isWaiting && <Caption {...props} />}
      </View>
      {isTitleAtBottom && (
        <VXText style={styles.below} type={fontType.BC_10}>
          {title.length > MAX_TITLE_LENGTH ? `${title.slice(0, MAX_TITLE_LENGTH)}...` : title}
        </VXText>
      )}
    </RippleSurface>
  );
}

/**
 * Tries `respImage` first and changes to `image` once the failure hook reports `hasFailed`. When a
 * source starts to load, `onStart` clears the parent's flag, so the shimmer returns until
 * `onLoad`. Without a usable URL this renders nothing and the card keeps its shimmer.
 */
function Picture({
  image,
  respImage,
  resizeMode = 'cover',
  onLoad,
  onStart,
}: Props & { onLoad: () => void; onStart: () => void }) {
  const preferred = useImageFailure(respImage);
  const uri = respImage && !preferred.hasFailed ? respImage : image;
  return uri ? (
    <Image
      onError={preferred.onError}
      onLoad={onLoad}
      onLoadStart={onStart}
      resizeMode={resizeMode}
      source={{ uri }}
      style={styles.fill}
    />
  ) : null;
}

/**
 * Takes the place of the picture. The casual and popular styles override the base font, and if
 * both flags are set, the popular one wins because it comes last.
 */
function TitleOnly({ title, le_BGColor, le_TextColor, isCasual, isPopular }: Props) {
  return (
    <View style={[styles.fill, styles.centred, { backgroundColor: le_BGColor }]}>
      <VXText
        color={le_TextColor}
        style={[styles.instead, isCasual && styles.casual, isPopular && styles.popular]}
      >
        {title}
      </VXText>
    </View>
  );
}

/**
 * Leaves out the title where the card already shows it: below the box or, in low-end mode, in
 * `TitleOnly`. The info line and the play label don't depend on that.
 */
function Caption(props: Props) {
  const { image, title, isTitleAtBottom, info, icon, isSquare, noGrandient } = props;
  const { color = COLORS.defaultShimmer, isWithPlayButton, lowEndDeviceMode } = props;
  // With three evenly spaced colours, the gradient is clear at the top, reaches the full colour
  // halfway down and stays solid below, behind texts that `atFoot` moves to the lower edge.
  const isShaded = isSquare && image && !noGrandient;
  return (
    <LinearGradient
      colors={isShaded ? [CLEAR, color, color] : [CLEAR, CLEAR]}
      style={[styles.fill, styles.caption, isSquare && styles.atFoot]}
    >
      <View style={styles.texts}>
        {title && !isTitleAtBottom && !lowEndDeviceMode ? (
          <VXText type={fontType.BC_12} weight={FONTS.medium}>
            {title}
          </VXText>
        ) : null}
        {info ? (
          <View style={styles.info}>
            {icon && <Image source={icon} style={styles.icon} />}
            <VXText type={fontType.BC_9}>{info}</VXText>
          </View>
        ) : null}
      </View>
      {isWithPlayButton && title ? (
        <VXText style={styles.play} type={fontType.BC_12} weight={FONTS.medium}>
          {textsOf('portfolio')('play')}
        </VXText>
      ) : null}
    </LinearGradient>
  );
}

/**
 * `box` is the frame for the layers styled with `fill`, and its `overflow: 'hidden'` cuts them to
 * the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    flexDirection: 'row',
    marginHorizontal: normalize(16),
    marginVertical: 8,
    borderRadius: 6,
  },
  column: { flexDirection: 'column' },
  // Shrinks if `width` is the full width of the page, because the card has margins.
  box: { flexShrink: 1, borderRadius: 8, overflow: 'hidden' },
  fill: StyleSheet.absoluteFill,
  shimmer: { borderRadius: 8 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  instead: {
    textAlign: 'center',
    fontFamily: FONTS.semiBold,
    fontSize: normalize(20),
    lineHeight: normalize(29),
  },
  casual: { fontFamily: FONTS.medium, fontSize: normalize(16), lineHeight: normalize(21) },
  popular: {
    marginHorizontal: normalize(10),
    fontFamily: FONTS.medium,
    fontSize: normalize(12),
    lineHeight: normalize(16),
  },
  caption: { flexDirection: 'row', alignItems: 'center', padding: normalize(8) },
  atFoot: { alignItems: 'flex-end' },
  texts: { flex: 1 },
  info: { flexDirection: 'row', alignItems: 'center', gap: normalize(2) },
  icon: { width: normalize(10), height: normalize(10) },
  play: {
    paddingHorizontal: normalize(8),
    paddingVertical: normalize(2),
    borderWidth: 0.5,
    borderColor: COLORS.white,
    borderRadius: 4,
  },
  below: { opacity: 0.6 },
});
