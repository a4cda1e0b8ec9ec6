import { Lifetime } from '@device/tools/lifetime';
import { useRetry } from '@platform/core/useRetry';
import { useCallback, useEffect, useState } from 'react';
import { getMyGames, PAGE_SIZE } from './historyApi';
import type { GameRecord, GameTab } from './vocabulary';

interface GameList {
  variant: number;
  /** Undefined until the first page is loaded. */
  games?: readonly GameRecord[];
  /** Which page is being loaded: the first one, or the next one. */
  loading?: 'newest' | 'more';
  hasFailed: boolean;
  hasEnded: boolean;
}

const initialList = (variant: number): GameList => ({
  variant,
  loading: 'newest',
  hasFailed: false,
  hasEnded: false,
});

/**
 * Loads the player's finished games page by page. Loaded games stay in the list while another page
 * is loading or after it has failed. Only a change of the variant (battles or leagues) clears the
 * list.
 */
export function useGameList(tab: GameTab, firstVariant: number) {
  const [list, setList] = useState(() => initialList(firstVariant));
  // Each request ends the previous one, so that only the latest reply is used.
  const [latestRequest] = useState(() => new Lifetime());

  const load = useCallback(
    async (variant: number, loadedGames: readonly GameRecord[] = []) => {
      latestRequest.end();
      const page = await latestRequest.settleUnlessEnded(
        getMyGames({ tab, variant, after: loadedGames.at(-1) }),
      );
      setList((before) => ({
        ...before,
        loading: undefined,
        hasFailed: !page,
        ...(page && { games: [...loadedGames, ...page], hasEnded: page.length < PAGE_SIZE }),
      }));
    },
    [tab, latestRequest],
  );

  useEffect(() => void load(firstVariant), [load, firstVariant]);

  const choose = (variant: number) => {
    setList(({ variant: before, games }) => ({
      ...initialList(variant),
      games: variant === before ? games : undefined,
    }));
    void load(variant);
  };
  useRetry(list.hasFailed && !list.games, () => choose(list.variant));
  const loadNextPage = () => {
    setList((before) => ({ ...before, loading: 'more', hasFailed: false }));
    void load(list.variant, list.games);
  };
  const { loading, hasFailed, hasEnded } = list;
  return {
    list,
    choose,
    refresh: () => choose(list.variant),
    /** Loads the page after the last loaded game, or the first page if no games are loaded. */
    retry: loadNextPage,
    loadMore: () => {
      if (!loading && !hasFailed && !hasEnded) {
        loadNextPage();
      }
    },
  };
}
