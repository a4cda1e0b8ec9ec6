import type { Player } from './rules';
import type { Battle, Standing } from './types';

/**
 * Returns groups of players with the same rank, best first: by score those who stayed, then those
 * who left, with the last to leave first.
 */
function groupByRank(players: Player[], leavers: Player[]): Player[][] {
  const stayers = players.filter((player) => !leavers.includes(player));
  const scores = [...new Set(stayers.map(({ score }) => score))].sort((a, b) => b - a);
  return [
    ...scores.map((score) => stayers.filter((player) => player.score === score)),
    ...[...leavers].reverse().map((leaver) => [leaver]),
  ];
}

/**
 * Splits the prizes of the ranks that a tie covers. Paise that can't be split go to the first
 * players.
 */
function sharePrizes(prizes: number[], sharers: number): number[] {
  const paise = Math.round(prizes.reduce((sum, prize) => sum + prize, 0) * 100);
  const share = Math.floor(paise / sharers);
  return Array.from(
    { length: sharers },
    (_, index) => (share + (index < paise - share * sharers ? 1 : 0)) / 100,
  );
}

/**
 * Returns the final ranks and prizes. `leavers` are in the order in which they left, and win
 * nothing.
 */
export function standingsOf(
  players: Player[],
  leavers: Player[],
  { prizes }: Pick<Battle, 'prizes'>,
): Standing[] {
  let rank = 1;
  return groupByRank(players, leavers).flatMap((group) => {
    const groupRank = rank;
    rank += group.length;
    const shares = sharePrizes(prizes.slice(groupRank - 1, rank - 1), group.length);
    return group.map((player, index) => {
      const prize = player.out ? 0 : (shares[index] ?? 0);
      const wins = groupRank === 1 || prize > 0;
      const outcome = player.out ?? (wins ? (group.length > 1 ? 'tied' : 'won') : 'lost');
      return { userId: player.userId, outcome, rank: groupRank, score: player.score, prize };
    });
  });
}
