import { SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { AsyncStorageManager } from '@platform/core/preferences';
import { useIsPlaying } from '@platform/core/runningGame';
import { useEffect, useState } from 'react';

const LEFT_IN_GAME = 'LEFT_IN_GAME';

/** After this time without news from the server, the lobby is shown. */
const MAX_WAIT_MS = 4000;

const OVER: string[] = [SEARCH_STATUS.IDLE, SEARCH_STATUS.IDLE_MESSAGE];

/**
 * Returns true if the app was closed during a search or a game, until the server has reported what
 * became of it. The splash screen stays that long, so that the lobby isn't visible for a moment
 * before the game opens.
 */
export function useInterruptedGame(isUserLoggedIn: boolean): boolean {
  const isResultShown = useAppSelector(({ gameTable }) => gameTable.endGameScreenVisible);
  const isOver = useAppSelector(({ gameSearch }) => OVER.includes(gameSearch.status));
  const hasUnfinishedGame = useIsPlaying() && !isResultShown;
  const [isWaiting, setIsWaiting] = useState(false);

  useEffect(() => {
    void AsyncStorageManager.getFromSharedPref(LEFT_IN_GAME).then((text) => {
      if (text) {
        setIsWaiting(true);
        void AsyncStorageManager.removeSharedPrefItem(LEFT_IN_GAME);
      }
    });
  }, []);

  useEffect(() => {
    if (hasUnfinishedGame) {
      void AsyncStorageManager.setSharedPrefItem(LEFT_IN_GAME, true);
      return () => void AsyncStorageManager.removeSharedPrefItem(LEFT_IN_GAME);
    }
  }, [hasUnfinishedGame]);

  useEffect(() => {
    if (isWaiting && isUserLoggedIn) {
      const timer = setTimeout(setIsWaiting, hasUnfinishedGame || isOver ? 0 : MAX_WAIT_MS, false);
      return () => clearTimeout(timer);
    }
  }, [isWaiting, isUserLoggedIn, hasUnfinishedGame, isOver]);

  return isWaiting;
}
