/*
 * Supplies keyframes for a pawn that stands still, by interpolating from a cell to itself, and
 * reads a keyframe track at the current progress inside a worklet.
 */
import {
  gameTableVariables,
  type HopKeyframes,
  type Keyframes,
} from '@app/store/table/gameTableVariables';
import { interpolateXYForPawnKilled } from '@app/store/table/hops';
import { interpolate, type SharedValue } from 'react-native-reanimated';

export function keyframesAtRest(cell: number): HopKeyframes {
  return interpolateXYForPawnKilled(cell, cell, gameTableVariables.GameBoardAbsolutePositions);
}

export function valueAt(progress: SharedValue<number>, { inputRange, outputRange }: Keyframes) {
  'worklet';
  return interpolate(progress.get(), inputRange, outputRange);
}
