/*
 * Draws the progress bar of a mission, alone or with a line of text below it. Both components keep
 * no state and take progress as a fraction.
 */
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { getProgressColor } from '../texts';

/** `progress` is a number from 0 to 1. */
export function ProgressBar({ progress, height }: { progress: number; height: number }) {
  // For 0.456 the fill is 45.6% wide, while screen readers get the rounded 46. The fraction is not
  // clamped; the track's hidden overflow cuts off a fill wider than 100%.
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={Math.round(progress * 100)}
      style={[styles.track, { height, borderRadius: height / 2 }]}
    >
      <View
        style={{
          width: `${progress * 100}%`,
          height,
          borderRadius: height / 2,
          backgroundColor: getProgressColor(progress),
        }}
      />
    </View>
  );
}

export function MissionProgress({ progress, prgsText2 }: { progress: number; prgsText2?: string }) {
  // The ternary turns an empty text into null, because React Native does not accept a bare string
  // inside a View.
  return (
    <View style={styles.column}>
      <ProgressBar height={normalize(8)} progress={progress} />
      {prgsText2 ? (
        <VXText color={COLORS.white14} type={fontType.BC_12}>
          {prgsText2}
        </VXText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: normalize(5) },
  track: { backgroundColor: COLORS.white8, overflow: 'hidden' },
});
