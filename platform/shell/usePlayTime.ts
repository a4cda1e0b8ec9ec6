import { onAppState } from '@device/phone/appState';
import { ResponsibleGamingProvider } from '@platform/account/limits/responsibleGaming';
import { useEffect } from 'react';

/** Measures how long the app is in the foreground, for players who have set a daily time limit. */
export function usePlayTime(): void {
  useEffect(() => {
    void ResponsibleGamingProvider.timerStarts();
    return onAppState((state) => {
      if (state === 'active') {
        void ResponsibleGamingProvider.timerStarts();
      } else {
        void ResponsibleGamingProvider.timerEnds();
      }
    });
  }, []);
}
