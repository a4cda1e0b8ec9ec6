import { LEADERBOARD_TOURNAMENT_STATE as STATE } from '@app/protocol/lobby/vocabulary';
import { now } from '../clock';
import { type PrizeRow, scaledTo, totalOf } from './kinds';
import { filledSeats, type League, stateOf } from './league';

/** An entry that has a score, with its rank and prize. */
export interface Ranked {
  joinedId: string;
  userId: number;
  name: string;
  picture: string;
  /** 1 for the player's first entry, 2 for the second, and so on; 0 for simulated players. */
  number: number;
  rank: number;
  previousRank: number;
  score: number;
  prize: number;
}

type Unranked = Omit<Ranked, 'rank' | 'prize'> & { reachedAt: number };

/** Returns the game with the highest score that was over at this time; with equal scores the first one. */
export function bestBy<Game extends { score: number; endedAt: number }>(
  games: readonly Game[],
  at: number,
): Game | undefined {
  return games
    .filter(({ endedAt }) => endedAt <= at)
    .reduce<Game | undefined>(
      (best, game) => (best && best.score >= game.score ? best : game),
      undefined,
    );
}

function* rowsOf({ simulatedPlayers, entries }: League, at: number): Generator<Unranked> {
  for (const { joinedId, userId, name, games } of simulatedPlayers.entries) {
    const best = bestBy(games, at);
    if (best) {
      const { score, endedAt: reachedAt } = best;
      yield { joinedId, userId, name, picture: '', number: 0, previousRank: 0, score, reachedAt };
    }
  }
  for (const entry of entries) {
    const { joinedId, account, number, games, previousRank } = entry;
    const best = bestBy(games, at);
    if (best) {
      const { userId, displayName: name, picture } = account;
      const { score, endedAt: reachedAt } = best;
      yield { joinedId, userId, name, picture, number, previousRank, score, reachedAt };
    }
  }
}

/**
 * Ranks all entries by their best score. With equal scores, the one that was reached first ranks higher. In a
 * cancelled league there are no prizes.
 */
export function rankingOf(league: League, at = now()): Ranked[] {
  const prizes = league.isCancelled ? [] : prizesOf(league);
  return [...rowsOf(league, at)]
    .sort((a, b) => b.score - a.score || a.reachedAt - b.reachedAt)
    .map(({ reachedAt: _, ...row }, index) => ({
      ...row,
      rank: index + 1,
      prize: prizeOf(prizes, index + 1),
    }));
}

export const isRevised = (league: League): boolean =>
  !league.kind.isGuaranteed && stateOf(league) >= STATE.LEADERBOARD_CLOSED;

/** Prizes by rank. If they aren't guaranteed, they are reduced when the league stops selling entries. */
export function prizesOf(league: League): readonly PrizeRow[] {
  const { prizes, seats } = league.kind;
  return isRevised(league) ? scaledTo(prizes, filledSeats(league) / seats) : prizes;
}

export const prizePoolOf = (league: League): number => totalOf(prizesOf(league));

export const winnersOf = (league: League): number => prizesOf(league).at(-1)?.to ?? 0;

/** Whether this score, reached now, would win a prize. */
export const isWinning = (league: League, score: number): boolean =>
  rankingOf(league).filter((row) => row.score >= score).length < winnersOf(league);

const prizeOf = (rows: readonly PrizeRow[], rank: number): number =>
  rows.find(({ from, to }) => rank >= from && rank <= to)?.amount ?? 0;
