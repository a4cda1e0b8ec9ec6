/*
 * Checks both steps of a rolling counter: splitting two numbers into columns of digits, and
 * choosing the cells between which a digit moves.
 */
import { digitColumns, rollCells } from './digitRoll';

test.each([
  [
    9,
    10,
    [
      [0, 1],
      [9, 0],
    ],
  ],
  [
    10,
    9,
    [
      [1, 0],
      [0, 9],
    ],
  ],
  [
    123,
    45,
    [
      [1, 0],
      [2, 4],
      [3, 5],
    ],
  ],
  [0, 0, []],
  [0, 7, [[0, 7]]],
])('a counter that changes from %i to %i rolls the columns %j', (from, to, columns) => {
  expect(digitColumns(from, to).map((column) => [column.from, column.to])).toEqual(columns);
});

test.each([
  { from: 7, to: 2, up: true, passes: '789012' },
  { from: 2, to: 7, up: true, passes: '234567' },
  { from: 2, to: 7, up: false, passes: '210987' },
  { from: 7, to: 2, up: false, passes: '765432' },
  { from: 5, to: 5, up: false, passes: '5' },
])('a digit that rolls from $from to $to (up: $up) shows $passes', ({ from, to, up, passes }) => {
  const cells = rollCells({ from, to }, up);
  // Walks the strip cell by cell, as the eye sees it. From 7 up to 2 the cells are 7 and 12, so
  // the digits are 7, 8, 9, 0, 1, 2. For equal digits the step is 0 and the loop never runs.
  const step = Math.sign(cells.to - cells.from);
  const seen = [cells.from];
  while (seen.at(-1) !== cells.to) {
    seen.push((seen.at(-1) ?? 0) + step);
  }
  expect(seen.map((cell) => cell % 10).join('')).toBe(passes);
});
