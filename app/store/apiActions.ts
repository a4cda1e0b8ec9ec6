import type { ActionType, PayloadArgument } from '@platform/core/store';

/** Endings of the actions that follow one call to the server. */
const API_STATE = {
  inProgress: '_IN_PROGRESS',
  succeeded: '_SUCCEEDED',
  failed: '_FAILED',
} as const;
type Ending = (typeof API_STATE)[keyof typeof API_STATE];

/** The calls of which a reducer takes this end. */
type Call<End extends Ending, Type = ActionType> = Type extends `${infer Base}${End}`
  ? Base
  : never;
type Argument<Type extends string> = PayloadArgument<Extract<Type, ActionType>>;

/** The actions of one call to the server: as it starts, and for each way it can end. */
export function apiInProgress<Base extends Call<'_IN_PROGRESS'>>(base: Base) {
  return { type: `${base}${API_STATE.inProgress}` as const };
}

export function apiSucceeded<Base extends Call<'_SUCCEEDED'>>(
  base: Base,
  ...[payload]: Argument<`${Base}_SUCCEEDED`>
) {
  return { type: `${base}${API_STATE.succeeded}` as const, payload };
}

export function apiFailed<Base extends Call<'_FAILED'>>(
  base: Base,
  ...[payload]: Argument<`${Base}_FAILED`>
) {
  return { type: `${base}${API_STATE.failed}` as const, payload };
}
