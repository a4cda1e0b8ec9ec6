import { attempt, keyValueStore } from '@device/store/storage';
import { readJson } from '@device/tools/readJson';
import { api } from './api';
import { ErrorType, EVENT_CONSTANTS } from './constants';
import { API_ENDPOINTS } from './endpoints';
import { onError } from './log';

/** One version of a named configuration. */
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

/** Answers nothing when the assumed version is still the active one. */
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

/** A damaged copy counts as none. */
async function read<Details>(source: Source): Promise<ConfigRecord<Details> | undefined> {
  const text = await attempt(() => keyValueStore.get(keyOf(source)));
  try {
    const record = readJson<ConfigRecord<Details>>(text ?? 'null');
    return record?.configDetails ? record : undefined;
  } catch {
    return undefined;
  }
}

async function fetchAndKeep<Details>(source: Source): Promise<Details> {
  return keep(source, await getConfig<Details>(source));
}

async function keep<Details>(source: Source, record: ConfigRecord<Details>): Promise<Details> {
  await keyValueStore.set(keyOf(source), JSON.stringify(record)).catch(reportFailure);
  return record.configDetails;
}

const reportFailure = (error: unknown) =>
  onError(error, EVENT_CONSTANTS.CONFIG_UPDATE_FAILED, ErrorType.WARNING);

/**
 * A named configuration: the device's copy where there is one, while a newer version is fetched for
 * the next time.
 */
export async function getConfigDetails<Details>(
  configName: string,
  sdk: string,
  tenantId: number,
  subOrgId: number,
): Promise<Details> {
  const source = { configName, sdk, tenantId, subOrgId };
  const copy = await read<Details>(source);
  if (!copy) {
    return fetchAndKeep(source);
  }
  update(source, copy.version).catch(reportFailure);
  return copy.configDetails;
}

async function update(source: Source, version: number | string): Promise<void> {
  if ((await getConfigActiveVersion(source)) !== version) {
    await fetchAndKeep(source);
  }
}

/** The same, but as the server has it now: for whom an old copy would do harm. */
export async function getLatestConfigDetails<Details>(
  configName: string,
  sdk: string,
  tenantId: number,
  subOrgId: number,
): Promise<Details> {
  const source = { configName, sdk, tenantId, subOrgId };
  const copy = await read<Details>(source);
  if (!copy) {
    return fetchAndKeep(source);
  }
  const newer = await getLatestConfig<Details>(copy.version, source);
  return newer ? keep(source, newer) : copy.configDetails;
}
