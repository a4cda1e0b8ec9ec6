/*
 * Checks the cell coordinates, the four routes and the rotation of the board against each other. A
 * wrong coordinate shows up as a gap in a route, and a wrong rotation as a route that doesn't
 * match the first one.
 */
import {
  absolutePositions,
  CELL_COUNT,
  homePoints,
  pathCoordinates,
  pawnIdConversonAccordingToUser,
  routes,
  safeZonePoints,
} from './geometry';

const CELLS = Array.from({ length: CELL_COUNT }, (_, index) => index + 1);

test('there are 76 different cells, and consecutive cells of a route touch', () => {
  expect(new Set(pathCoordinates.map(({ x, y }) => `${x},${y}`)).size).toBe(76);
  for (const route of routes) {
    expect(route).toHaveLength(57);
    // Because of the `slice`, `step` is the index of the previous cell: step 0 compares `route[0]`
    // with `route[1]`.
    for (const [step, cell] of route.slice(1).entries()) {
      const from = pathCoordinates[(route[step] ?? 0) - 1];
      const to = pathCoordinates[cell - 1];
      // The larger of both differences, so diagonal neighbours such as 6,9 and 5,8 also touch. The
      // fallbacks 99 and 0 make a missing cell fail.
      const distance = Math.max(
        Math.abs((from?.x ?? 99) - (to?.x ?? 0)),
        Math.abs((from?.y ?? 99) - (to?.y ?? 0)),
      );
      expect(distance).toBe(1);
    }
  }
  // Index 13 is cell 14 in column 1 and row 6, doubled by the cell width 2.
  expect(absolutePositions(2)[13]).toEqual({ x: 2, y: 12 });
});

// For colour 2 the track shifts by 39 cells: 14 + 39 = 53 wraps to 1, and 1 + 39 is 40. For colour
// 3, 26 + 26 is exactly 52 and must not become 0.
test.each([
  [2, { 14: 1, 1: 40, 58: 53, 74: 73, 53: 68, 73: 76 }],
  [3, { 27: 1, 26: 52, 52: 26, 63: 53, 75: 73 }],
  [4, { 40: 1, 39: 52, 68: 53, 76: 73 }],
])('the board is rotated so that the route of colour %i starts at the bottom', (colour, cells) => {
  for (const [server, drawn] of Object.entries(cells)) {
    expect(pawnIdConversonAccordingToUser(colour, Number(server))).toBe(drawn);
  }
});

test('the rotation for each colour keeps all cells, and turns its route into that of GREEN', () => {
  for (const colour of [1, 2, 3, 4]) {
    const rotate = (cell: number) => pawnIdConversonAccordingToUser(colour, cell);
    expect(CELLS.map(rotate).sort((a, b) => a - b)).toEqual(CELLS);
    expect(routes[colour - 1]?.map(rotate)).toEqual(routes[0]);
    expect(safeZonePoints.safeZones.map(rotate).sort()).toEqual(
      [...safeZonePoints.safeZones].sort(),
    );
    expect(homePoints.map(rotate).sort()).toEqual(homePoints);
    expect(rotate(0)).toBe(0);
  }
  // Colour 0 gives five quarter turns and colour 4 gives one, which is the same rotation.
  expect(CELLS.map((cell) => pawnIdConversonAccordingToUser(0, cell))).toEqual(
    CELLS.map((cell) => pawnIdConversonAccordingToUser(4, cell)),
  );
});
