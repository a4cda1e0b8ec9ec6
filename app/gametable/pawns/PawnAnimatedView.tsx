/*
 * Connects one pawn to `PawnAnimator` in two ways. The appearance comes through a state holder and
 * is rendered, while `place` and `move` write shared values that position the pawn. `progress`
 * counts the steps of the current move, and `hop` holds the keyframes that it is read against.
 */
import { useStateHolder } from '@device/tools/stateHolder';
import { withTiming } from '@platform/ui/withTiming';
import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { HIDDEN } from './appearance';
import { HopTrail, hasHopTrail } from './HopTrail';
import { keyframesAtRest, valueAt } from './motion';
import type { PawnAnimator } from './PawnAnimator';
import { PawnImage } from './PawnImage';

interface Props {
  id: string;
  animator: PawnAnimator;
}

/** One pawn. Shared values animate its position, so the frames of a move render no component. */
export const PawnAnimatedView = memo(function PawnAnimatedView({ id, animator }: Props) {
  const appearance = useStateHolder(
    animator.appearances,
    (appearances) => appearances[id] ?? HIDDEN,
  );
  const progress = useSharedValue(0);
  const hop = useSharedValue(keyframesAtRest(appearance.cell));

  useEffect(
    () =>
      animator.attach(id, {
        place(cell) {
          // A timing animation that is still running would go on overwriting `progress`. If its
          // callback now reports false, the animator ignores that once the travel is settling or
          // gone.
          cancelAnimation(progress);
          progress.set(0);
          hop.set(keyframesAtRest(cell));
        },
        move({ keyframes, steps, duration }, onEnd) {
          // Goes back to 0 before the keyframes change, so that the new ones are not read at the
          // end of the previous move. A move of three steps then runs from 0 to 3.
          progress.set(0);
          hop.set(keyframes);
          progress.set(
            withTiming(steps, { duration, easing: Easing.linear }, (finished) => {
              // The callback runs on the UI thread, but the animator lives on the JS thread.
              // `finished` can be undefined, hence the comparison.
              scheduleOnRN(onEnd, finished === true);
            }),
          );
        },
      }),
    [id, animator, progress, hop],
  );

  const position = useAnimatedStyle(() => ({
    transform: [
      { translateX: valueAt(progress, hop.get().x) },
      { translateY: valueAt(progress, hop.get().y) },
    ],
  }));

  return (
    <>
      {appearance.isMoving && hasHopTrail() && <HopTrail id={id} progress={progress} hop={hop} />}
      <Animated.View style={[styles.pawn, position, { zIndex: appearance.layer }]}>
        {appearance.isShown && <PawnImage id={id} appearance={appearance} />}
      </Animated.View>
    </>
  );
});

const styles = StyleSheet.create({
  pawn: { position: 'absolute', top: 0, left: 0 },
});
