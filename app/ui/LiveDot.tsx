import { MovingView } from '@device/views/MovingView';
import type { ViewAnimation } from '@device/views/viewAnimation';
import { normalize } from '@platform/core/screen';
import { useHasRendered } from '@platform/ui/useHasRendered';
import { StyleSheet, View } from 'react-native';

/** Green dot with a spreading wave, for something that is live. `size` is in design units. */
export function LiveDot({ size }: { size: number }) {
  const side = normalize(size);
  const hasRendered = useHasRendered();
  return (
    <View style={[styles.box, { width: side, height: side }]}>
      {/* Added after the first frame, which would otherwise take longer. */}
      {hasRendered && <MovingView movement={WAVE} style={styles.wave} />}
      <View style={styles.point} />
    </View>
  );
}

const WAVE: ViewAnimation = {
  keyframes: {
    from: { opacity: 0.55, transform: [{ scale: 0.45 }] },
    '75%': { opacity: 0, transform: [{ scale: 1 }] },
    to: { opacity: 0, transform: [{ scale: 1 }] },
  },
  duration: 1600,
  easing: 'ease-out',
  isEndless: true,
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  wave: { ...StyleSheet.absoluteFill, borderRadius: 99, backgroundColor: '#2BE08A' },
  point: { width: '43%', height: '43%', borderRadius: 99, backgroundColor: '#2BE08A' },
});
