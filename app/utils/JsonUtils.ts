/**
 * Change of a JSON document: sets the value at the end of a path of keys, or deletes it if there is
 * no `value`.
 */
export interface Change {
  path: readonly (string | number)[];
  value?: unknown;
}

function isBranch(value: unknown): value is Record<string | number, unknown> {
  return typeof value === 'object' && value !== null;
}

function apply(document: unknown, { path, ...change }: Change): void {
  const last = path.at(-1) ?? '';
  let branch = document;
  for (const key of path.slice(0, -1)) {
    branch = isBranch(branch) && Object.hasOwn(branch, key) ? branch[key] : undefined;
  }
  if (!isBranch(branch) || last === '__proto__') {
    throw new Error(`The document has no path ${path.join('/')}`);
  }
  if ('value' in change) {
    branch[last] = change.value;
  } else {
    delete branch[last];
  }
}

export const JsonUtils = {
  /** Returns a changed copy. The document itself stays the same. */
  applyDiff<Document>(base: Document, changes: readonly Change[]): Document {
    const copy = JSON.parse(JSON.stringify(base));
    for (const change of changes) {
      apply(copy, change);
    }
    return copy;
  },

  /** Estimates how many bytes a value takes in memory. */
  roughSizeOfObject(value: unknown): number {
    const seen = new Set<unknown>();
    const waiting = [value];
    let bytes = 0;
    while (waiting.length > 0) {
      const next = waiting.pop();
      if (typeof next === 'boolean') {
        bytes += 4;
      } else if (typeof next === 'string') {
        bytes += 2 * next.length;
      } else if (typeof next === 'number') {
        bytes += 8;
      } else if (isBranch(next) && !seen.has(next)) {
        seen.add(next);
        waiting.push(...Object.values(next));
      }
    }
    return bytes;
  },
};
