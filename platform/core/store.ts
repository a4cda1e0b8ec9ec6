import type { Action, Store } from 'redux';
import { KivoraPlatform } from './registry';
import type { PlatformState } from './slices';

// Defaults for selectors. Shared, because React would render again if a selector returned a new
// object.
export const emptyArr: never[] = [];
export const emptyObj: Readonly<Record<string, never>> = {};

export function noop(..._values: unknown[]): void {}

/** Does nothing. Kept for code that logs debug messages. */
export const Logger = { write: noop };

function store(): Store {
  const instance = KivoraPlatform.getStoreInstance();
  if (!instance) {
    throw new Error('The store is used before it is registered');
  }
  return instance;
}

export function dispatchAction<Sent extends Action>(action: Sent): Sent {
  return store().dispatch(action);
}

/**
 * Payload of each action, by its type, or undefined if it has none. The file that handles an action
 * adds the entry: `declare module '@platform/core/store' { interface ActionPayloads { … } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners fill it
export interface ActionPayloads {}
export type ActionType = keyof ActionPayloads;

/** Union of all these actions, for the reducers. */
export type SentAction = {
  [Type in ActionType]: { type: Type; payload: ActionPayloads[Type] };
}[ActionType];

export type PayloadArgument<Type extends ActionType> = undefined extends ActionPayloads[Type]
  ? [payload?: ActionPayloads[Type]]
  : [payload: ActionPayloads[Type]];

/**
 * Dispatches an action. Reducers have no side effects, so the caller has to do everything else that
 * belongs to the change, such as saving it.
 */
export function sendAction<Type extends ActionType>(
  type: Type,
  ...[payload]: PayloadArgument<Type>
): void {
  dispatchAction({ type, payload });
}

export function getPlatformState(): PlatformState {
  return store().getState();
}
