type Reverse<T extends Record<string, number>> = { readonly [K in keyof T as T[K]]: K };

/** A constant table of numbers that also answers the name of a number: `STATUS[3]` is `'done'`. */
export function twoWay<const T extends Record<string, number>>(table: T): Readonly<T> & Reverse<T> {
  const both: Record<string | number, string | number> = { ...table };
  for (const [name, value] of Object.entries(table)) {
    both[value] = name;
  }
  return both as Readonly<T> & Reverse<T>;
}
