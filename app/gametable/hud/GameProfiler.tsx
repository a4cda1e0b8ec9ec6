import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { useEffect } from 'react';
import { syncDeviceStats } from '../deviceStats';

const FIRST_SAMPLE = 4000;

/** Draws nothing: samples how the phone copes, once the game runs and once it is over. */
export function GameProfiler() {
  useEffect(() => {
    const sample = setTimeout(syncDeviceStats, FIRST_SAMPLE);
    return () => {
      clearTimeout(sample);
      gameTableVariables.GamesPlayedInSession += 1;
      void syncDeviceStats();
    };
  }, []);
  return null;
}
