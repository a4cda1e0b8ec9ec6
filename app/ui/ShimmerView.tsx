import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

interface ShimmerViewProps {
  height?: ViewStyle['height'];
  width?: ViewStyle['width'];
  color?: string;
  padding?: number;
  paddingTop?: number;
  paddingBottom?: number;
  /** How strong the highlight is. */
  opacity?: number;
  animationOpacity?: number;
  duration?: number;
  /** Degrees. */
  tilt?: number;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  isVisible?: boolean;
}

const CLEAR = 'rgba(255, 255, 255, 0)';

/** A rectangle over which a band of light runs again and again: a placeholder, or a glint. */
export function ShimmerView({ isVisible = true, ...rest }: ShimmerViewProps) {
  return isVisible ? <Shimmer {...rest} /> : null;
}

function Shimmer({
  height = normalize(16),
  width = normalize(16),
  color = '#fff2',
  padding = 0,
  paddingTop = padding,
  paddingBottom = padding,
  opacity = 0.5,
  animationOpacity = 1,
  duration = 2000,
  tilt = 20,
  style,
  containerStyle,
}: ShimmerViewProps) {
  const [boxWidth, setBoxWidth] = useState(0);
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(0);
    progress.set(withRepeat(withTiming(1, { duration, easing: Easing.linear }), -1));
    return () => cancelAnimation(progress);
  }, [progress, duration]);

  const band = Math.max(normalize(24), boxWidth / 3);
  const slide = useAnimatedStyle(() => ({
    transform: [
      { translateX: -2 * band + progress.get() * (boxWidth + 3 * band) },
      { rotate: `${tilt}deg` },
    ],
  }));
  const light = `rgba(255, 255, 255, ${0.2 + opacity * 0.3})`;
  return (
    <View style={[{ padding, paddingTop, paddingBottom }, containerStyle]}>
      <View
        onLayout={({ nativeEvent }) => setBoxWidth(nativeEvent.layout.width)}
        style={[styles.box, { height, width, backgroundColor: color }, style]}
      >
        <Animated.View style={[styles.band, { width: band, opacity: animationOpacity }, slide]}>
          <LinearGradient
            colors={[CLEAR, light, CLEAR]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  // Taller than its box, so that a tilted band still reaches both edges.
  band: { position: 'absolute', top: '-100%', bottom: '-100%', pointerEvents: 'none' },
});
