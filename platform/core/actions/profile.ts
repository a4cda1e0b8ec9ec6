/*
 * Defines the actions for the player's profile, balance, linked email and identity check. A screen
 * dispatches a request, which may carry a callback for the direct result, and the sagas then
 * dispatch a `ProfileResult` with the server's reply for the store. The callback and the store are
 * thus two separate ways to learn the outcome. Fields lie directly on the actions, mostly without
 * a `payload`.
 */
import type {
  BalanceRecord,
  CashProfileRecord,
  MenuProfileRecord,
  ProfileChanges,
  ProfileRecord,
  ProfileUpdateRecord,
} from '../records';
import type { CallResult, Envelope } from '../reply';

/**
 * `SET_USER_DATA` equals the constant of the same name in `auth.ts`, so a profile reducer can
 * react to the sign-in without importing that file.
 */
export const ActionTypes = {
  SET_USER_DATA: 'SET_USER_DATA',
  FETCH_CASH_PROFILE_DATA: 'KIVORA_FETCH_CASH_PROFILE_DATA',
  FETCH_CASH_PROFILE_DATA_SUCCESS: 'KIVORA_FETCH_CASH_PROFILE_DATA_SUCCESS',
  FETCH_PROFILE_DATA: 'KIVORA_FETCH_PROFILE_DATA',
  FETCH_PROFILE_DATA_SUCCESS: 'KIVORA_FETCH_PROFILE_DATA_SUCCESS',
  FETCH_CURRENT_BALANCE: 'KIVORA_FETCH_CURRENT_BALANCE',
  FETCH_CURRENT_BALANCE_SUCCESS: 'KIVORA_FETCH_CURRENT_BALANCE_SUCCESS',
  UPDATE_PROFILE_DATA: 'KIVORA_UPDATE_PROFILE_DATA',
  UPDATE_PROFILE_DATA_SUCCESS: 'KIVORA_UPDATE_PROFILE_DATA_SUCCESS',
  UPDATE_PROFILE_DATA_FAILURE: 'KIVORA_UPDATE_PROFILE_DATA_FAILURE',
  ADD_GOOGLE_MAIL: 'KIVORA_ADD_GOOGLE_MAIL',
  ADD_GOOGLE_MAIL_SUCCESS: 'KIVORA_ADD_GOOGLE_MAIL_SUCCESS',
  ADD_GOOGLE_MAIL_FAILURE: 'KIVORA_ADD_GOOGLE_MAIL_FAILURE',
  RESET_STATUS_STATES: 'KIVORA_RESET_PROFILE_STATUS_STATES',
  FETCH_HAMBURGER_PROFILE_DATA: 'KIVORA_FETCH_HAMBURGER_PROFILE_DATA',
  FETCH_HAMBURGER_PROFILE_DATA_SUCCESS: 'KIVORA_FETCH_HAMBURGER_PROFILE_DATA_SUCCESS',
  SET_KYC_STATUS: 'KIVORA_SET_KYC_STATUS',
  SET_KYC_CHANGE_STATUS: 'KIVORA_SET_KYC_CHANGE_STATUS',
  KYC_EXPERIMENT_DATA: 'KYC_EXPERIMENT_DATA',
} as const;

/** Receives the result of the request, as `get` and `post` return it. */
export type ResultCallback = (result: CallResult) => void;

export function fetchCashProfileDataAction(callback?: ResultCallback) {
  return { type: ActionTypes.FETCH_CASH_PROFILE_DATA, callback };
}

export function fetchProfileDataAction(callback?: ResultCallback) {
  return { type: ActionTypes.FETCH_PROFILE_DATA, callback };
}

export function fetchCurrentBalanceAction(callback?: ResultCallback) {
  return { type: ActionTypes.FETCH_CURRENT_BALANCE, callback };
}

export function updateProfileDataAction(requestData: ProfileChanges, callback?: ResultCallback) {
  return { type: ActionTypes.UPDATE_PROFILE_DATA, requestData, callback };
}

/**
 * Unlike `updateProfileDataAction`, which uses `requestData`, this action puts its input under
 * `payload`.
 */
export function addGoogleMail(payload: { googleAuthToken: string }, callback?: ResultCallback) {
  return { type: ActionTypes.ADD_GOOGLE_MAIL, payload, callback };
}

export function resetStatusStatesAction() {
  return { type: ActionTypes.RESET_STATUS_STATES };
}

export function fetchHamburgerProfileDataAction() {
  return { type: ActionTypes.FETCH_HAMBURGER_PROFILE_DATA };
}

/**
 * Sends a number under `status`, while `setKycChangeStatus` sends a boolean under the same field
 * name. The type of the action tells which one it is.
 */
export function setKycStatus(status: number) {
  return { type: ActionTypes.SET_KYC_STATUS, status };
}

export function setKycChangeStatus(status: boolean) {
  return { type: ActionTypes.SET_KYC_CHANGE_STATUS, status };
}

/** The player's group in an experiment about the identity check. */
export interface KycExperiment {
  expName: string;
  isUserPresent: boolean;
  targetGroupName: string;
}

/**
 * `name` is a field next to `data` and is separate from `data.expName`; nothing here checks that
 * the two agree.
 */
export function setKycExpData(name: string, data: KycExperiment) {
  return { type: ActionTypes.KYC_EXPERIMENT_DATA, name, data };
}

/** Actions that the sagas dispatch with the server's replies. */
export type ProfileResult =
  | { type: typeof ActionTypes.FETCH_CASH_PROFILE_DATA_SUCCESS; response: CashProfileRecord }
  | { type: typeof ActionTypes.FETCH_PROFILE_DATA_SUCCESS; response: ProfileRecord }
  | { type: typeof ActionTypes.FETCH_CURRENT_BALANCE_SUCCESS; balance: BalanceRecord }
  | { type: typeof ActionTypes.FETCH_HAMBURGER_PROFILE_DATA_SUCCESS; response: MenuProfileRecord }
  | {
      /**
       * Carries the reply with its envelope, where the fetch results above carry the record
       * itself. A reducer has to go one level deeper to reach the changed profile.
       */
      type: typeof ActionTypes.UPDATE_PROFILE_DATA_SUCCESS;
      response: Envelope<ProfileUpdateRecord>;
    }
  | { type: typeof ActionTypes.ADD_GOOGLE_MAIL_SUCCESS; response: Envelope<{ email?: string }> }
  | { type: typeof ActionTypes.ADD_GOOGLE_MAIL_FAILURE };
