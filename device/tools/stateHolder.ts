import { useSyncExternalStore } from 'react';

/**
 * Creates an object that holds state outside React components. `get` always returns the current state,
 * also in callbacks that run long after rendering. Components read it with `useStateHolder`.
 */
export function createStateHolder<State extends object>(initial: State) {
  let state = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => state,
    /**
     * Changes some fields and calls the listeners. Does nothing if all values are the same as before.
     */
    update(change: Partial<State>): void {
      const names = Object.keys(change) as (keyof State)[];
      if (names.every((name) => change[name] === state[name])) {
        return;
      }
      state = { ...state, ...change };
      for (const listener of listeners) {
        listener();
      }
    },
    subscribe(listener: () => void): () => void {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

export type StateHolder<State extends object> = ReturnType<typeof createStateHolder<State>>;

/**
 * Returns the current state and renders the component again after each change. With `pick` it returns a
 * part of the state, and renders again only if that part has changed.
 */
export function useStateHolder<State extends object>(holder: StateHolder<State>): State;
export function useStateHolder<State extends object, Part>(
  holder: StateHolder<State>,
  pick: (state: State) => Part,
): Part;
export function useStateHolder<State extends object>(
  { get, subscribe }: StateHolder<State>,
  pick: (state: State) => unknown = (state) => state,
) {
  return useSyncExternalStore(subscribe, () => pick(get()));
}
