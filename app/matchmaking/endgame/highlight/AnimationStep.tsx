import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { SlideInUp, SlideOutDown, ZoomIn } from 'react-native-reanimated';

export const ResultTextStep = { FIRST: 0, SECOND: 1 } as const;
export type ResultTextStep = (typeof ResultTextStep)[keyof typeof ResultTextStep];

interface Props {
  gameResultTextAnimStep: ResultTextStep;
  children: ReactNode;
}

/** Gives a text of the result the way in which it comes and goes. */
export function AnimationStep({ gameResultTextAnimStep, children }: Props) {
  const motion =
    gameResultTextAnimStep === ResultTextStep.FIRST
      ? { entering: ZoomIn.duration(500), exiting: SlideOutDown.delay(500).duration(2000) }
      : { entering: SlideInUp.duration(1000), exiting: SlideOutDown.duration(1000) };
  return (
    <Animated.View {...motion} style={styles.line}>
      {children}
    </Animated.View>
  );
}

// One text leaves while the next one comes: they share the place.
const styles = StyleSheet.create({
  line: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
