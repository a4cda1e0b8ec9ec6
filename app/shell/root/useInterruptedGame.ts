import { ROUTE_NAMES } from '@app/config/routes';
import { SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { AsyncStorageManager } from '@platform/core/preferences';
import { useEffect, useState } from 'react';

const LEFT_IN_GAME = 'LEFT_IN_GAME';

/** Milliseconds after which a player whose game nobody tells of sees the lobby. */
const PATIENCE = 4000;

const IN_GAME: string[] = [ROUTE_NAMES.GameTable, ROUTE_NAMES.GameSearch];
const OVER: string[] = [SEARCH_STATUS.IDLE, SEARCH_STATUS.IDLE_MESSAGE];

/**
 * True while the app, left in a search or a game, has yet to hear what became of it: the lobby would
 * only flash by on the way back.
 */
export function useInterruptedGame(isUserLoggedIn: boolean, rootRoute: string): boolean {
  const isResultShown = useAppSelector(({ gameTable }) => gameTable.endGameScreenVisible);
  const isOver = useAppSelector(({ gameSearch }) => OVER.includes(gameSearch.status));
  const isPlaying = IN_GAME.includes(rootRoute) && !isResultShown;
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
    if (isPlaying) {
      void AsyncStorageManager.setSharedPrefItem(LEFT_IN_GAME, true);
      return () => void AsyncStorageManager.removeSharedPrefItem(LEFT_IN_GAME);
    }
  }, [isPlaying]);

  useEffect(() => {
    if (isAwaited && isUserLoggedIn) {
      const timer = setTimeout(setIsAwaited, isPlaying || isOver ? 0 : PATIENCE, false);
      return () => clearTimeout(timer);
    }
  }, [isAwaited, isUserLoggedIn, isPlaying, isOver]);

  return isAwaited;
}
