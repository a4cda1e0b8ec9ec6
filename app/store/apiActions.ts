import type { ActionType, PayloadArgument } from '@platform/core/store';

/** Endings of the action types of an API call, as in `FETCH_GAME_DETAIL_FAILED`. */
const API_STATE = {
  inProgress: '_IN_PROGRESS',
  succeeded: '_SUCCEEDED',
  failed: '_FAILED',
} as const;
type Ending = (typeof API_STATE)[keyof typeof API_STATE];

/** Names of the API calls that have an action with this ending. */
type Call<End extends Ending, Type = ActionType> = Type extends `${infer Base}${End}`
  ? Base
  : never;
type Argument<Type extends string> = PayloadArgument<Extract<Type, ActionType>>;

/** Action for the start of an API call. `apiSucceeded` and `apiFailed` report its end. */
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
