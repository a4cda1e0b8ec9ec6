import { useSyncExternalStore } from 'react';

/** State outside the drawing: `get` answers what holds now, also to what ends late. */
export function createStateHolder<State extends object>(initial: State) {
  let state = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => state,
    /** Where nothing changes, the state stays the same object, and nobody hears of it. */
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

/** What holds now, drawn anew with each change; who picks a part, only when that is another one. */
export function useHeld<State extends object>(holder: StateHolder<State>): State;
export function useHeld<State extends object, Part>(
  holder: StateHolder<State>,
  pick: (state: State) => Part,
): Part;
export function useHeld<State extends object>(
  { get, subscribe }: StateHolder<State>,
  pick: (state: State) => unknown = (state) => state,
) {
  return useSyncExternalStore(subscribe, () => pick(get()));
}
