import { USER_GAME_RESULT_TYPE } from '@app/protocol/lobby/vocabulary';
import type { LeagueGame, LeagueGamePlayer } from '@app/server/leagues';

/** After a league game the one just played is shown, else the first. */
export function getDefaultTabIndex(games: readonly LeagueGame[], isEndGameScreen: boolean): number {
  const isPlayed = ({ type }: LeagueGame) => type === USER_GAME_RESULT_TYPE.GAME_PLAYED;
  return isEndGameScreen ? Math.max(0, games.findLastIndex(isPlayed)) : 0;
}

export const sortGameResults = (players: readonly LeagueGamePlayer[]): LeagueGamePlayer[] =>
  [...players].sort((a, b) => (a.position ?? 0) - (b.position ?? 0));

type Id = string | number | undefined;

/** Links bring ids as texts, the server may send numbers. */
export const isSameEntry = (one: Id, other: Id): boolean =>
  Boolean(one) && String(one) === String(other);
