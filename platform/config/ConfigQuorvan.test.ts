import { remoteValues } from '@device/services/remoteValues';
import { preferenceStore } from '@device/store/storage';
import { get } from '@platform/core/http';
import { setReporter } from '@platform/core/report';
import { getRetryCount } from '@platform/core/retryRules';
import { getConfigAsync, initializeConfigQuorvan, setLaterDefaults } from './ConfigQuorvan';
import { getConfig } from './remoteConfig';
import { getSettings, getWholeSettings } from './settings';

jest.mock('@platform/core/http');

const reporter = jest.fn();

const defaults = { app_config: '{"from":"default"}', tds_config: '{"from":"default"}' };

function serve(members: object): void {
  const body = { data: { data: members } };
  jest.mocked(get).mockResolvedValue({ success: true, status: 200, body });
}

beforeEach(async () => {
  await preferenceStore.clear();
  setReporter(reporter);
  reporter.mockClear();
});

test('a key takes the fetched value, else the stored one, else its default', async () => {
  expect(getConfig('app_config')).toBe('');
  serve({ app_config: { fetched: true, configData: { from: 'server' } }, tds_config: {} });
  const started = initializeConfigQuorvan(defaults);
  expect(getConfig('app_config')).toEqual({ from: 'default' });
  await started;
  expect(getConfig('app_config')).toEqual({ from: 'server' });
  expect(getConfig('tds_config')).toEqual({ from: 'default' });

  jest.mocked(get).mockResolvedValue({
    success: false,
    error: { message: 'Network Error' },
    errorMessage: 'Offline',
    errorCode: 400,
  });
  await initializeConfigQuorvan(defaults);
  expect(getConfig('app_config')).toEqual({ from: 'server' });
  expect(reporter).toHaveBeenCalledWith('CONFIG_QUORVAN', 'MPF_CONFIG_QUORVAN_API_FAILURE', {
    errorMsg: 'Offline',
    configNames: ['app_config', 'tds_config'],
  });
});

test('a damaged value leaves the one before in force', async () => {
  serve({
    app_config: { fetched: true, configData: null },
    tds_config: { fetched: true, configData: 'x' },
  });
  await initializeConfigQuorvan(defaults);
  expect([getConfig('app_config'), getConfig('tds_config')]).toEqual([
    { from: 'default' },
    { from: 'default' },
  ]);
});

test('what a fetched record lacks or has of another type is as the app brought it', async () => {
  serve({ app_config: { fetched: true, configData: { title: 'New', tabs: 'none' } } });
  await initializeConfigQuorvan({ app_config: '{"title":"Old","text":"Built in","tabs":[1,2]}' });
  expect(getSettings('app_config')).toEqual({ title: 'New', text: 'Built in', tabs: [1, 2] });
  expect(getWholeSettings('app_config')).toEqual({ title: 'New' });
});

test('a stored copy that cannot be read does not stop the fetch', async () => {
  await preferenceStore.setMany([
    ['config_quorvan_app_config', '{broken'],
    ['config_quorvan_tds_config', 'null'],
  ]);
  serve({ tds_config: { fetched: true, configData: { from: 'server' } } });
  await initializeConfigQuorvan(defaults);
  expect(getConfig('app_config')).toEqual({ from: 'default' });
  expect(getConfig('tds_config')).toEqual({ from: 'server' });
});

test('a key that is asked for by itself has its built-in record, and over it what is served now', async () => {
  const later = { tds_config: { title: 'Built in', text: 'Built in' } };
  setLaterDefaults(() => Promise.resolve(later));
  serve({});
  await initializeConfigQuorvan({ tds_config: '{}' });
  expect(await getConfigAsync('tds_config')).toEqual(later.tds_config);
  expect(getConfig('tds_config')).toEqual(later.tds_config);

  serve({ tds_config: { fetched: true, configData: { title: 'New' } } });
  expect(await getConfigAsync('tds_config')).toEqual({ title: 'New', text: 'Built in' });
  setLaterDefaults(() => Promise.reject(new Error('offline')));
  serve({});
  expect(await getConfigAsync('tds_config')).toMatchObject({ title: 'New' });
});

test('the number of retries follows the configuration', async () => {
  serve({ api_retry_config: { fetched: true, configData: { retryCount: { apis: { pay: 4 } } } } });
  await initializeConfigQuorvan({ api_retry_config: '{"retryCount":{"default":1}}' });
  expect([getRetryCount('pay'), getRetryCount()]).toEqual([4, 2]);
});

test('the outside service can take all keys over', async () => {
  serve({ tds_config: { fetched: true, configData: { from: 'server' } } });
  await initializeConfigQuorvan(defaults, undefined, true);
  const values: Record<string, string> = {
    app_config: '{"isConfigQuorvanEnabled":false}',
    tds_config: '{"from":"outside"}',
  };
  jest.spyOn(remoteValues, 'getText').mockImplementation((key) => values[key] ?? '');
  expect(getConfig('tds_config')).toEqual({ from: 'outside' });
  expect(getConfig('unknown')).toEqual({});
});
