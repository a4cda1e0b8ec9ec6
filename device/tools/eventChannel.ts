type Listener<Payload> = (payload: Payload) => void;
type Argument<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];

/**
 * Events by name, for whoever listens at that moment; what holds on is a state holder's. More
 * listeners than expected under one name are most likely never removed.
 */
export function createEventChannel<Payloads extends object>(expectedListeners = 99) {
  type Name = keyof Payloads;
  const listeners = new Map<Name, readonly Listener<never>[]>();
  const of = (name: Name) => listeners.get(name) ?? [];

  function removeListener<N extends Name>(name: N, listener: Listener<Payloads[N]>): void {
    const place = of(name).lastIndexOf(listener);
    listeners.set(
      name,
      of(name).filter((_, index) => index !== place),
    );
  }

  return {
    removeListener,

    /** Answers a function that removes the listener again, as an effect wants it. */
    on<N extends Name>(name: N, listener: Listener<Payloads[N]>): () => void {
      listeners.set(name, [...of(name), listener]);
      if (of(name).length === expectedListeners + 1) {
        console.warn(`More than ${expectedListeners} listeners for "${String(name)}"`);
      }
      return () => removeListener(name, listener);
    },

    /** Calls the listeners at once, in the order in which they were added. */
    emit<N extends Name>(name: N, ...[payload]: Argument<Payloads[N]>): void {
      for (const listener of of(name) as readonly Listener<Payloads[N]>[]) {
        listener(payload as Payloads[N]);
      }
    },
  };
}
