type Listener<Payload> = (payload: Payload) => void;

/** Events by a free name, delivered at once and in the order of subscription. */
export class Channel<Payload> {
  private readonly listeners = new Map<string, Listener<Payload>[]>();

  /** More listeners than expected under one name are most likely never removed. */
  constructor(private readonly expectedListeners = 99) {}

  on(name: string, listener: Listener<Payload>): void {
    const known = this.listeners.get(name) ?? [];
    this.listeners.set(name, [...known, listener]);
    if (known.length === this.expectedListeners) {
      console.warn(`More than ${this.expectedListeners} listeners for "${name}"`);
    }
  }

  off(name: string, listener: Listener<Payload>): void {
    const known = this.listeners.get(name) ?? [];
    const place = known.lastIndexOf(listener);
    this.listeners.set(
      name,
      known.filter((_, index) => index !== place),
    );
  }

  emit(name: string, payload: Payload): void {
    for (const listener of this.listeners.get(name) ?? []) {
      listener(payload);
    }
  }
}
