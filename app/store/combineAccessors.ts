type AllOf<Parts> = Parts extends [infer First, ...infer Others] ? First & AllOf<Others> : unknown;

/**
 * Returns an object with the fields of all `parts`. Reading or changing a field reads or changes it
 * in its part.
 */
export function combineAccessors<Parts extends object[]>(...parts: Parts): AllOf<Parts> {
  const combined = {};
  for (const part of parts) {
    for (const name of Object.keys(part)) {
      Object.defineProperty(combined, name, {
        enumerable: true,
        get: () => Reflect.get(part, name),
        set: (value) => Reflect.set(part, name, value),
      });
    }
  }
  return combined as AllOf<Parts>;
}
