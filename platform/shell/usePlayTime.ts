import { onAppState } from '@device/phone/appState';
import { ResponsibleGamingProvider } from '@platform/account/limits/responsibleGaming';
import { useEffect } from 'react';

/** Counts the time in which the app is in front, for players who have set themselves a limit. */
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
