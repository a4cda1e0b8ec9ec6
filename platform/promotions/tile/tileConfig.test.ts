import { AsyncStorageProvider } from '@platform/core/preferences';

const PLACE = 'gameLobby';
const DAY = {
  startDate: '01/01/2025',
  startTime: '10:00:00',
  endDate: '02/01/2025',
  endTime: '10:00:00',
};
const SHOWN = { visibleToAll: true, timings: DAY };

let mockConfig: object = {};
jest.mock('@platform/config/remoteConfig', () => ({
  remoteConfigConstants: {},
  getConfig: () => mockConfig,
}));
jest.mock('@platform/core/store', () => ({
  getPlatformState: () => ({ authStore: { userSegment: 'gold' } }),
}));

/** The app has just been opened. */
function start(source: object): typeof import('./tileConfig') {
  mockConfig = { enable: { [PLACE]: true }, [PLACE]: source };
  let tile = {};
  jest.isolateModules(() => {
    tile = jest.requireActual('./tileConfig');
  });
  return tile as typeof import('./tileConfig');
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2025, 0, 1, 10, 0, 0), doNotFake: ['setImmediate'] });
});
afterEach(() => jest.useRealTimers());

test.each([
  ['from the first second', SHOWN, new Date(2025, 0, 1, 10), true],
  ['to the last one', SHOWN, new Date(2025, 0, 2, 9, 59, 59), true],
  ['not after it', SHOWN, new Date(2025, 0, 2, 10), false],
  ['not without a time', { visibleToAll: true }, new Date(2025, 0, 1, 12), false],
  ['not without an audience', { timings: DAY }, new Date(2025, 0, 1, 12), false],
  ['to its audience', { timings: DAY, activeSegments: ['gold'] }, new Date(2025, 0, 1, 12), true],
  ['never when it may be closed 0 times', { ...SHOWN, maxViewPerSession: 0 }, new Date(), false],
])('the tile is shown %s', async (_, source, now, isShown) => {
  jest.setSystemTime(now);
  expect(await start(source).canTileBeDisplayed(PLACE)).toBe(isShown);
});

test('a closed tile stays away until the next start, and for good once it was closed often', async () => {
  await AsyncStorageProvider.setGifWidgetCountData({});
  const source = { ...SHOWN, maxViewPerSession: 2 };
  for (const isShown of [true, true, false]) {
    const tile = start(source);
    expect(await tile.canTileBeDisplayed(PLACE)).toBe(isShown);
    tile.markClosedInSession(PLACE);
    expect(await tile.canTileBeDisplayed(PLACE)).toBe(false);
    await new Promise(setImmediate);
  }
});
