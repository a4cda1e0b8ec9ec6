/** Endings of the actions that follow one call to the server. */
export const API_STATE = {
  inProgress: '_IN_PROGRESS',
  succeeded: '_SUCCEEDED',
  failed: '_FAILED',
} as const;
type ApiState = (typeof API_STATE)[keyof typeof API_STATE];

export function apiActionType<Base extends string, State extends ApiState>(
  base: Base,
  state: State,
): `${Base}${State}` {
  return `${base}${state}`;
}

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
