/**
 * The SDK's own settings are stored on the configuration server under these ids, whichever app uses
 * the SDK.
 */
export const TENENT_ID = 22;
export const SUBORD_ID = 22;
/** Name of the SDK on the configuration server, and of the request header with its version. */
export const SDK_NAME = 'ostra-base-sdk';
export const VERSION = '1.0.0';
/** Name of the SDK's own settings on the configuration server. */
export const CONFIG = 'base-config';

export enum Env {
  STAGE = 'Stage',
  PROD = 'Prod',
}

/**
 * Severity of an error event. FATAL and CRITICAL errors are also reported at once, outside the
 * batches of the log.
 */
export enum ErrorType {
  FATAL = 'FATAL',
  CRITICAL = 'CRITICAL',
  ERROR = 'ERROR',
  WARNING = 'WARNING',
}

/** Codes in `status.code` when the gateway refuses a token. See accessToken.ts. */
export enum GatewayError {
  ClientTokenInvalid = 4001,
  JWTTokenTampered = 4002,
  JWTTokenExpired = 4003,
}

/** Messages of this layer's events and errors. */
export const EVENT_CONSTANTS = {
  SDK_NO_INIT: 'SDK is not initialized',
  UI_ERROR: 'Could not render UI element',
  INIT_SUCCESS: 'Ostra SDK Init Success',
  INIT_FAILED: 'Ostra SDK Init Failed',
  THEME_FETCH_FAILED: 'Theme Fetch Failed',
  THEME_UPDATED: 'Theme Updated',
  USER_DATA_UPDATED: 'User Data Updated',
  INVALID_TOKEN: 'Invalid JWT',
  NO_INTERNET: 'No Internet Availaible',
  NO_CONFIG: 'Config does not exist',
  PREFETCH_FAILED: 'Could not prefetch asset',
  CONFIG_UPDATE_FAILED: 'Could not update config',
} as const;
