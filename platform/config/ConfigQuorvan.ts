import { readJson } from '@device/tools/readJson';
import { API_CALL_TIMEOUT } from '@platform/core/configurationDefaults';
import { APP_TYPE } from '@platform/core/constants';
import { get } from '@platform/core/http';
import { AsyncStorageManager } from '@platform/core/preferences';
import { KivoraPlatform } from '@platform/core/registry';
import { report } from '@platform/core/report';
import { setRetryRules } from '@platform/core/retryRules';
import { baseUrl, getServerAppType } from '@platform/core/utils/build';
import { RemoteConfigService } from './RemoteConfigService';
import { type ConfigEntry, configEntries, getConfig, remoteConfigConstants } from './remoteConfig';
import { getSettings, isRecord } from './settings';

const STORE_PREFIX = 'config_quorvan_';
const FETCH_INTERVAL = 3_600_000;

const ConfigQuorvanEvents = {
  MPF_CONFIG_QUORVAN_API_FAILURE: 'MPF_CONFIG_QUORVAN_API_FAILURE',
  MPF_CONFIG_QUORVAN_ASYNC_WRITE_FAILURE: 'MPF_CONFIG_QUORVAN_ASYNC_WRITE_FAILURE',
  MPF_CONFIG_QUORVAN_ASYNC_FETCH_FAILURE: 'MPF_CONFIG_QUORVAN_ASYNC_FETCH_FAILURE',
  MPF_REMOTE_CONFIG_INIT_FAILURE: 'MPF_REMOTE_CONFIG_INIT_FAILURE',
} as const;

interface ServiceReply {
  data?: { data?: Record<string, { fetched?: boolean; configData?: unknown } | undefined> };
  status?: { errors?: { message?: string }[] };
}

type Values = Record<string, unknown>;

function reportFailure(
  event: keyof typeof ConfigQuorvanEvents,
  errorMsg: unknown,
  configNames: string[],
): void {
  report('CONFIG_QUORVAN', event, { errorMsg, configNames });
}

function describe(error: unknown): string {
  return error instanceof Error ? error.message : JSON.stringify(error);
}

/** All keys hold records: anything else was damaged on its way, and what was there before stays. */
function setConfigs(values: Values): void {
  for (const [name, config] of Object.entries(values)) {
    const entry = configEntries.get(name);
    if (entry && isRecord(config)) {
      configEntries.set(name, { ...entry, config });
    }
  }
}

/** The platform's own configuration service, and the copies of its values on the device. */
const ConfigQuorvan = {
  async initialize(
    entries: Readonly<Record<string, ConfigEntry>>,
    onCopies?: () => void,
  ): Promise<void> {
    configEntries.clear();
    for (const [name, entry] of Object.entries(entries)) {
      configEntries.set(name, entry);
    }
    await this.updateLocalConfigFromAsyncStorage();
    onCopies?.();
    await this.fetchAndSyncConfigsFromBackend();
  },

  async updateLocalConfigFromAsyncStorage(): Promise<void> {
    const names = [...configEntries.keys()];
    try {
      const copies = await AsyncStorageManager.getMultiValueFromSharedPref(
        names.map((name) => STORE_PREFIX + name),
      );
      for (const [key, text] of copies ?? []) {
        applyCopy(key.replace(STORE_PREFIX, ''), text);
      }
    } catch (error) {
      reportFailure('MPF_CONFIG_QUORVAN_ASYNC_FETCH_FAILURE', describe(error), names);
    }
  },

  async fetchAndSyncConfigsFromBackend(): Promise<void> {
    const values: Values = {};
    for (const names of this.groupByBrandAndAppType([...configEntries.keys()])) {
      Object.assign(values, await fetchGroup(names));
    }
    setConfigs(values);
    // The start doesn't wait for the copies, which only the next one reads.
    void writeCopies(values);
  },

  /** One request takes keys of one brand and app type only. */
  groupByBrandAndAppType(names: readonly string[]): string[][] {
    const groups = new Map<string, string[]>();
    for (const name of names) {
      const { brand, appType } = configEntries.get(name) ?? {};
      const group = `${brand}/${appType}`;
      groups.set(group, [...(groups.get(group) ?? []), name]);
    }
    return [...groups.values()];
  },
};

function applyCopy(name: string, text: string | null): void {
  if (!text || text === 'null') {
    return;
  }
  try {
    setConfigs({ [name]: readJson(text) });
  } catch {
    // A copy that can't be read counts as none; the next fetch replaces it.
  }
}

