import { BUILD_ENV } from '@app/config/environment';
import { useEffect } from 'react';

/** A test build has no server: its table starts with a game of its own, and again after the result. */
export function useCannedGame(isResultShown: boolean): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies(isResultShown): each change feeds it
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
