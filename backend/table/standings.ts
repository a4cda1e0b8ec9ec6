import type { Player } from './rules';
import type { Battle, Standing } from './types';

/** In the order of the places: who stayed by score, then who left, the last one to leave first. */
function inOrder(players: Player[], leavers: Player[]): Player[][] {
  const stayers = players.filter((player) => !leavers.includes(player));
  const scores = [...new Set(stayers.map(({ score }) => score))].sort((a, b) => b - a);
  return [
    ...scores.map((score) => stayers.filter((player) => player.score === score)),
    ...[...leavers].reverse().map((leaver) => [leaver]),
  ];
}

/** Shares the prizes of the places that a tie takes up, to the last paisa. */
function sharePrizes(prizes: number[], sharers: number): number[] {
  const paise = Math.round(prizes.reduce((sum, prize) => sum + prize, 0) * 100);
  const share = Math.floor(paise / sharers);
  return Array.from(
    { length: sharers },
    (_, index) => (share + (index < paise - share * sharers ? 1 : 0)) / 100,
  );
}

/** The final table. `leavers` in the order in which they left; who left wins nothing. */
export function standingsOf(
  players: Player[],
  leavers: Player[],
  { prizes }: Pick<Battle, 'prizes'>,
): Standing[] {
  let rank = 1;
  return inOrder(players, leavers).flatMap((group) => {
    const place = rank;
    rank += group.length;
    const shares = sharePrizes(prizes.slice(place - 1, rank - 1), group.length);
    return group.map((player, index) => {
      const prize = player.out ? 0 : (shares[index] ?? 0);
      const wins = place === 1 || prize > 0;
      const outcome = player.out ?? (wins ? (group.length > 1 ? 'tied' : 'won') : 'lost');
      return { userId: player.userId, outcome, rank: place, score: player.score, prize };
    });
  });
}
