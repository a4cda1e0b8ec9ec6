import { interpolate, type SharedValue } from 'react-native-reanimated';
import { gameTableVariables, type HopKeyframes, type Keyframes } from '../state/gameTableVariables';
import { interpolateXYForPawnKilled } from './hops';

export function standingOn(cell: number): HopKeyframes {
  return interpolateXYForPawnKilled(cell, cell, gameTableVariables.GameBoardAbsolutePositions);
}

export function valueAt(progress: SharedValue<number>, { inputRange, outputRange }: Keyframes) {
  'worklet';
  return interpolate(progress.get(), inputRange, outputRange);
}