async function fetchGroup(names: string[]): Promise<Values> {
  const { brand, appType } = configEntries.get(names[0] ?? '') ?? {};
  const result = await get<ServiceReply>({
    url: `${baseUrl()}api/config-quorvan/v1/${brand}/${appType}/${names.join(',')}`,
    needCredential: false,
    // A time that was configured wrongly must not keep its correction out.
    timer: API_CALL_TIMEOUT,
  });
  const members = result.success ? result.body?.data?.data : undefined;
  if (!members || Object.keys(members).length === 0) {
    const reply = result.success ? result.body : (result.error.response?.data as ServiceReply);
    const reason =
      reply?.status?.errors?.[0]?.message ?? (result.success ? 'No values' : result.errorMessage);
    reportFailure('MPF_CONFIG_QUORVAN_API_FAILURE', reason, names);
    return {};
  }
  const received = Object.entries(members).filter(([, member]) => member?.fetched);
  return Object.fromEntries(received.map(([name, member]) => [name, member?.configData]));
}

async function writeCopies(values: Values): Promise<void> {
  const names = Object.keys(values);
  if (names.length === 0) {
    return;
  }
  try {
    await AsyncStorageManager.setMultiValueSharedPrefItems(
      names.map((name) => [STORE_PREFIX + name, JSON.stringify(values[name] ?? null)]),
    );
  } catch (error) {
    reportFailure('MPF_CONFIG_QUORVAN_ASYNC_WRITE_FAILURE', describe(error), names);
  }
}

function brandOfApp(): string {
  const appType = KivoraPlatform.getAppType();
  return appType === APP_TYPE.CASUAL ? 'rara' : appType.toLowerCase();
}

async function startRemoteConfigService(interval: number, defaults: Record<string, string>) {
  try {
    await RemoteConfigService.initialize(interval, defaults);
  } catch (error) {
    report('CONFIG_QUORVAN', ConfigQuorvanEvents.MPF_REMOTE_CONFIG_INIT_FAILURE, {
      error: JSON.stringify(error),
    });
  }
}

/**
 * Each key takes the value fetched now, else the copy kept on the device, else its default, which
 * comes as JSON text. `onCopies` hears when the copies are in force, which the service may follow
 * much later. The outside service starts at the end, in the background unless asked.
 */
export async function initializeConfigQuorvan(
  defaults: Record<string, string>,
  minimumFetchInterval?: number,
  waitForRemoteConfig = false,
  onCopies?: () => void,
): Promise<void> {
  setRetryRules(() => getConfig(remoteConfigConstants.API_RETRY_CONFIG));
  const brand = brandOfApp();
  const { appType = '' } = getServerAppType();
  const entries = Object.entries(defaults).map(([name, text]): [string, ConfigEntry] => {
    const builtIn = text ? JSON.parse(text) : null;
    return [name, { config: builtIn, builtIn, brand, appType }];
  });
  await ConfigQuorvan.initialize(Object.fromEntries(entries), onCopies);
  const started = startRemoteConfigService(minimumFetchInterval || FETCH_INTERVAL, defaults);
  if (waitForRemoteConfig) {
    await started;
  }
}

type LaterDefaults = Readonly<Record<string, object>>;
let loadLaterDefaults = async (): Promise<LaterDefaults> => ({});

/** For the app's built-in records that are too rarely read to come with its start. */
export function setLaterDefaults(load: () => Promise<LaterDefaults>): void {
  loadLaterDefaults = load;
}

/**
 * The value of a key, fetched anew. Where the service has none, it is the copy on the phone, and in
 * the end what the app has brought for the key, which from now on everybody finds there.
 */
export async function getConfigAsync<Value extends object>(name: string): Promise<Partial<Value>> {
  if (configEntries.has(name)) {
    const [values, later] = await Promise.all([
      fetchGroup([name]),
      // Code that can't be fetched now counts as a key without a built-in record.
      loadLaterDefaults().catch((): LaterDefaults => ({})),
    ]);
    setBuiltIn(name, later[name]);
    setConfigs(values);
    void writeCopies(values);
  }
  return getSettings<Value>(name);
}

function setBuiltIn(name: string, builtIn?: object): void {
  const entry = configEntries.get(name);
  if (entry && builtIn) {
    const config = entry.config === entry.builtIn ? builtIn : entry.config;
    configEntries.set(name, { ...entry, config, builtIn });
  }
}
