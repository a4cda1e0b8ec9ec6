import { normalize } from '@platform/core/screen';
import { useIsDrawn } from '@platform/ui/useIsDrawn';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

/** Says that something happens now: a green point with a wave, in design units. */
export function LiveDot({ size }: { size: number }) {
  const side = normalize(size);
  const isDrawn = useIsDrawn();
  return (
    <View style={[styles.box, { width: side, height: side }]}>
      {/* The first screen doesn't wait for what moves the wave. */}
      {isDrawn && <Animated.View style={[styles.wave, WAVE]} />}
      <View style={styles.point} />
    </View>
  );
}

// Left to the platform to run, since these points stand where long lists scroll.
const WAVE = {
  animationName: {
    from: { opacity: 0.55, transform: [{ scale: 0.45 }] },
    '75%': { opacity: 0, transform: [{ scale: 1 }] },
    to: { opacity: 0, transform: [{ scale: 1 }] },
  },
  animationDuration: 1600,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  wave: { ...StyleSheet.absoluteFill, borderRadius: 99, backgroundColor: '#2BE08A' },
  point: { width: '43%', height: '43%', borderRadius: 99, backgroundColor: '#2BE08A' },
});
