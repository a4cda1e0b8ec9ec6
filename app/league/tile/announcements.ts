import type { LeaderboardInfo } from '@app/protocol/lobby/lobbySchema';
import { createStateHolder, useStateHolder } from '@device/tools/stateHolder';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { playerLifetime } from '@platform/core/lifetime';

/** Leagues that the server has announced, by id. */
export type TileData = Readonly<Record<number, LeaderboardInfo>>;

/**
 * The announced leagues, by id. Kept outside the tile's component, because its code may load after the
 * first announcement.
 */
const announced = createStateHolder({ leagues: {} as TileData });

uiEventEmitter.on(EM_UI_EVENTS.LEADERBOARD_FLOATING_TILE, (leagues) => {
  const newLeagues = Object.fromEntries(leagues.map((league) => [league.tournamentId, league]));
  announced.update({ leagues: { ...announced.get().leagues, ...newLeagues } });
});

export const useAnnouncedLeagues = (): TileData => useStateHolder(announced).leagues;

export function forgetAnnouncedLeague(tournamentId: number): void {
  const { [tournamentId]: _, ...others } = announced.get().leagues;
  announced.update({ leagues: others });
}

export const forgetAnnouncedLeagues = (): void => announced.update({ leagues: {} });
playerLifetime.onEnd(forgetAnnouncedLeagues);
