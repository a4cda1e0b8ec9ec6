import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { useEffect } from 'react';
import { syncDeviceStats } from '../deviceStats';

const FIRST_SAMPLE_DELAY_MS = 4000;

/** Renders nothing. Reports the use of memory and battery after the game's start and at its end. */
export function GameProfiler() {
  useEffect(() => {
    const sample = setTimeout(syncDeviceStats, FIRST_SAMPLE_DELAY_MS);
    return () => {
      clearTimeout(sample);
      gameTableVariables.GamesPlayedInSession += 1;
      void syncDeviceStats();
    };
  }, []);
  return null;
}
