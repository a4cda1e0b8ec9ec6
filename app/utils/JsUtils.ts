export const JsUtils = {
  /** Lists of `size` neighbours. In rows, empty elements leave their place out. */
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

  /** An argument that is no list is added as one element. */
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

  /** Of elements with the same id the last one stays. */
  arrayToMapById<Element, Id>(list: readonly Element[], idOf: (element: Element) => Id) {
    return new Map(list.map((element) => [idOf(element), element]));
  },

  /** The first element of each value that `key` takes. */
  groupArrayByUniqValue<Element>(
    list: readonly Element[] = [],
    key: keyof Element,
  ): Record<string, Element> {
    return Object.fromEntries(
      [...list].reverse().map((element) => [String(element[key]), element]),
    );
  },

  sleep: (ms = 1000) => new Promise<void>((resolve) => setTimeout(resolve, ms)),

  /** 0, 1, … up to `length` - 1. */
  getArray(length: number): number[] {
    return Array.from({ length: Math.max(0, length) }, (_, index) => index);
  },

  /** Decimal digits of a whole number from 1 up. */
  countDigit(number: number): number {
    return Math.floor(Math.log10(number) + 1);
  },

  /** For analytics, which takes no nested records: `{ a: { b: 1 } }` becomes `{ 'a.b': 1 }`. */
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
