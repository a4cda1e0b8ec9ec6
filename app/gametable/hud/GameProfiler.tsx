import { useEffect } from 'react';
import { gameTableVariables } from '../state/gameTableVariables';

/** Draws nothing: counts the games played in this run of the app. */
export function GameProfiler() {
  useEffect(
    () => () => {
      gameTableVariables.GamesPlayedInSession += 1;
    },
    [],
  );
  return null;
}
