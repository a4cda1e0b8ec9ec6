/** State of a screen outside its drawing: `get` answers what holds now, also to what ends late. */
export function createStateHolder<State extends object>(initial: State) {
  let state = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => state,
    update(change: Partial<State>): void {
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
