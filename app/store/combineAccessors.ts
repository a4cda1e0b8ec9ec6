type AllOf<Parts> = Parts extends [infer First, ...infer Others] ? First & AllOf<Others> : unknown;

/** One object with the fields of all these records, each of which goes on keeping its own. */
export function combineAccessors<Parts extends object[]>(...parts: Parts): AllOf<Parts> {
  const front = {};
  for (const part of parts) {
    for (const name of Object.keys(part)) {
      Object.defineProperty(front, name, {
        enumerable: true,
        get: () => Reflect.get(part, name),
        set: (value) => Reflect.set(part, name, value),
      });
    }
  }
  return front as AllOf<Parts>;
}
