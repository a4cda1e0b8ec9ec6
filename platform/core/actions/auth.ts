/*
 * Defines the actions for signing in, the session, the location checks and the address data. The
 * functions here only build plain objects; nothing happens until a caller dispatches them.
 * Requests such as `startSession` carry their input and sometimes callbacks, and the outcome comes
 * back as a separate action, for example one of `SessionResult`. Reducers and sagas have to read
 * the fields where the function puts them, since some actions use `payload` and others don't.
 */
import type { SessionStatus } from '../constants';
import type {
  AttributionData,
  InstantAddressOffer,
  LocationRecord,
  ReferralStep,
  SessionUser,
  SignInUser,
  UserAddress,
} from '../records';
import type { Envelope } from '../reply';
import type { InternetStatus } from '../sentinels';

/**
 * Some strings differ from their key: `SET_INSTANT_ADDRESS_VERIFICATION_DATA` holds a text that
 * begins with FETCH and ends in SUCCESS. Compare with the constants and not with typed-out
 * strings.
 */
export const actionTypes = {
  SET_USER_DATA: 'SET_USER_DATA',
  LOGIN_FINISHED: 'LOGIN_FINISHED',
  START_SESSION_SUCCEEDED: 'KIVORA_START_SESSION_SUCCEEDED',
  START_SESSION_FAILED: 'KIVORA_START_SESSION_FAILED',
  AUTO_APPLY_REFERRAL: 'AUTO_APPLY_REFERRAL',
  RESUME_REFERRAL_STEP: 'RESUME_REFERRAL_STEP',
  SET_TRUECALLER_FLAG: 'SET_TRUECALLER_FLAG',
  SET_APPSFLYER_DATA: 'SET_APPFLYER_DATA',
  START_SESSION: 'START_SESSION',
  LOGOUT_USER: 'LOGOUT_USER',
  LOGOUT_USER_SUCCEEDED: 'LOGOUT_USER_SUCCEEDED',
  LOGOUT_USER_FAILED: 'LOGOUT_USER_FAILED',
  VALIDATE_GEOLOCATION: 'KIVORA_VALIDATE_GEOLOCATION',
  VALIDATE_STATELOCATION: 'KIVORA_VALIDATE_STATELOCATION',
  GEOLOCATION_VALID: 'KIVORA_GEOLOCATION_VALID',
  GEOLOCATION_INVALID: 'KIVORA_GEOLOCATION_INVALID',
  SET_USER_ADDRESS: 'KIVORA_SET_USER_ADDRESS',
  SET_USER_LOCATION: 'KIVORA_SET_USER_LOCATION',
  SET_ALLOWED_FLOWS: 'KIVORA_SET_ALLOWED_FLOWS',
  SET_USER_LOCATION_STATUS_IN_STORE: 'SET_USER_LOCATION_STATUS_IN_STORE',
  SET_USER_INTERNET_CONNECTIVITY_STATUS: 'SET_USER_INTERNET_CONNECTIVITY_STATUS',
  FETCH_INSTANT_ADDRESS_VERIFICATION_DATA: 'FETCH_INSTANT_ADDRESS_VERIFICATION_DATA',
  SET_INSTANT_ADDRESS_VERIFICATION_DATA: 'FETCH_INSTANT_ADDRESS_VERIFICATION_DATA_SUCCESS',
  SET_IS_INSTANT_ADDRESS_VERIFIED: 'SET_IS_INSTANT_ADDRESS_VERIFIED',
} as const;

/**
 * The type has the same string as `SET_USER_DATA` in `profile.ts`, so code that listens for either
 * constant receives this action.
 */
export function setUserData(userData: SignInUser) {
  return { type: actionTypes.SET_USER_DATA, payload: { userData } };
}

export function loginFinished() {
  return { type: actionTypes.LOGIN_FINISHED };
}

/**
 * The callback travels inside the action. A function can't be turned into JSON, so this action
 * can't be stored or logged that way without losing it.
 */
export function startSession(callback?: (status: SessionStatus) => void) {
  return { type: actionTypes.START_SESSION, payload: { callback } };
}

/**
 * `sessionExpired` means that the server has already ended the session, so no logout request is
 * sent.
 */
export function logoutUser(sessionExpired = false) {
  return { type: actionTypes.LOGOUT_USER, payload: { sessionExpired } };
}

export function logoutUserFailed() {
  return { type: actionTypes.LOGOUT_USER_FAILED };
}

/** Makes the sign-in begin with the screen for a referral code. */
export function resumeReferralStep(step: ReferralStep) {
  return { type: actionTypes.RESUME_REFERRAL_STEP, payload: { step } };
}

export function autoApplyReferral(referralCode: string) {
  return { type: actionTypes.AUTO_APPLY_REFERRAL, payload: { referralCode } };
}

