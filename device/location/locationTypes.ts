export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

/** What the player lets the app know: the very place, or only roughly where he is. */
export interface LocationPermissions {
  fine: PermissionAnswer;
  coarse: PermissionAnswer;
}

export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** Why a place could not be had, in the codes of the phone's location service. */
export interface LocationFailure {
  code: number;
  message: string;
}

export const LOCATION_FAILURE = {
  INTERNAL_ERROR: -1,
  NO_PROVIDER: 2,
  TIMEOUT: 3,
  NO_PLAY_SERVICE: 4,
  SETTINGS_NOT_SATISFIED: 5,
} as const;

/** A place that comes later than this is given up. */
export const LOCATION_TIMEOUT_MS = 15_000;
/** A place that the phone found this short ago is good enough. */
export const MAX_LOCATION_AGE_MS = 10_000;
