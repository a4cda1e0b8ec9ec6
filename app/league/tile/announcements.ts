import type { LeaderboardInfo } from '@app/protocol/lobby/lobbySchema';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { playerLifetime } from '@platform/core/lifetime';
import { useSyncExternalStore } from 'react';

/** What the server has told of each league, by its id. */
export type TileData = Readonly<Record<number, LeaderboardInfo>>;

/** Here rather than in the tile, whose code may come later than the first word of a league. */
const announced = playerLifetime.keep((): { leagues: TileData } => ({ leagues: {} }));
const listeners = new Set<() => void>();

function update(leagues: TileData): void {
  announced.leagues = leagues;
  for (const listener of listeners) {
    listener();
  }
}

uiEventEmitter.on(EM_UI_EVENTS.LEADERBOARD_FLOATING_TILE, (leagues) => {
  const news = Object.fromEntries(leagues.map((league) => [league.tournamentId, league]));
  update({ ...announced.leagues, ...news });
});

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const useAnnouncedLeagues = (): TileData =>
  useSyncExternalStore(subscribe, () => announced.leagues);

export const forgetAnnouncedLeagues = (): void => update({});
