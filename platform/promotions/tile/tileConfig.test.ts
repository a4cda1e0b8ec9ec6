/*
 * Checks when the tile may be shown, against a replaced remote configuration and a fixed clock.
 * `start` loads a fresh copy of the module, so its cached configuration and its set of closed
 * tiles begin anew. The count of closings has to outlast a start, which the last test proves by
 * closing the tile in several starts.
 */
import { AsyncStorageProvider } from '@platform/core/preferences';

const SOURCE = 'gameLobby';
const TIMINGS = {
  startDate: '01/01/2025',
  startTime: '10:00:00',
  endDate: '02/01/2025',
  endTime: '10:00:00',
};
const VISIBLE_SETTINGS = { visibleToAll: true, timings: TIMINGS };

let mockConfig: object = {};
jest.mock('@platform/config/remoteConfig', () => ({
  remoteConfigConstants: {},
  // Reads the variable at call time, so `start` can swap the configuration after the mock is set
  // up.
  getConfig: () => mockConfig,
}));
jest.mock('@platform/core/store', () => ({
  getPlatformState: () => ({ authStore: { userSegment: 'gold' } }),
}));

/** Simulates a start of the app with this configuration. */
function start(source: object): typeof import('./tileConfig') {
  mockConfig = { enable: { [SOURCE]: true }, [SOURCE]: source };
  let tile = {};
  jest.isolateModules(() => {
    tile = jest.requireActual('./tileConfig');
  });
  return tile as typeof import('./tileConfig');
}

beforeEach(() => {
  // `setImmediate` stays real because the last test waits for it; a faked one would not fire by
  // itself.
  jest.useFakeTimers({ now: new Date(2025, 0, 1, 10, 0, 0), doNotFake: ['setImmediate'] });
});
afterEach(() => jest.useRealTimers());

test.each([
  ['shown in the first second of its time', VISIBLE_SETTINGS, new Date(2025, 0, 1, 10), true],
  ['shown in the last second of its time', VISIBLE_SETTINGS, new Date(2025, 0, 2, 9, 59, 59), true],
  ['hidden after its time', VISIBLE_SETTINGS, new Date(2025, 0, 2, 10), false],
  ['hidden without a time', { visibleToAll: true }, new Date(2025, 0, 1, 12), false],
  ['hidden without an audience', { timings: TIMINGS }, new Date(2025, 0, 1, 12), false],
  [
    'shown to a player in its audience',
    { timings: TIMINGS, activeSegments: ['gold'] },
    new Date(2025, 0, 1, 12),
    true,
  ],
  [
    'hidden if it may be closed 0 times',
    { ...VISIBLE_SETTINGS, maxViewPerSession: 0 },
    new Date(),
    false,
  ],
])('the tile is %s', async (_, source, now, isShown) => {
  jest.setSystemTime(now);
  expect(await start(source).canTileBeDisplayed(SOURCE)).toBe(isShown);
});

test('a closed tile reappears at the next start of the app, until it has been closed too often', async () => {
  await AsyncStorageProvider.setGifWidgetCountData({});
  const source = { ...VISIBLE_SETTINGS, maxViewPerSession: 2 };
  // With a limit of 2, the three starts find 0, 1 and 2 closings in storage, and 2 >= 2 hides the
  // tile.
  for (const isShown of [true, true, false]) {
    const tile = start(source);
    expect(await tile.canTileBeDisplayed(SOURCE)).toBe(isShown);
    tile.markClosedInSession(SOURCE);
    expect(await tile.canTileBeDisplayed(SOURCE)).toBe(false);
    // `markClosedInSession` returns before its write is done, so let it finish before the next
    // start reads the count.
    await new Promise(setImmediate);
  }
});
