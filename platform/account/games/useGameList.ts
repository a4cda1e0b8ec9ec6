import { Lifetime } from '@device/tools/lifetime';
import { useCallback, useEffect, useState } from 'react';
import { getMyGames, PAGE_SIZE } from './historyApi';
import type { GameRecord, GameTab } from './vocabulary';

interface GameList {
  variant: number;
  /** None before the first page has come. */
  games?: readonly GameRecord[];
  /** The newest games, or those after the last one. */
  loading?: 'newest' | 'more';
  hasFailed: boolean;
  hasEnded: boolean;
}

const start = (variant: number): GameList => ({
  variant,
  loading: 'newest',
  hasFailed: false,
  hasEnded: false,
});

/**
 * The history, page by page. What is there stays there while more is on its way or fails to come;
 * only another variant begins with nothing.
 */
export function useGameList(tab: GameTab, firstVariant: number) {
  const [list, setList] = useState(() => start(firstVariant));
  // An answer to an earlier question than the last one is of no use any more.
  const [question] = useState(() => new Lifetime());

  const load = useCallback(
    async (variant: number, known: readonly GameRecord[] = []) => {
      question.end();
      const page = await question.settleUnlessEnded(
        getMyGames({ tab, variant, after: known.at(-1) }),
      );
      setList((before) => ({
        ...before,
        loading: undefined,
        hasFailed: !page,
        ...(page && { games: [...known, ...page], hasEnded: page.length < PAGE_SIZE }),
      }));
    },
    [tab, question],
  );

  useEffect(() => void load(firstVariant), [load, firstVariant]);

  const choose = (variant: number) => {
    setList(({ variant: before, games }) => ({
      ...start(variant),
      games: variant === before ? games : undefined,
    }));
    void load(variant);
  };
  const loadNextPage = () => {
    setList((before) => ({ ...before, loading: 'more', hasFailed: false }));
    void load(list.variant, list.games);
  };
  const { loading, hasFailed, hasEnded } = list;
  return {
    list,
    choose,
    refresh: () => choose(list.variant),
    /** From where it stopped. */
    retry: loadNextPage,
    loadMore: () => {
      if (!loading && !hasFailed && !hasEnded) {
        loadNextPage();
      }
    },
  };
}
