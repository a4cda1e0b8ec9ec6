/*
 * Checks routes, captures, the exact roll for home and shared prizes on players built by hand.
 * Pawns are placed by their step counts, and the capture tests compare both the returned move and
 * the players, because movePawn changes the players it is given.
 */
import { cellAt } from './board';
import { allHome, movablePawns, movePawn, type Player, seatPlayer, winsExtraTurn } from './rules';
import { standingsOf } from './standings';

/**
 * Pawns without an entry in `steps` stay at their start. The length of the colour's name serves as
 * user id: 5, 6, 4 and 3, so no two colours share one.
 */
function player(colour: 'green' | 'yellow' | 'blue' | 'red', steps: number[], score = 0): Player {
  const seated = seatPlayer(colour.length, colour);
  seated.pawns.forEach((pawn, index) => {
    pawn.steps = steps[index] ?? 0;
  });
  return { ...seated, score };
}

test('each colour has its own route from start to home', () => {
  expect([0, 50, 51, 55, 56].map((steps) => cellAt('green', steps))).toEqual([1, 51, 53, 57, 73]);
  expect([0, 38, 39, 50, 51, 56].map((steps) => cellAt('yellow', steps))).toEqual([
    14, 52, 1, 12, 58, 74,
  ]);
  expect([50, 51, 56].map((steps) => cellAt('red', steps))).toEqual([38, 68, 76]);
});

test('landing on a single opposing pawn sends it back to its start and takes its points', () => {
  const green = player('green', [10]);
  // The blue pawns are on cells 13 and 12. The green pawn moves to 13.
  const blue = player('blue', [38, 37], 77);
  const [pawn] = green.pawns;
  const move = movePawn([green, blue], green, pawn ?? fail(), 2, { kill: 5, home: 0 });
  expect(move).toMatchObject({ from: 11, to: 13, extra: 5 });
  expect(blue.pawns.map(({ steps }) => steps)).toEqual([0, 37, 0, 0]);
  // Green gets 2 for the steps and 5 for the capture. Blue loses the 38 steps of its captured
  // pawn: 77 - 38 = 39.
  expect([green.score, blue.score]).toEqual([7, 39]);
  expect(winsExtraTurn(2, move)).toBe(true);
});

test.each([
  ['two pawns of one colour', [38, 38], 12],
  ['a pawn on a safe cell', [34], 8],
])('%s can’t be captured', (_, steps, target) => {
  const green = player('green', [target - 1]);
  const blue = player('blue', steps);
  const move = movePawn([green, blue], green, green.pawns[0] ?? fail(), 1);
  // Proves that both colours meet on one cell. Otherwise an empty `killed` would say nothing about
  // protection.
  expect(cellAt('blue', steps[0] ?? 0)).toBe(move.to);
  expect(move.killed).toEqual([]);
  expect(winsExtraTurn(1, move)).toBe(false);
});

test('a pawn only reaches home with the exact roll', () => {
  const green = player('green', [56, 56, 56, 53]);
  expect(movablePawns(green, 4)).toEqual([]);
  const [last] = movablePawns(green, 3);
  const move = movePawn([green], green, last ?? fail(), 3);
  expect([move.isHome, allHome(green), winsExtraTurn(3, move)]).toEqual([true, true, true]);
});

test('tied players share their prizes, and a player who left is last without a prize', () => {
  const [a, b, c] = [player('green', [], 30), player('yellow', [], 50), player('blue', [], 50)];
  const d = { ...player('red', [], 90), out: 'left' as const };
  // The tie covers ranks 1 and 2: 30.01 is 3001 paise, so each gets 1500 and the first one the odd
  // paisa. The next rank is 3, and the leaver comes last despite the highest score.
  const table = standingsOf([a, b, c, d], [d], { prizes: [20, 10.01, 5, 2] });
  expect(table.map(({ outcome, rank, prize }) => [outcome, rank, prize])).toEqual([
    ['tied', 1, 15.01],
    ['tied', 1, 15],
    ['won', 3, 5],
    ['left', 4, 0],
  ]);
});

function fail(): never {
  throw new Error('No such pawn');
}
