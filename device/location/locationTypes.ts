export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

/** Permissions for the precise (`fine`) and the approximate (`coarse`) location. */
export interface LocationPermissions {
  fine: PermissionAnswer;
  coarse: PermissionAnswer;
}

export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** Reason why the location could not be found. `code` is one of `LOCATION_FAILURE`. */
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

export const LOCATION_TIMEOUT_MS = 15_000;
/** A location that the phone found this recently is used without a new search. */
export const MAX_LOCATION_AGE_MS = 10_000;
