import { BUILD_ENV } from '@app/config/environment';
import { useEffect } from 'react';

/**
 * Starts a sample game in a test build, which has no server. Starts it again when the result
 * appears or closes.
 */
export function useCannedGame(isResultShown: boolean): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies(isResultShown): each change restarts it
  useEffect(() => {
    if (BUILD_ENV === 'TEST') {
      void import('./messages').then(({ saveGameState, saveSyncStartGame, saveTurnInfo }) => {
        saveGameState();
        saveSyncStartGame();
        saveTurnInfo();
      });
      void import('../emoji/emojiStore').then(({ fetchAndInitializeEmojis }) =>
        fetchAndInitializeEmojis(),
      );
    }
  }, [isResultShown]);
}
