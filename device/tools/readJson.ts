/**
 * Reviver for `JSON.parse` that removes null values, also from lists. Servers send null for missing
 * values, but default values in JavaScript replace only undefined.
 */
export function withoutNull(_key: string, value: unknown): unknown {
  // `JSON.parse` leaves holes where null was removed from a list; `filter` skips them.
  return Array.isArray(value) ? value.filter(() => true) : (value ?? undefined);
}

/** Parses JSON from a server, or a saved copy of it, without its null values. */
export function readJson<Value>(text: string): Value | undefined {
  return JSON.parse(text, withoutNull);
}
