export interface Register<Value> {
  add(key: string, value: Value): void;
  get(key: string): Value | undefined;
  keys(): string[];
}

/**
 * A table that several areas fill without knowing each other: dialogs by kind, screens by route.
 * Adding the same key again replaces its value, as a reloaded module does in development.
 */
export function createRegister<Value>(): Register<Value> {
  const entries = new Map<string, Value>();
  return {
    add: (key, value) => void entries.set(key, value),
    get: (key) => entries.get(key),
    keys: () => [...entries.keys()],
  };
}
