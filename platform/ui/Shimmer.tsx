import { SCREEN_WIDTH } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { COLORS } from './theme';

interface ShimmerProps {
  height?: DimensionValue;
  width?: DimensionValue;
  padding?: number;
  paddingTop?: number;
  color?: string;
  /** Of one sweep, in ms. */
  duration?: number;
  /** Degrees. */
  tilt?: number;
  /** Of the light, at its brightest. */
  opacity?: number;
  /** Of the sweep as a whole. */
  animationOpacity?: number;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  isVisible?: boolean;
}

const CLEAR = 'rgba(255, 255, 255, 0)';

/** A block in the place of something that loads, with a light that sweeps over it. */
export function Shimmer({ isVisible = true, ...block }: ShimmerProps) {
  return isVisible ? <Block {...block} /> : null;
}

function Block({
  height = 16,
  width = 16,
  padding = 0,
  paddingTop = 0,
  color = COLORS.defaultShimmer,
  duration = 2000,
  tilt = 20,
  opacity = 0.5,
  animationOpacity = 1,
  style,
  containerStyle,
}: ShimmerProps) {
  const [span, setSpan] = useState(0);
  const time = useSharedValue(0);
  useEffect(() => {
    time.set(0);
    time.set(withRepeat(withTiming(1, { duration, easing: Easing.linear }), -1));
    return () => cancelAnimation(time);
  }, [time, duration]);
  const sweep = useAnimatedStyle(() => ({
    transform: [{ translateX: (2 * time.get() - 0.75) * span }, { rotate: `${tilt}deg` }],
  }));
  return (
    <View style={[containerStyle, { padding, paddingTop: paddingTop || padding }]}>
      <View
        onLayout={({ nativeEvent }) => setSpan(nativeEvent.layout.width)}
        style={[styles.block, { height, width, backgroundColor: color }, style]}
      >
        <Animated.View style={[styles.light, { opacity: animationOpacity }, sweep]}>
          <LinearGradient
            colors={[CLEAR, `rgba(255, 255, 255, ${opacity * 0.4})`, CLEAR]}
            end={{ x: 1, y: 0 }}
            start={{ x: 0, y: 0 }}
            style={styles.fill}
          />
        </Animated.View>
      </View>
    </View>
  );
}

interface MatchListLoaderProps {
  items?: number;
  customHeight?: number;
  customStyle?: StyleProp<ViewStyle>;
}

/** Stands for a list of cards while it loads. */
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
  // Taller than the block, so that its tilted ends stay out of sight.
  light: { position: 'absolute', top: '-50%', height: '200%', width: '50%' },
  fill: { flex: 1 },
  list: { flex: 1, paddingTop: 6, paddingHorizontal: 2 },
  row: { margin: 6 },
  card: { borderRadius: 4 },
});
