import type { Action, Store } from 'redux';
import { KivoraPlatform } from './registry';
import type { PlatformState } from './slices';

// Shared instances, so that a selector with a default answers the same value each time.
export const emptyArr: never[] = [];
export const emptyObj: Readonly<Record<string, never>> = {};

export function noop(..._values: unknown[]): void {}

/** A place for passing notes of the developer; it keeps nothing. */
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
 * What each action carries, by its type; `undefined` for nothing. Whoever handles the action declares
 * it: `declare module '@platform/core/store' { interface ActionPayloads { … } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners fill it
export interface ActionPayloads {}
export type ActionType = keyof ActionPayloads;

/** All of these actions; a reducer picks from them what concerns it. */
export type SentAction = {
  [Type in ActionType]: { type: Type; payload: ActionPayloads[Type] };
}[ActionType];

export type PayloadArgument<Type extends ActionType> = undefined extends ActionPayloads[Type]
  ? [payload?: ActionPayloads[Type]]
  : [payload: ActionPayloads[Type]];

/** Reducers answer the next state and do nothing else: what must go with it, the sender does. */
export function sendAction<Type extends ActionType>(
  type: Type,
  ...[payload]: PayloadArgument<Type>
): void {
  dispatchAction({ type, payload });
}

export function getPlatformState(): PlatformState {
  return store().getState();
}
