import type { LeaderboardInfo } from '@app/protocol/lobby/lobbySchema';
import { createStateHolder, useHeld } from '@device/tools/stateHolder';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { playerLifetime } from '@platform/core/lifetime';

/** What the server has told of each league, by its id. */
export type TileData = Readonly<Record<number, LeaderboardInfo>>;

/** Here rather than in the tile, whose code may come later than the first word of a league. */
const announced = createStateHolder({ leagues: {} as TileData });

uiEventEmitter.on(EM_UI_EVENTS.LEADERBOARD_FLOATING_TILE, (leagues) => {
  const news = Object.fromEntries(leagues.map((league) => [league.tournamentId, league]));
  announced.update({ leagues: { ...announced.get().leagues, ...news } });
});

export const useAnnouncedLeagues = (): TileData => useHeld(announced).leagues;

export const forgetAnnouncedLeagues = (): void => announced.update({ leagues: {} });
playerLifetime.onEnd(forgetAnnouncedLeagues);
