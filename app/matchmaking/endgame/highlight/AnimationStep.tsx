import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { SlideInUp, SlideOutDown, ZoomIn } from 'react-native-reanimated';

export const ResultTextStep = { FIRST: 0, SECOND: 1 } as const;
export type ResultTextStep = (typeof ResultTextStep)[keyof typeof ResultTextStep];

interface Props {
  gameResultTextAnimStep: ResultTextStep;
  children: ReactNode;
}

/** Animates how a text of the result appears and disappears. */
export function AnimationStep({ gameResultTextAnimStep, children }: Props) {
  const animations =
    gameResultTextAnimStep === ResultTextStep.FIRST
      ? { entering: ZoomIn.duration(500), exiting: SlideOutDown.delay(500).duration(2000) }
      : { entering: SlideInUp.duration(1000), exiting: SlideOutDown.duration(1000) };
  return (
    <Animated.View {...animations} style={styles.line}>
      {children}
    </Animated.View>
  );
}

// Absolute, because the next text appears in the same position while the previous one is leaving.
const styles = StyleSheet.create({
  line: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
