import { SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { AsyncStorageManager } from '@platform/core/preferences';
import { useIsPlaying } from '@platform/core/runningGame';
import { useEffect, useState } from 'react';

const LEFT_IN_GAME = 'LEFT_IN_GAME';

/** Milliseconds after which a player whose game nobody tells of sees the lobby. */
const PATIENCE = 4000;

const OVER: string[] = [SEARCH_STATUS.IDLE, SEARCH_STATUS.IDLE_MESSAGE];

/**
 * True while the app, left in a search or a game, has yet to hear what became of it: the lobby would
 * only flash by on the way back.
 */
export function useInterruptedGame(isUserLoggedIn: boolean): boolean {
  const isResultShown = useAppSelector(({ gameTable }) => gameTable.endGameScreenVisible);
  const isOver = useAppSelector(({ gameSearch }) => OVER.includes(gameSearch.status));
  const hasUnfinishedGame = useIsPlaying() && !isResultShown;
  const [isAwaited, setIsAwaited] = useState(false);

  useEffect(() => {
    void AsyncStorageManager.getFromSharedPref(LEFT_IN_GAME).then((text) => {
      if (text) {
        setIsAwaited(true);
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
    if (isAwaited && isUserLoggedIn) {
      const timer = setTimeout(setIsAwaited, hasUnfinishedGame || isOver ? 0 : PATIENCE, false);
      return () => clearTimeout(timer);
    }
  }, [isAwaited, isUserLoggedIn, hasUnfinishedGame, isOver]);

  return isAwaited;
}
