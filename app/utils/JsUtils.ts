export const JsUtils = {
  /** Splits a list into chunks of `size`. The mode "row" removes falsy elements from them. */
  zipArray<Element>(
    list: readonly Element[],
    size: number,
    mode: 'row' | 'column' = 'row',
  ): Element[][] {
    const count = Math.ceil(list.length / size);
    return JsUtils.getArray(count).map((index) => {
      const chunk = list.slice(index * size, (index + 1) * size);
      return mode === 'row' ? chunk.filter(Boolean) : chunk;
    });
  },

  getRandomElement<Element>(list: readonly Element[]): Element | undefined {
    return list[Math.floor(Math.random() * list.length)];
  },

  /** Joins lists. An argument that isn't a list is added as one element. */
  mergeArrays<Element>(...lists: readonly (Element | readonly Element[])[]): Element[] {
    return lists.flat() as Element[];
  },

  hashArrayById<Element>(list: readonly Element[], idOf: (element: Element) => string): string {
    return list.map(idOf).join('_');
  },

  pickKeys<Source extends object, Key extends keyof Source>(
    source: Source,
    keys: readonly Key[],
  ): Pick<Source, Key> {
    const picked = keys.filter((key) => key in source).map((key) => [key, source[key]]);
    return Object.fromEntries(picked);
  },

  removeKeys<Source extends object, Key extends keyof Source>(
    source: Source,
    keys: readonly Key[],
  ): Omit<Source, Key> {
    const left = Object.entries(source).filter(([key]) => !keys.includes(key as Key));
    return Object.fromEntries(left) as Omit<Source, Key>;
  },

  /** If several elements have the same id, the map contains the last one. */
  arrayToMapById<Element, Id>(list: readonly Element[], idOf: (element: Element) => Id) {
    return new Map(list.map((element) => [idOf(element), element]));
  },

  /** Returns the first element for each value of the field `key`. */
  groupArrayByUniqValue<Element>(
    list: readonly Element[] = [],
    key: keyof Element,
  ): Record<string, Element> {
    return Object.fromEntries(
      [...list].reverse().map((element) => [String(element[key]), element]),
    );
  },

  sleep: (ms = 1000) => new Promise<void>((resolve) => setTimeout(resolve, ms)),

  /** Returns the numbers from 0 to `length` - 1. */
  getArray(length: number): number[] {
    return Array.from({ length: Math.max(0, length) }, (_, index) => index);
  },

  /** Returns the number of digits of a positive whole number. */
  countDigit(number: number): number {
    return Math.floor(Math.log10(number) + 1);
  },

  /** Flattens nested objects for analytics: `{ a: { b: 1 } }` becomes `{ 'a.b': 1 }`. */
  flattenObject(source: object): Record<string, unknown> {
    const flat: Record<string, unknown> = {};
    for (const [key, value] of Object.entries(source)) {
      if (typeof value !== 'object' || value === null) {
        flat[key] = value;
        continue;
      }
      for (const [innerKey, inner] of Object.entries(JsUtils.flattenObject(value))) {
        flat[`${key}.${innerKey}`] = inner;
      }
    }
    return flat;
  },
};
