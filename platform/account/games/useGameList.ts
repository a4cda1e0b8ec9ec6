import { Lifetime } from '@device/tools/lifetime';
import { onScreenChange } from '@platform/core/runningGame';
import { useDataEvent } from '@platform/core/useDataEvent';
import { useRetry, useVisibility } from '@platform/core/useRetry';
import { useCallback, useEffect, useEffectEvent, useReducer, useState } from 'react';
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

/** Replaces the newest games by a new first page, and keeps the older ones if they follow it. */
function withNewest(list: GameList, page: readonly GameRecord[]): GameList {
  const { games = [] } = list;
  const isComplete = page.length < PAGE_SIZE;
  const last = isComplete ? -1 : games.findIndex(({ id }) => id === page.at(-1)?.id);
  return last < 0
    ? { ...list, games: page, hasEnded: isComplete }
    : { ...list, games: [...page, ...games.slice(last + 1)] };
}

/**
 * Loads the player's finished games page by page. Loaded games stay in the list while another page
 * is loading or after it has failed. Only a change of the variant (battles or leagues) clears the
 * list. When a prize was paid or refunded, or messages may be lost, the newest games load again.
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

  // An event can come while a page is loading. So `events` counts all of them, and `knownEvents` those
  // before the latest list of newest games.
  const [events, countEvent] = useReducer((count: number) => count + 1, 0);
  const [knownEvents, setKnownEvents] = useState(0);
  useDataEvent(['money', 'connection', 'online'], countEvent);
  const isOutdated = events !== knownEvents && !list.loading && list.games !== undefined;
  const isVisible = useVisibility();
  const loadNewest = useEffectEvent(async () => {
    if (!isVisible()) {
      return;
    }
    latestRequest.end();
    const page = await latestRequest.settleUnlessEnded(getMyGames({ tab, variant: list.variant }));
    if (page) {
      setKnownEvents(events);
      setList((before) => withNewest(before, page));
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies(events): each event needs a new request
  useEffect(() => {
    if (isOutdated) {
      void loadNewest();
    }
  }, [isOutdated, events]);
  // The games may be outdated because another screen was open, or because the request has failed.
  const loadAtVisit = useEffectEvent(() => {
    if (isOutdated) {
      void loadNewest();
    }
  });
  useEffect(() => onScreenChange(() => loadAtVisit()), []);

  const choose = (variant: number) => {
    setKnownEvents(events);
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
