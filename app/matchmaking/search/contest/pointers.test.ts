/*
 * Covers the matching of location texts, the choice of eligible states, the moving of players and
 * the fitting of the view. The random choice of states is left as it is, so the tests check totals
 * and limits that hold for every draw.
 */
import { fitPoints, movePlayers } from './pointers';
import { eligibleStates, ownStateOf } from './states';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock". The value is read at each call of `getConfig`, so a test can replace
 * it.
 */
let mockConfig: object = {};
jest.mock('@platform/config/remoteConfig', () => ({ getConfig: () => mockConfig }));

test.each([
  ['Uttar Pradesh ', 'uttar pradesh'],
  ['pradesh', 'andhra pradesh'],
  ['Jammu and Kashmir', 'jammu'],
  ['Andaman & Nicobar', 'andaman and nicobar islands'],
  ['Pondicherry', 'puducherry'],
  ['London', 'delhi'],
  ['', 'delhi'],
  [undefined, 'delhi'],
])('the location "%s" belongs to the state %s', (text, state) =>
  expect(ownStateOf(text)).toBe(state),
);

test('players are not shown in restricted states and in very small ones', () => {
  const eligible = eligibleStates();
  expect(eligible).toHaveLength(29);
  expect(eligible).not.toContain('assam');
  expect(eligible).not.toContain('daman and diu');
  // A number is not a usable list, so the default must apply and the result stays the same.
  mockConfig = { restrictedStates: 7 };
  expect(eligibleStates()).toEqual(eligible);
});

test('adding and removing players always leaves one in the own state', () => {
  const country = { ownState: 'assam', eligible: ['goa', 'bihar'] };
  // Nine arrivals and the one in Assam make 10 players, so removing 4 leaves 6, and removing 20
  // stops at the last one in Assam.
  const full = movePlayers({ assam: 1 }, 9, country);
  expect((full.goa ?? 0) + (full.bihar ?? 0)).toBe(9);
  expect(movePlayers(full, -20, country)).toMatchObject({ assam: 1 });
  const total = (counts: object) => Object.values(counts).reduce((sum, count) => sum + count, 0);
  expect(total(movePlayers(full, -4, country))).toBe(6);
  expect(movePlayers({ assam: 1 }, 2, { ...country, eligible: [] })).toEqual({ assam: 3 });
});

// For the near points the width allows 360 / 120 = 3 and the height 500 / 50 = 10. The smaller
// value minus the margin of 0.7 gives 2.3. Their middle is at 160, 125, hence the shifts 150 - 160
// = -10 and 150 - 125 = 25. The other two cases end at the scale limits.
test.each([
  ['one point', [{ left: 100, top: 50 }], { x: 50, y: 100, scale: 3 }],
  [
    'two points that are far apart',
    [
      { left: 50, top: 0 },
      { left: 250, top: 300 },
    ],
    { x: 0, y: 0, scale: 1.2 },
  ],
  [
    'two points that are near each other',
    [
      { left: 100, top: 100 },
      { left: 220, top: 150 },
    ],
    { x: -10, y: 25, scale: 2.3 },
  ],
])('the view of the map fits %s', (_, points, view) => {
  expect(fitPoints(points, 300, { width: 360, height: 500 })).toEqual(view);
});
