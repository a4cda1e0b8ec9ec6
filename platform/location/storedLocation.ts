import { AsyncStorageProvider, type UserLocationDetail } from '@platform/core/preferences';
import { LOCATION_BLOCK_TYPE } from '@platform/core/records';

const HALF_HOUR_MS = 1_800_000;

interface FlowRules {
  blockType?: string;
  allowedFlows?: readonly string[];
}

/**
 * Returns whether the flow is allowed at a location, or with an address. An unknown `blockType`
 * allows nothing.
 */
function isAllowed({ blockType, allowedFlows }: FlowRules, flow: string): boolean {
  const { NONE, PARTIAL } = LOCATION_BLOCK_TYPE;
  return blockType === NONE || (blockType === PARTIAL && Boolean(allowedFlows?.includes(flow)));
}

/**
 * Returns whether the flow is restricted. With an unknown `blockType` it is neither restricted nor
 * allowed.
 */
export function isFlowRestricted({ blockType, allowedFlows }: FlowRules, flow: string): boolean {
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
  // If the time is in the future, the phone's clock was set back after the check, so the age is
  // unknown.
  const isFresh = age >= 0 && age < timeToLive && Boolean(record.state);
  return {
    askLocationPermission: !isFresh || !(restrictedLocation || isAllowed(record, flow)),
    restrictedLocation,
    locationState: record.state,
  };
}

/** Returns what the last location check means for `flow`, and whether a new check is needed. */
export async function getLastKnownLocationDetails(
  timeToLive = HALF_HOUR_MS,
  flow = '',
): Promise<StoredLocation> {
  const record = await AsyncStorageProvider.getUserLocationDetail();
  return evaluateStoredLocation(record ?? undefined, flow, timeToLive);
}

/** Returns whether a table lists the state under a key such as "games". */
export function isBannedState(
  key: string,
  table: Readonly<Record<string, readonly string[]>>,
  stateName: string,
): boolean {
  return table[key]?.includes(stateName) ?? false;
}
