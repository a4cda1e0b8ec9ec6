/*
 * Shows a bar that fills by itself while the caller waits, and an icon with a text once the caller
 * reports completion. A timer moves `step` forward, and `stepsFor` translates the step into a
 * width and a text on each render. The bar never finishes by itself: it waits at 90 % until
 * `isCompleted` is set.
 */
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import type { TextVariant } from '@kyc/base/theme/theme';
import { Icon } from '@kyc/base/ui/Icon';
import { Text } from '@kyc/base/ui/Text';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { STEP_MS, stepsFor } from './progressSteps';

interface ProgressBarProps {
  /** Shown one after the other. Later changes of this property have no effect. */
  progressText: readonly string[];
  /**
   * While false, no timer runs and the step stays where it is, so the first render shows 10 % and
   * the first text.
   */
  start: boolean;
  /** Replaces the bar with `completionIcon` and `completionText`. */
  isCompleted: boolean;
  completionText: string;
  completionIcon: string;
  progressTextVariant?: TextVariant;
}

/**
 * Replaces the button while the server reads a document. The progress is simulated, see
 * `progressSteps.ts`.
 */
export function ProgressBarComponent({
  progressText,
  start,
  isCompleted,
  completionText,
  completionIcon,
  progressTextVariant,
}: ProgressBarProps) {
  const { cardBackground, primary } = useTheme().colors;
  // Calculated on the first render only, which keeps `steps` the same object and stops the effect
  // below from restarting on every render.
  const [steps] = useState(() => stepsFor(progressText));
  const [step, setStep] = useState(0);
  // Each run sets one timer, and the new step then triggers the next run. With one text, `last` is
  // 100, so the steps end after about a second.
  useEffect(() => {
    if (!start || step >= steps.last) {
      return;
    }
    const timer = setTimeout(() => setStep(step + 1), STEP_MS);
    return () => clearTimeout(timer);
  }, [start, step, steps]);

  // Must stay below the hooks, because React needs the same hooks on every render.
  if (isCompleted) {
    return (
      <View style={styles.done}>
        <Icon src={{ uri: completionIcon }} variant="m" />
        <Text role="status" variant={progressTextVariant}>
          {completionText}
        </Text>
      </View>
    );
  }
  const width = steps.widthAt(step);
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityValue={{ min: 0, max: 100, now: width }}
      style={styles.frame}
    >
      <View style={[styles.track, { backgroundColor: cardBackground }]}>
        <View style={[styles.bar, { width: `${width}%`, backgroundColor: primary }]} />
      </View>
      <Text style={styles.text} variant={progressTextVariant}>
        {steps.textAt(step)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { gap: responsivePX(8) },
  track: { overflow: 'hidden', height: responsivePX(20), borderRadius: responsivePX(10) },
  bar: { height: '100%', borderRadius: responsivePX(10) },
  text: { textAlign: 'center' },
  done: { alignItems: 'center', gap: responsivePX(8) },
});
