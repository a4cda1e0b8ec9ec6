/*
 * Checks the table of possible moves and the keyframes derived from it. The corners lie at
 * multiples of 20, so the expected numbers can be worked out by hand: column 6, row 10 gives (120,
 * 200).
 */
import { absolutePositions } from './geometry';
import {
  interpolateXYForPawnKilled,
  interpolateXYForPawnMovement,
  interpolateXYNew,
  pawnPathMap,
} from './hops';

const positions = absolutePositions(20);

// `undefined` stands for a pair that no route joins in this order within six cells.
test.each([
  ['49_53', [49, 50, 51, 53]],
  ['51_1', [51, 52, 1]],
  ['57_73', [57, 73]],
  ['38_72', [38, 68, 69, 70, 71, 72]],
  ['1_8', undefined],
  ['57_53', undefined],
])('the path %s consists of the cells %j', (key, path) => {
  expect(pawnPathMap[key]).toEqual(path);
});

test('a pawn hops over each cell and leaves a fading trail on the one before', () => {
  const hop = interpolateXYNew(positions)['4_7'];
  // The start and three hops of four frames each make 13 frames, so each fourth one is a cell
  // reached.
  expect(hop?.x.inputRange).toEqual([
    0, 0.25, 0.5, 0.75, 1, 1.25, 1.5, 1.75, 2, 2.25, 2.5, 2.75, 3,
  ]);
  // Up the column from (6, 10) to (6, 9), then round the corner to (5, 8) and (4, 8).
  expect(hop?.x.outputRange.filter((_, i) => i % 4 === 0)).toEqual([120, 120, 100, 80]);
  expect(hop?.y.outputRange.filter((_, i) => i % 4 === 0)).toEqual([200, 180, 160, 160]);
  // Frames 9 to 12 are the last hop. Both its cells have y 160, so the difference is the lift
  // alone.
  const lifts = [9, 10, 11, 12].map((i) => 160 - (hop?.y.outputRange[i] ?? 0));
  expect(lifts[1]).toBeGreaterThan(lifts[0] ?? 0);
  expect(lifts[2]).toBe(lifts[0]);
  expect(lifts[3]).toBe(0);
  expect(hop?.trailOpacity.outputRange.slice(5, 9)).toEqual([1, 0.8, 0.7, 0.5]);
  expect(hop?.trailX.outputRange.slice(9)).toEqual([100, 100, 100, 100]);
});

test('a killed pawn moves in a straight line, and a path of one cell is no move', () => {
  expect(interpolateXYForPawnKilled(1, 40, positions)).toMatchObject({
    x: { inputRange: [0, 1], outputRange: [120, 260] },
    trailOpacity: { outputRange: [0, 0] },
  });
  expect(interpolateXYForPawnMovement(positions, [40])).toMatchObject({
    x: { outputRange: [260, 260] },
    y: { outputRange: [160, 160] },
  });
});
