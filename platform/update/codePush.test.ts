/*
 * Tests which releases `CodePushProvider` downloads, offers and restarts into, with the device
 * modules replaced by mocks. `start` builds a fresh provider and runs `init` to its end, so a test
 * begins after the first check and any download that it caused. The tests then drive the provider
 * through its public methods, or through the listener that it passes to `onAppState`.
 */
import { hasRecentLink } from '@device/links/recentLink';
import { onAppState } from '@device/phone/appState';
import { overTheAir } from '@device/updates/overTheAir';
import type { Release } from '@device/updates/overTheAirTypes';
import { currentRoute, getNavigation } from '@platform/core/navigation';

// `getRunningRelease` isn't mocked because `init` never calls it. A test of
// `getCurrentUpdateMetaData` has to add it: the `catch` there would hide the missing function and
// return undefined.
jest.mock('@device/updates/overTheAir', () => ({
  overTheAir: {
    confirmStart: jest.fn(async () => {}),
    check: jest.fn(),
    download: jest.fn(async () => {}),
    stage: jest.fn(async () => {}),
    restart: jest.fn(),
  },
}));
jest.mock('@device/links/recentLink');
jest.mock('@device/phone/appState', () => ({ onAppState: jest.fn() }));
jest.mock('@platform/core/navigation', () => ({
  currentRoute: jest.fn(() => 'Lobby'),
  getNavigation: jest.fn(),
}));
jest.mock('@platform/core/store', () => ({
  ...jest.requireActual('@platform/core/store'),
  // No dialog is open, so `mayHaveEntries` depends on the navigation index alone.
  getPlatformState: () => ({ dialog: { type: 'NONE' } }),
}));

/** Simulates a start of the app: each start has a new provider. */
async function start(description: string | undefined, failedInstall = false) {
  // Clears the recorded calls but keeps the implementations, so a `mockReturnValue` from an
  // earlier test stays in force.
  jest.clearAllMocks();
  const release = { label: 'v64', description, failedInstall } as Release;
  jest.mocked(overTheAir.check).mockResolvedValue(release);
  let provider: typeof import('./CodePushProvider').CodePushProvider | undefined;
  // The provider keeps its state in static fields. An isolated module registry gives it initial
  // values again, such as the status `notStarted`.
  jest.isolateModules(() => {
    provider = require('./CodePushProvider').CodePushProvider;
  });
  if (!provider) {
    throw new Error('CodePushProvider did not load');
  }
  await provider.init();
  return provider;
}

// The last column counts downloads by the end of `init`. A mandatory release has 0, because its
// download waits for the player; with `silent` as well it has 1, because `init` tests `silent`
// first.
test.each([
  ['without a description', undefined, false, { show: true, closable: true }, 1],
  ['with an invalid description', '{"silent": tr', false, { show: true, closable: true }, 1],
  ['that is mandatory', '{"mandatory":true}', false, { show: true, closable: false }, 0],
  ['that is mandatory and silent', '{"mandatory":true,"silent":true}', false, { show: false }, 1],
  ['that has failed to start before', '{"mandatory":true}', true, { show: false }, 0],
])(
  'a new release %s is downloaded and offered as its description says',
  async (_, description, failedInstall, popup, downloads) => {
    const provider = await start(description, failedInstall);
    expect(provider.getPopupState()).toMatchObject(popup);
    expect(overTheAir.download).toHaveBeenCalledTimes(downloads);
  },
);

// `highlights` is a string instead of a list, so the default list stays, as does the missing
// `header`.
test('valid texts in the description of a release replace the default texts of the popup', async () => {
  const provider = await start('{"popup":{"title":"New boards","highlights":"Faster"}}');
  expect(provider.getPopupState().data).toMatchObject({
    title: 'New boards',
    header: 'Update the App',
    highlights: ['Improvements', 'Bug fixes'],
  });
});

test('the popup is hidden on restricted screens and reappears on others', async () => {
  const provider = await start(undefined);
  provider.setRestrictedRoutes(['GameTable']);
  const seen: boolean[] = [];
  provider.addPopupStateChangeListener(({ onHold }) => seen.push(onHold));
  // Four screen changes give three notifications: the second `GameTable` leaves `onHold` as it
  // was. A missing route puts the popup on hold too.
  for (const route of ['GameTable', 'GameTable', 'Lobby', undefined]) {
    jest.mocked(currentRoute).mockReturnValue(route);
    provider.onNavigationStateChange();
  }
  expect(seen).toEqual([true, false, true]);
});

test('a failed download can be started again', async () => {
  const provider = await start('{"mandatory":true}');
  jest.mocked(overTheAir.download).mockRejectedValueOnce(new Error('cut'));
  // The first call sets `inProgress` before it awaits anything, so the second returns at once and
  // `download` runs only once.
  await Promise.all([provider.downloadPackage(), provider.downloadPackage()]);
  expect(provider.getDownloadStatus()).toBe('failed');
  expect(overTheAir.download).toHaveBeenCalledTimes(1);
  await provider.downloadPackage();
  expect(provider.getDownloadStatus()).toBe('completed');
});

test('a player who returns after 30 minutes gets the new release, but not by a link or in a form', async () => {
  await start(undefined);
  const [changeState] = jest.mocked(onAppState).mock.calls[0] ?? [];
  jest.useFakeTimers();
  // Returns the total number of restarts so far. Every return to `active` resets the time of
  // leaving, so absences of 29 and 31 minutes don't add up.
  const returnAfter = (minutes: number) => {
    changeState?.('background');
    jest.setSystemTime(Date.now() + minutes * 60_000);
    changeState?.('active');
    return jest.mocked(overTheAir.restart).mock.calls.length;
  };
  expect(returnAfter(29)).toBe(0);
  // Used up by the next long return only. After 29 minutes (1740 of the required 1800 seconds) the
  // provider wouldn't even ask for a link.
  jest.mocked(hasRecentLink).mockReturnValueOnce(true);
  expect(returnAfter(31)).toBe(0);
  // The identity check is open above the lobby.
  const navigation = { getRootState: () => ({ index: 1 }) };
  jest.mocked(getNavigation).mockReturnValueOnce(navigation as ReturnType<typeof getNavigation>);
  expect(returnAfter(31)).toBe(0);
  expect(returnAfter(31)).toBe(1);
  jest.useRealTimers();
});
