import { USER_GAME_RESULT_TYPE } from '@app/protocol/lobby/vocabulary';
import type { LeagueGame, LeagueGamePlayer } from '@app/server/leagues';

/** Returns the index of the first visible tab: after a game the last played one, otherwise 0. */
export function getDefaultTabIndex(games: readonly LeagueGame[], isEndGameScreen: boolean): number {
  const isPlayed = ({ type }: LeagueGame) => type === USER_GAME_RESULT_TYPE.GAME_PLAYED;
  return isEndGameScreen ? Math.max(0, games.findLastIndex(isPlayed)) : 0;
}

export const sortGameResults = (players: readonly LeagueGamePlayer[]): LeagueGamePlayer[] =>
  [...players].sort((a, b) => (a.position ?? 0) - (b.position ?? 0));

type Id = string | number | undefined;

/** Compares ids as strings, because links contain strings and the server may send numbers. */
export const isSameEntry = (one: Id, other: Id): boolean =>
  Boolean(one) && String(one) === String(other);
