import { AsyncStorageProvider, type UserLocationDetail } from '@platform/core/preferences';
import { LOCATION_BLOCK_TYPE } from '@platform/core/records';

const HALF_AN_HOUR = 1_800_000;

interface Permitted {
  blockType?: string;
  allowedFlows?: readonly string[];
}

/** Whether a flow may go on at a place or with an address of this kind; nothing else is a yes. */
function isAllowed({ blockType, allowedFlows }: Permitted, flow: string): boolean {
  const { NONE, PARTIAL } = LOCATION_BLOCK_TYPE;
  return blockType === NONE || (blockType === PARTIAL && Boolean(allowedFlows?.includes(flow)));
}

/** Whether it may certainly not: an unknown kind bars nobody, and lets nobody pass. */
export function isFlowRestricted({ blockType, allowedFlows }: Permitted, flow: string): boolean {
  const { FULL, PARTIAL } = LOCATION_BLOCK_TYPE;
  return blockType === FULL || (blockType === PARTIAL && !allowedFlows?.includes(flow));
}

export interface StoredLocation {
  askLocationPermission: boolean;
  restrictedLocation: boolean;
  locationState: string;
}

export function evaluateStoredLocation(
  record: UserLocationDetail | undefined,
  flow: string,
  timeToLive: number,
  now = Date.now(),
): StoredLocation {
  if (!record) {
    return { askLocationPermission: true, restrictedLocation: false, locationState: '' };
  }
  const restrictedLocation = isFlowRestricted(record, flow);
  const age = now - record.locationFetchedTime;
  // A record from the future was made before somebody turned the clock back.
  const isFresh = age >= 0 && age < timeToLive && Boolean(record.state);
  return {
    askLocationPermission: !isFresh || !(restrictedLocation || isAllowed(record, flow)),
    restrictedLocation,
    locationState: record.state,
  };
}

/** What the last check found, as far as it still answers for `flow`. */
export async function getLastKnownLocationDetails(
  timeToLive = HALF_AN_HOUR,
  flow = '',
): Promise<StoredLocation> {
  const record = await AsyncStorageProvider.getUserLocationDetail();
  return evaluateStoredLocation(record ?? undefined, flow, timeToLive);
}

/** Whether a table of states lists this one under a key, such as "games". */
export function isBannedState(
  key: string,
  table: Readonly<Record<string, readonly string[]>>,
  stateName: string,
): boolean {
  return table[key]?.includes(stateName) ?? false;
}
