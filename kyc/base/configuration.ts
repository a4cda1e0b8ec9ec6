import { keyValueStore, nullOnFailure } from '@device/store/storage';
import { readJson } from '@device/tools/readJson';
import { api } from './api';
import { ErrorType, EVENT_CONSTANTS } from './constants';
import { API_ENDPOINTS } from './endpoints';
import { onError } from './log';

/** A version of a configuration, as the server sends it and as it is stored on the device. */
interface ConfigRecord<Details> {
  version: number | string;
  configDetails: Details;
}

interface Source {
  configName: string;
  sdk: string;
  tenantId: number;
  subOrgId: number;
}

interface ListReply<Details> {
  sdkConfigList: readonly ConfigRecord<Details>[];
}

const headersFor = ({ tenantId, subOrgId }: Source) => ({
  'X-Tenant-Id': String(tenantId),
  'X-Suborg-Id': String(subOrgId),
});

async function getConfig<Details>(source: Source): Promise<ConfigRecord<Details>> {
  const { sdk, configName } = source;
  const query = { sdk, configName };
  const headers = headersFor(source);
  const reply = await api.get<{ data: ListReply<Details> }>(
    API_ENDPOINTS.GET_CONFIG,
    query,
    headers,
  );
  return firstOf(reply.data.data);
}

async function getConfigActiveVersion(source: Source): Promise<ConfigRecord<unknown>['version']> {
  const { sdk, configName } = source;
  const { data } = await api.get<{ data: { activeVersion: number | string } }>(
    API_ENDPOINTS.GET_ACTIVE_VERSION,
    { sdk, configName },
    headersFor(source),
  );
  return data.data.activeVersion;
}

interface LatestReply<Details> {
  status: { success: boolean };
  data: { updateConfig: boolean; configData: ListReply<Details> };
}

/** Returns undefined if `assumedActiveVersion` is still the active version. */
async function getLatestConfig<Details>(
  assumedActiveVersion: number | string,
  source: Source,
): Promise<ConfigRecord<Details> | undefined> {
  const { sdk, configName } = source;
  const { data } = await api.get<LatestReply<Details>>(
    API_ENDPOINTS.GET_LATEST_CONFIG,
    { assumedActiveVersion, sdk, configName },
    headersFor(source),
  );
  if (!data.status.success) {
    throw new Error(JSON.stringify(data.status));
  }
  return data.data.updateConfig ? firstOf(data.data.configData) : undefined;
}

function firstOf<Details>({ sdkConfigList }: ListReply<Details>): ConfigRecord<Details> {
  const [record] = sdkConfigList;
  if (!record) {
    throw new Error(EVENT_CONSTANTS.NO_CONFIG);
  }
  return record;
}

const keyOf = ({ configName, sdk }: Source) => `${configName}@${sdk}`;

/** Returns the copy on the device, or undefined if there is none or it is damaged. */
async function readStored<Details>(source: Source): Promise<ConfigRecord<Details> | undefined> {
  const text = await nullOnFailure(() => keyValueStore.get(keyOf(source)));
  try {
    const record = readJson<ConfigRecord<Details>>(text ?? 'null');
    return record?.configDetails ? record : undefined;
  } catch {
    return undefined;
  }
}

async function fetchAndSave<Details>(source: Source): Promise<Details> {
  return save(source, await getConfig<Details>(source));
}

async function save<Details>(source: Source, record: ConfigRecord<Details>): Promise<Details> {
  await keyValueStore.set(keyOf(source), JSON.stringify(record)).catch(reportFailure);
  return record.configDetails;
}

const reportFailure = (error: unknown) =>
  onError(error, EVENT_CONSTANTS.CONFIG_UPDATE_FAILED, ErrorType.WARNING);

/**
 * Returns a configuration by its name. If the device has a copy, that is returned at once, and a
 * newer version is only loaded for the next call.
 */
export async function getConfigDetails<Details>(
  configName: string,
  sdk: string,
  tenantId: number,
  subOrgId: number,
): Promise<Details> {
  const source = { configName, sdk, tenantId, subOrgId };
  const copy = await readStored<Details>(source);
  if (!copy) {
    return fetchAndSave(source);
  }
  refreshStored(source, copy.version).catch(reportFailure);
  return copy.configDetails;
}

async function refreshStored(source: Source, version: number | string): Promise<void> {
  if ((await getConfigActiveVersion(source)) !== version) {
    await fetchAndSave(source);
  }
}

/** Like `getConfigDetails`, but asks the server first, and so never returns an outdated version. */
export async function getLatestConfigDetails<Details>(
  configName: string,
  sdk: string,
  tenantId: number,
  subOrgId: number,
): Promise<Details> {
  const source = { configName, sdk, tenantId, subOrgId };
  const copy = await readStored<Details>(source);
  if (!copy) {
    return fetchAndSave(source);
  }
  const newer = await getLatestConfig<Details>(copy.version, source);
  return newer ? save(source, newer) : copy.configDetails;
}
