import { API_STATE, apiActionType } from './actions';

/** The actions of one call to the server: as it starts, and for each way it can end. */
export function apiInProgress<Base extends string>(base: Base) {
  return { type: apiActionType(base, API_STATE.inProgress) };
}

export function apiSucceeded<Base extends string, Payload>(base: Base, payload?: Payload) {
  return { type: apiActionType(base, API_STATE.succeeded), payload };
}

export function apiFailed<Base extends string, Payload>(base: Base, payload?: Payload) {
  return { type: apiActionType(base, API_STATE.failed), payload };
}
