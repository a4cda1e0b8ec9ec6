type Listener<Payload> = (payload: Payload) => void;
type Argument<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];

/**
 * Creates a channel for named events. An event reaches only the listeners of that moment; for values
 * that last, use `createStateHolder`. Logs a warning if one event has more listeners than expected,
 * because they are probably never removed.
 */
export function createEventChannel<Payloads extends object>(expectedListeners = 99) {
  type Name = keyof Payloads;
  const listeners = new Map<Name, readonly Listener<never>[]>();
  const of = (name: Name) => listeners.get(name) ?? [];

  function removeListener<N extends Name>(name: N, listener: Listener<Payloads[N]>): void {
    const position = of(name).lastIndexOf(listener);
    listeners.set(
      name,
      of(name).filter((_, index) => index !== position),
    );
  }

  return {
    removeListener,

    /** Adds a listener. Returns a function that removes it, which a React effect can return. */
    on<N extends Name>(name: N, listener: Listener<Payloads[N]>): () => void {
      listeners.set(name, [...of(name), listener]);
      if (of(name).length === expectedListeners + 1) {
        console.warn(`More than ${expectedListeners} listeners for "${String(name)}"`);
      }
      return () => removeListener(name, listener);
    },

    /** Calls the listeners before it returns, in the order in which they were added. */
    emit<N extends Name>(name: N, ...[payload]: Argument<Payloads[N]>): void {
      for (const listener of of(name) as readonly Listener<Payloads[N]>[]) {
        listener(payload as Payloads[N]);
      }
    },
  };
}
