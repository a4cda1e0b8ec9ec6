/*
 * Tests the configuration from the outside: each case sets the reply of the mocked `get`, starts
 * `initializeConfigQuorvan` and reads the values back through `getConfig`, `getSettings` or
 * `getConfigAsync`. Saved copies go through the real `preferenceStore`, which is emptied before
 * each test. The map of values and the loader of later defaults belong to their modules and
 * outlive a test, so each test starts the configuration again before it relies on its values.
 */
import { remoteValues } from '@device/services/remoteValues';
import { preferenceStore } from '@device/store/storage';
import { get } from '@platform/core/http';
import { getRetryCount } from '@platform/core/retryRules';
import { dataChanged } from '@platform/core/serverData';
import { setCoreEventTracker } from '@platform/core/trackCoreEvent';
import { getConfigAsync, initializeConfigQuorvan, setLaterDefaults } from './ConfigQuorvan';
import { getConfig } from './remoteConfig';
import { getSettings, getWholeSettings } from './settings';

jest.mock('@platform/core/http');

const tracker = jest.fn();

/**
 * JSON strings, not objects, because `initializeConfigQuorvan` parses each default itself.
 */
const defaults = { app_config: '{"from":"default"}', tds_config: '{"from":"default"}' };

/**
 * The reply stays in force for every later request until another one is set, so a repeated fetch
 * receives the same values.
 */
function mockServerValues(values: object): void {
  const body = { data: { data: values } };
  jest.mocked(get).mockResolvedValue({ success: true, status: 200, body });
}

beforeEach(async () => {
  await preferenceStore.clear();
  setCoreEventTracker(tracker);
  tracker.mockClear();
});

test('a key has its default until a value is fetched, and keeps the saved value when offline', async () => {
  // Holds only while no earlier test in this file has started the configuration, because the map
  // of values would then have an entry. Keep this test first.
  expect(getConfig('app_config')).toBe('');
  mockServerValues({
    app_config: { fetched: true, configData: { from: 'server' } },
    tds_config: {},
  });
  // Not awaited yet: the defaults are put in the map before the first `await` inside, so they can
  // be read at once.
  const started = initializeConfigQuorvan(defaults);
  expect(getConfig('app_config')).toEqual({ from: 'default' });
  await started;
  expect(getConfig('app_config')).toEqual({ from: 'server' });
  expect(getConfig('tds_config')).toEqual({ from: 'default' });

  // The second start clears the map, so 'server' can now come only from the copy that the first
  // start saved.
  jest.mocked(get).mockResolvedValue({
    success: false,
    error: { message: 'Network Error' },
    errorMessage: 'Offline',
    errorCode: 400,
  });
  await initializeConfigQuorvan(defaults);
  expect(getConfig('app_config')).toEqual({ from: 'server' });
  // Both keys have the same brand and app type, so they share one request and one failure event
  // that names them both.
  expect(tracker).toHaveBeenCalledWith('CONFIG_QUORVAN', 'MPF_CONFIG_QUORVAN_API_FAILURE', {
    errorMsg: 'Offline',
    configNames: ['app_config', 'tds_config'],
  });
});

test('a failed first request is repeated, and the app is told about the values', async () => {
  jest.mocked(get).mockResolvedValue({
    success: false,
    error: { message: 'Network Error' },
    errorMessage: 'Offline',
    errorCode: 400,
  });
  const onChange = jest.fn();
  await initializeConfigQuorvan(defaults, undefined, false, onChange);
  mockServerValues({ app_config: { fetched: true, configData: { from: 'server' } } });
  // Forgets the call made when the saved copies were applied, so that the count below covers only
  // the late values.
  onChange.mockClear();
  // The failed request made `save` return false, and this signal sets off the repeat.
  dataChanged('online');
  // Nothing returns a promise for the repeated request, so this lets the pending promise steps
  // finish first.
  await new Promise(setImmediate);
  expect(getConfig('app_config')).toEqual({ from: 'server' });
  expect(onChange).toHaveBeenCalledTimes(1);
});

