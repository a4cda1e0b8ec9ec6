import { readJson } from '@device/readJson';
import { attempt, keyValueStore } from '@device/storage';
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
  const record = await getConfig<Details>(source);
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
