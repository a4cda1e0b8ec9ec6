/**
 * Loads the remote configuration, which has one JSON object for each key. The value of a key is the
 * first of these that exists:
 * 1. the latest reply of the company's configuration service,
 * 2. the copy of an earlier reply, saved on the phone,
 * 3. the default that is built into the app.
 *
 * At the start the defaults apply at once, and the saved copies shortly after. The service's reply
 * can take much longer. If it fails, the request is repeated, because new players have no copies yet.
 * At the end an external service starts, which can replace all of these values: see
 * `isConfigQuorvanEnabled` in `remoteConfig.ts`.
 */
import { readJson } from '@device/tools/readJson';
import { API_CALL_TIMEOUT } from '@platform/core/configurationDefaults';
import { APP_TYPE } from '@platform/core/constants';
import { get } from '@platform/core/http';
import { AsyncStorageManager } from '@platform/core/preferences';
import { KivoraPlatform } from '@platform/core/registry';
import { setRetryRules } from '@platform/core/retryRules';
import { keepCurrent } from '@platform/core/serverData';
import { trackCoreEvent } from '@platform/core/trackCoreEvent';
import { baseUrl, getServerAppType } from '@platform/core/utils/build';
import { RemoteConfigService } from './RemoteConfigService';
import { type ConfigEntry, configEntries, getConfig, remoteConfigConstants } from './remoteConfig';
import { getSettings, isJsonObject } from './settings';

const STORE_PREFIX = 'config_quorvan_';
const FETCH_INTERVAL_MS = 3_600_000;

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

function trackFailure(
  event: keyof typeof ConfigQuorvanEvents,
  errorMsg: unknown,
  configNames: string[],
): void {
  trackCoreEvent('CONFIG_QUORVAN', event, { errorMsg, configNames });
}

function errorText(error: unknown): string {
  return error instanceof Error ? error.message : JSON.stringify(error);
}

/**
 * Every key holds an object. Ignores other values as damaged, so that the key keeps its previous
 * value.
 */
function setConfigs(values: Values): void {
  for (const [name, config] of Object.entries(values)) {
    const entry = configEntries.get(name);
    if (entry && isJsonObject(config)) {
      configEntries.set(name, { ...entry, config });
    }
  }
}

/** Client of the company's configuration service, with a copy of its values on the phone. */
const ConfigQuorvan = {
  async initialize(
    entries: Readonly<Record<string, ConfigEntry>>,
    onCopiesLoaded?: () => void,
  ): Promise<void> {
    configEntries.clear();
    for (const [name, entry] of Object.entries(entries)) {
      configEntries.set(name, entry);
    }
    await this.updateLocalConfigFromAsyncStorage();
    onCopiesLoaded?.();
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
      trackFailure('MPF_CONFIG_QUORVAN_ASYNC_FETCH_FAILURE', errorText(error), names);
    }
  },

  async fetchAndSyncConfigsFromBackend(): Promise<void> {
    await serviceValues.reload();
  },

  /**
   * Groups the keys for requests, because one request accepts only keys of one brand and app type.
   */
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

/** Called when values arrive after the start, because the first request has failed. */
let onLateValues: (() => void) | undefined;

const serviceValues = keepCurrent({
  request: () =>
    Promise.all(
      ConfigQuorvan.groupByBrandAndAppType([...configEntries.keys()]).map((names) =>
        fetchGroup(names),
      ),
    ),
  save(groups) {
    const values: Values = Object.assign({}, ...groups);
    setConfigs(values);
    // Don't wait until the copies are saved: only the next start of the app reads them.
    void writeCopies(values);
    if (Object.keys(values).length > 0) {
      onLateValues?.();
    }
    return !groups.includes(undefined);
  },
  changesAfter: [],
  isForEverybody: true,
});

function applyCopy(name: string, text: string | null): void {
  if (!text || text === 'null') {
    return;
  }
  try {
    setConfigs({ [name]: readJson(text) });
  } catch {
    // Ignore a damaged copy. The next fetch replaces it.
  }
}

/** Returns undefined if there was no usable reply. */
async function fetchGroup(names: string[]): Promise<Values | undefined> {
  const { brand, appType } = configEntries.get(names[0] ?? '') ?? {};
  const result = await get<ServiceReply>({
    url: `${baseUrl()}api/config-quorvan/v1/${brand}/${appType}/${names.join(',')}`,
    needCredential: false,
    // Not the timeout from the configuration: if that one were too short, it could never be
    // corrected.
    timer: API_CALL_TIMEOUT,
  });
  const members = result.success ? result.body?.data?.data : undefined;
  if (!members || Object.keys(members).length === 0) {
    const reply = result.success ? result.body : (result.error.response?.data as ServiceReply);
    const reason =
      reply?.status?.errors?.[0]?.message ?? (result.success ? 'No values' : result.errorMessage);
    trackFailure('MPF_CONFIG_QUORVAN_API_FAILURE', reason, names);
    return result.success ? {} : undefined;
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
    trackFailure('MPF_CONFIG_QUORVAN_ASYNC_WRITE_FAILURE', errorText(error), names);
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
    trackCoreEvent('CONFIG_QUORVAN', ConfigQuorvanEvents.MPF_REMOTE_CONFIG_INIT_FAILURE, {
      error: JSON.stringify(error),
    });
  }
}

/**
 * Loads the configuration, as described at the top of this file, and returns after the first reply or
 * failure of the service. `defaults` are JSON strings by key. `onChange` is called once the saved copies
 * apply, and again if values arrive later. The external service starts in the background, unless
 * `waitForRemoteConfig` is true.
 */
export async function initializeConfigQuorvan(
  defaults: Record<string, string>,
  minimumFetchInterval?: number,
  waitForRemoteConfig = false,
  onChange?: () => void,
): Promise<void> {
  onLateValues = undefined;
  setRetryRules(() => getConfig(remoteConfigConstants.API_RETRY_CONFIG));
  const brand = brandOfApp();
  const { appType = '' } = getServerAppType();
  const entries = Object.entries(defaults).map(([name, text]): [string, ConfigEntry] => {
    const builtIn = text ? JSON.parse(text) : null;
    return [name, { config: builtIn, builtIn, brand, appType }];
  });
  await ConfigQuorvan.initialize(Object.fromEntries(entries), onChange);
  onLateValues = onChange;
  const started = startRemoteConfigService(minimumFetchInterval || FETCH_INTERVAL_MS, defaults);
  if (waitForRemoteConfig) {
    await started;
  }
}

type LaterDefaults = Readonly<Record<string, object>>;
let loadLaterDefaults = async (): Promise<LaterDefaults> => ({});

/**
 * Sets the function that loads the defaults of rarely used keys. Their code is not loaded at the
 * start.
 */
export function setLaterDefaults(load: () => Promise<LaterDefaults>): void {
  loadLaterDefaults = load;
}

/**
 * Fetches a single key again, and loads its default if that is a rarely used one (see
 * `setLaterDefaults`). Returns the settings as `getSettings` does.
 */
export async function getConfigAsync<Value extends object>(name: string): Promise<Partial<Value>> {
  if (configEntries.has(name)) {
    const [values = {}, laterDefaults] = await Promise.all([
      fetchGroup([name]),
      // If the code can't be loaded now, the key keeps its present default.
      loadLaterDefaults().catch((): LaterDefaults => ({})),
    ]);
    setBuiltIn(name, laterDefaults[name]);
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