test('a damaged value from the server is ignored', async () => {
  // Both members are marked as fetched and so get through `fetchGroup`. It is `setConfigs` that
  // drops them, as neither null nor 'x' is an object.
  mockServerValues({
    app_config: { fetched: true, configData: null },
    tds_config: { fetched: true, configData: 'x' },
  });
  await initializeConfigQuorvan(defaults);
  expect([getConfig('app_config'), getConfig('tds_config')]).toEqual([
    { from: 'default' },
    { from: 'default' },
  ]);
});

test('getSettings fills missing and mistyped fields with defaults, getWholeSettings leaves them out', async () => {
  mockServerValues({ app_config: { fetched: true, configData: { title: 'New', tabs: 'none' } } });
  await initializeConfigQuorvan({ app_config: '{"title":"Old","text":"Built in","tabs":[1,2]}' });
  expect(getSettings('app_config')).toEqual({ title: 'New', text: 'Built in', tabs: [1, 2] });
  expect(getWholeSettings('app_config')).toEqual({ title: 'New' });
});

test('a damaged saved copy does not prevent the fetch', async () => {
  // The two copies fail in different ways: '{broken' can't be parsed, and the error is caught,
  // while 'null' is skipped before parsing.
  await preferenceStore.setMany([
    ['config_quorvan_app_config', '{broken'],
    ['config_quorvan_tds_config', 'null'],
  ]);
  mockServerValues({ tds_config: { fetched: true, configData: { from: 'server' } } });
  await initializeConfigQuorvan(defaults);
  expect(getConfig('app_config')).toEqual({ from: 'default' });
  expect(getConfig('tds_config')).toEqual({ from: 'server' });
});

test('getConfigAsync merges the latest server value with the default that is loaded later', async () => {
  const later = { tds_config: { title: 'Built in', text: 'Built in' } };
  setLaterDefaults(() => Promise.resolve(later));
  mockServerValues({});
  // The value is still the built-in object itself, so the default loaded later replaces both.
  await initializeConfigQuorvan({ tds_config: '{}' });
  expect(await getConfigAsync('tds_config')).toEqual(later.tds_config);
  expect(getConfig('tds_config')).toEqual(later.tds_config);

  // Now the value is the server's object, which has no `text`. `getSettings` fills it from the
  // later default.
  mockServerValues({ tds_config: { fetched: true, configData: { title: 'New' } } });
  expect(await getConfigAsync('tds_config')).toEqual({ title: 'New', text: 'Built in' });
  // A loader that fails must not make the call fail, and the empty reply leaves the earlier title
  // in place.
  setLaterDefaults(() => Promise.reject(new Error('offline')));
  mockServerValues({});
  expect(await getConfigAsync('tds_config')).toMatchObject({ title: 'New' });
});

test('the number of HTTP retries comes from the configuration', async () => {
  mockServerValues({
    api_retry_config: { fetched: true, configData: { retryCount: { apis: { pay: 4 } } } },
  });
  await initializeConfigQuorvan({ api_retry_config: '{"retryCount":{"default":1}}' });
  // `getConfig` returns the server's object without merging, so the built-in default of 1 is gone.
  // The unnamed call gets 2, the fallback of the retry rules.
  expect([getRetryCount('pay'), getRetryCount()]).toEqual([4, 2]);
});

test('the external service can replace the values of all keys', async () => {
  mockServerValues({ tds_config: { fetched: true, configData: { from: 'server' } } });
  // Waits for the external service too, so its start is over before `getText` is replaced below.
  await initializeConfigQuorvan(defaults, undefined, true);
  const values: Record<string, string> = {
    app_config: '{"isConfigQuorvanEnabled":false}',
    tds_config: '{"from":"outside"}',
  };
  jest.spyOn(remoteValues, 'getText').mockImplementation((key) => values[key] ?? '');
  expect(getConfig('tds_config')).toEqual({ from: 'outside' });
  // With the external service in charge, a key without a readable value gives an empty object, not
  // the empty string of the first test.
  expect(getConfig('unknown')).toEqual({});
});
