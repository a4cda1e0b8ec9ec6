/*
 * Checks the spoken text on track, home stretch and home; cell 72 gives 5 - (72 - 53) % 5 = 1 to
 * home.
 */
import { spokenPawn } from './spokenPawn';

test.each([
  [14, 1, 'red pawn 2, cell 14, safe zone'],
  [15, 1, 'red pawn 2, cell 15'],
  [15, 3, 'red pawn 2 and 2 more, cell 15, safe zone'],
  [53, 1, 'red pawn 2, home stretch, 5 to home'],
  [72, 2, 'red pawn 2 and 1 more, home stretch, 1 to home'],
  [73, 1, 'red pawn 2, home'],
])('a pawn on cell %d, one of %d there, is read as "%s"', (cell, count, text) => {
  expect(spokenPawn('r2', cell, count)).toBe(text);
});
