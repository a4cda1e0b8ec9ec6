import { EventCategory, sendCTEvent } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';

/**
 * Flows that may need a location check. The server uses these names to say which flows a location
 * allows.
 */
export const LOCATION_CHECK_SRC = {
  LOGIN: 'login',
  DEPOSIT: 'deposit',
  JOIN: 'join',
  BOOT: 'onstart',
  CASUAL_GAME: 'casual',
  START: 'start',
  WITHDRAW: 'withdraw',
} as const;
export type LocationCheckSource = (typeof LOCATION_CHECK_SRC)[keyof typeof LOCATION_CHECK_SRC];

export const LocationEvents = {
  MPF_LOC_REQUEST_USER_INPUT: 'MPF_LOC_REQUEST_USER_INPUT',
  MPF_LOC_MODAL_SHOWN: 'MPF_LOC_MODAL_SHOWN',
  MPF_LOC_MODAL_ON_CLOSE: 'MPF_LOC_MODAL_ON_CLOSE',
  MPF_LOC_MODAL_BUTTON_PRESS: 'MPF_LOC_MODAL_BUTTON_PRESS',
  MPF_LOC_DEVICE_PERMISSION_REQUESTED: 'MPF_LOC_DEVICE_PERMISSION_REQUESTED',
  MPF_LOC_DEVICE_PERMISSION_RESPONSE: 'MPF_LOC_DEVICE_PERMISSION_RESPONSE',
  MPF_LOC_GPS_ERROR: 'MPF_LOC_GPS_ERROR',
} as const;

/** Events for the engagement service. */
export const ClevertapEvents = {
  LOCATION_API_RESPONSE: 'CT_LOCATION_API_RESPONSE',
  LOCATION_REQUESTED: 'CT_LOCATION_REQUESTED',
  MANUAL_LOCATION_SELECTION: 'CT_MANUAL_LOCATION_SELECTION',
} as const;

export const LocationPrompts = {
  LOCATION_REQUESTED: 'location_requested',
  GPS_REQUESTED: 'gps_requested',
  LOCATION_RESPONSE: 'location_api_response',
} as const;

/** Names of permissions in Android. */
export const PERMISSIONS = {
  LOCATION: 'android.permission.ACCESS_FINE_LOCATION',
  COARSE_LOCATION: 'android.permission.ACCESS_COARSE_LOCATION',
  CONTACTS: 'android.permission.READ_CONTACTS',
} as const;

export const MILLIS_IN_HOUR = 3_600_000;

/** Sends an event to product analytics. `details` must not contain the coordinates. */
export function trackLocation(event: keyof typeof LocationEvents, details: object): void {
  trackAnalyticsEvent(EventCategory.LOCATION, event, { ...details });
}

export function trackLocationRequest(src: string, isAllowed: boolean): void {
  sendCTEvent(ClevertapEvents.LOCATION_REQUESTED, { src, allow: isAllowed ? 'YES' : 'NO' });
}

/** Result of a check by the server. */
export interface LocationValidationDetail {
  success: boolean;
  isRestricted: boolean;
  httpsStatus?: number;
  /** Milliseconds until the server replied. */
  validationTime: number;
  fromRestrictedModal: boolean;
  country?: string;
}

/**
 * Receives the result of a location check. `detail` is the server's result, or the reason for a
 * refusal.
 */
export type LocationCallback = (isValid: boolean, detail?: unknown, locationData?: object) => void;