export function setTruecallerFlag() {
  return { type: actionTypes.SET_TRUECALLER_FLAG };
}

/**
 * Without data the action still has a `payload` object, so a reducer can read `payload.data` and
 * gets undefined.
 */
export function setAppsFlyerData(data?: AttributionData) {
  return { type: actionTypes.SET_APPSFLYER_DATA, payload: { data } };
}

export function fetchInstantAddressVerificationData() {
  return { type: actionTypes.FETCH_INSTANT_ADDRESS_VERIFICATION_DATA };
}

export function setInstantAddressVerificationData(instantAddress?: InstantAddressOffer) {
  return { type: actionTypes.SET_INSTANT_ADDRESS_VERIFICATION_DATA, payload: { instantAddress } };
}

/**
 * Here the payload is the status itself, not an object around it. `setUserLocationStatusInStore`
 * does the same.
 */
export function setUserInternetConnectivityStatus(status: InternetStatus) {
  return { type: actionTypes.SET_USER_INTERNET_CONNECTIVITY_STATUS, payload: status };
}

/**
 * False is a meaningful payload, so a check for a truthy payload would drop the news that the
 * location is invalid.
 */
export function setUserLocationStatusInStore(isValid: boolean) {
  return { type: actionTypes.SET_USER_LOCATION_STATUS_IN_STORE, payload: isValid };
}

/**
 * Resembles `StateLocationSuccess`, but `status` can be undefined and `fromRestrictedModal` is
 * fixed to false. One handler can serve both if it accepts an undefined status and an optional
 * boolean.
 */
export type GeolocationSuccess = (
  isValid: boolean,
  isRestricted: boolean,
  status: number | undefined,
  milliseconds: number,
  fromRestrictedModal: false,
  country?: string,
) => void;

export type GeolocationError = (error: { code: number; message: string }, status?: number) => void;

/** `locationCheckSrc` is the server's name for the flow that needs the check, such as "deposit". */
export function validateGeolocationAction(
  latitude: number,
  longitude: number,
  locationCheckSrc: string,
  onSuccess?: GeolocationSuccess,
  onError?: GeolocationError,
) {
  // The fields lie directly on the action, not under `payload`, and so do the callbacks.
  return {
    type: actionTypes.VALIDATE_GEOLOCATION,
    latitude,
    longitude,
    locationCheckSrc,
    onSuccess,
    onError,
  };
}

export type StateLocationSuccess = (
  isValid: boolean,
  isRestricted: boolean,
  status: number,
  milliseconds: number,
  fromRestrictedModal?: boolean,
) => void;

/**
 * Takes the flow as an object with `src`, while `validateGeolocationAction` takes the bare string,
 * so the same variable can't be passed to both.
 */
export function validateStatelocationAction(
  state: string,
  locationCheckSrc: { src: string },
  onSuccess?: StateLocationSuccess,
  onError?: (error: unknown, status?: number) => void,
  fromRestrictedModal?: boolean,
) {
  return {
    type: actionTypes.VALIDATE_STATELOCATION,
    state,
    locationCheckSrc,
    onSuccess,
    onError,
    fromRestrictedModal,
  };
}

export function setGeoLocationValid() {
  return { type: actionTypes.GEOLOCATION_VALID };
}

export function setGeoLocationInvalid() {
  return { type: actionTypes.GEOLOCATION_INVALID };
}

export function setUserAddress(address: UserAddress) {
  return { type: actionTypes.SET_USER_ADDRESS, payload: { address } };
}

export function setUserLocation(location?: Envelope<LocationRecord>) {
  return { type: actionTypes.SET_USER_LOCATION, payload: { location } };
}

/**
 * Both lists travel in one action. A list that is left out arrives as undefined, which isn't the
 * same as an empty list.
 */
export function setAllowedFlows(allowedFlows?: string[], addressAllowedFlows?: string[]) {
  return { type: actionTypes.SET_ALLOWED_FLOWS, payload: { allowedFlows, addressAllowedFlows } };
}

export function setIsInstantAddressVerified(isInstantAddressVerified: boolean) {
  return {
    type: actionTypes.SET_IS_INSTANT_ADDRESS_VERIFIED,
    payload: { isInstantAddressVerified },
  };
}

/**
 * `data` is required here, so code that handles a successful session check can read the user
 * without testing for it.
 */
export interface SessionReply extends Envelope<SessionUser> {
  data: SessionUser;
}

/**
 * Actions that the session's sagas dispatch after a session check has succeeded, and after a
 * sign-out.
 */
export type SessionResult =
  | { type: typeof actionTypes.START_SESSION_SUCCEEDED; payload: { response: SessionReply } }
  | { type: typeof actionTypes.LOGOUT_USER_SUCCEEDED };
