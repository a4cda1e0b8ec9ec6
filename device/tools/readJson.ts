/**
 * For `JSON.parse`: a null, which servers send where they have nothing, counts as absent, in lists
 * too. The defaults of whoever reads the record catch nothing else.
 */
export function withoutNull(_key: string, value: unknown): unknown {
  // What was taken out of a list has left a hole, which `filter` passes over.
  return Array.isArray(value) ? value.filter(() => true) : (value ?? undefined);
}

/** Reads what came from a server, or was kept of it. */
export function readJson<Value>(text: string): Value | undefined {
  return JSON.parse(text, withoutNull);
}
