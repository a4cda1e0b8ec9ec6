/** The kit's own settings belong to the kit's maker, whatever app it is part of. */
export const TENENT_ID = 22;
export const SUBORD_ID = 22;
/** Also the name of a request header. */
export const SDK_NAME = 'ostra-base-sdk';
export const VERSION = '1.0.0';
/** Name of the kit's own settings on the configuration server. */
export const CONFIG = 'base-config';

export enum Env {
  STAGE = 'Stage',
  PROD = 'Prod',
}

/** Of an error event. FATAL and CRITICAL ones are reported at once. */
export enum ErrorType {
  FATAL = 'FATAL',
  CRITICAL = 'CRITICAL',
  ERROR = 'ERROR',
  WARNING = 'WARNING',
}

/** What the gateways say of the tokens, in `status.code` of a refusal. */
export enum GatewayError {
  ClientTokenInvalid = 4001,
  JWTTokenTampered = 4002,
  JWTTokenExpired = 4003,
}

/** What events and errors of this layer say. */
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
