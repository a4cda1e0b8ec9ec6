import { MovingView } from '@device/views/MovingView';
import type { ViewAnimation } from '@device/views/viewAnimation';
import { SCREEN_WIDTH } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useMemo, useState } from 'react';
import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS } from './colors';

export interface ShimmerProps {
  height?: DimensionValue;
  width?: DimensionValue;
  padding?: number;
  paddingTop?: number;
  paddingBottom?: number;
  color?: string;
  /** Brightness of the light, from 0 to 1. */
  opacity?: number;
  /** Opacity of the whole animation. */
  animationOpacity?: number;
  /** Milliseconds for one pass of the light. */
  duration?: number;
  /** Angle between the band of light and the vertical, in degrees. */
  tilt?: number;
  /** The light fades in and out inside the block. For blocks without visible edges. */
  isSoft?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  isVisible?: boolean;
}

const CLEAR = 'rgba(255, 255, 255, 0)';
const MIN_BAND_WIDTH = 24;

/**
 * Block over which a band of light passes again and again. Used as a placeholder while something
 * loads, or as a glint on a button.
 */
export function Shimmer({ isVisible = true, ...block }: ShimmerProps) {
  return isVisible ? <Block {...block} /> : null;
}

function Block({
  height = 16,
  width = 16,
  padding = 0,
  paddingTop = padding,
  paddingBottom = padding,
  color = COLORS.defaultShimmer,
  style,
  containerStyle,
  ...light
}: ShimmerProps) {
  const [span, setSpan] = useState(0);
  return (
    <View style={[{ padding, paddingTop, paddingBottom }, containerStyle]}>
      <View
        onLayout={({ nativeEvent }) => setSpan(nativeEvent.layout.width)}
        style={[styles.block, { height, width, backgroundColor: color }, style]}
      >
        {/* The animation needs the width of the block, which is known after the first layout. */}
        {span > 0 && <Light span={span} {...light} />}
      </View>
    </View>
  );
}

type LightProps = Pick<
  ShimmerProps,
  'opacity' | 'animationOpacity' | 'duration' | 'tilt' | 'isSoft'
> & {
  /** Width of the block in pixels. */
  span: number;
};

function Light({
  span,
  opacity = 0.5,
  animationOpacity = 1,
  duration = 2000,
  tilt = 20,
  isSoft = false,
}: LightProps) {
  const band = Math.max(MIN_BAND_WIDTH, span / 3);
  const sweep = useMemo((): ViewAnimation => {
    const at = (translateX: number, strength = animationOpacity) => ({
      opacity: strength,
      transform: [{ translateX }, { rotate: `${tilt}deg` }],
    });
    const moments: ViewAnimation['keyframes'] = isSoft
      ? { from: at(0, 0), '30%': at((span - band) / 2), '60%': at(span - band, 0), to: at(0, 0) }
      : { from: at(-2 * band), to: at(span + band) };
    return { keyframes: moments, duration, easing: 'linear', isEndless: true };
  }, [band, span, duration, tilt, isSoft, animationOpacity]);
  const light = `rgba(255, 255, 255, ${0.2 + opacity * 0.3})`;
  return (
    <MovingView movement={sweep} style={[styles.band, { width: band }]}>
      <LinearGradient
        colors={[CLEAR, light, CLEAR]}
        end={{ x: 1, y: 0 }}
        start={{ x: 0, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </MovingView>
  );
}

interface MatchListLoaderProps {
  items?: number;
  customHeight?: number;
  customStyle?: StyleProp<ViewStyle>;
}

/** Placeholder for a list of cards that is loading. */
export function MatchListLoader({
  items = 6,
  customHeight = SCREEN_WIDTH / 3,
  customStyle,
}: MatchListLoaderProps) {
  return (
    <View accessibilityLabel="Loading" style={[styles.list, customStyle]}>
      {Array.from({ length: items }, (_, row) => (
        <Shimmer
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike.
          key={row}
          containerStyle={styles.row}
          height={customHeight}
          style={styles.card}
          width="100%"
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { overflow: 'hidden' },
  // Higher than the block, so that the tilted band covers it from top to bottom.
  band: { position: 'absolute', top: '-100%', bottom: '-100%', pointerEvents: 'none' },
  list: { flex: 1, paddingTop: 6, paddingHorizontal: 2 },
  row: { margin: 6 },
  card: { borderRadius: 4 },
});
