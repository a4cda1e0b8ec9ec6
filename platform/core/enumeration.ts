type Reverse<T extends Record<string, number>> = { readonly [K in keyof T as T[K]]: K };

/**
 * Adds the reverse lookup to a table of numbers: if `STATUS.done` is 3, `STATUS[3]` is `'done'`.
 */
export function twoWay<const T extends Record<string, number>>(table: T): Readonly<T> & Reverse<T> {
  const both: Record<string | number, string | number> = { ...table };
  for (const [name, value] of Object.entries(table)) {
    both[value] = name;
  }
  return both as Readonly<T> & Reverse<T>;
}
