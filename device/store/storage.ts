import AsyncStorage from '@react-native-async-storage/async-storage';

type TextPair = [key: string, text: string];

/** Saved strings by key, which survive a restart of the app. Calls take effect in their order. */
export interface TextStore {
  get(key: string): Promise<string | null>;
  /** Returns the pairs in the order of `keys`, with null for a missing key. */
  getMany(keys: readonly string[]): Promise<[key: string, text: string | null][]>;
  set(key: string, text: string): Promise<void>;
  setMany(pairs: readonly TextPair[]): Promise<void>;
  remove(keys: readonly string[]): Promise<void>;
  keys(): Promise<string[]>;
  clear(): Promise<void>;
}

function openStore(prefix: string): TextStore {
  // Runs one call after the other. Otherwise `clear`, which first lists the keys and then removes them,
  // could remove a value that is set after it.
  let lastCall: Promise<unknown> = Promise.resolve();
  function enqueue<Result>(work: () => Promise<Result>): Promise<Result> {
    const result = lastCall.then(work);
    lastCall = result.catch(() => {});
    return result;
  }
  const withPrefix = (key: string) => prefix + key;
  const ownKeys = async () =>
    (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith(prefix));

  return {
    get: (key) => enqueue(() => AsyncStorage.getItem(withPrefix(key))),
    getMany: (keys) =>
      enqueue(async () => {
        const found = new Map(await AsyncStorage.multiGet(keys.map(withPrefix)));
        return keys.map((key) => [key, found.get(withPrefix(key)) ?? null]);
      }),
    set: (key, text) => enqueue(() => AsyncStorage.setItem(withPrefix(key), text)),
    setMany: (pairs) =>
      enqueue(() => AsyncStorage.multiSet(pairs.map(([key, text]) => [withPrefix(key), text]))),
    remove: (keys) => enqueue(() => AsyncStorage.multiRemove(keys.map(withPrefix))),
    keys: () => enqueue(async () => (await ownKeys()).map((key) => key.slice(prefix.length))),
    clear: () => enqueue(async () => AsyncStorage.multiRemove(await ownKeys())),
  };
}

/** Returns null instead of failing, for saved values that the app can do without. */
export async function nullOnFailure<Result>(work: () => Promise<Result>): Promise<Result | null> {
  try {
    return await work();
  } catch {
    return null;
  }
}

/** Values that are deleted at sign-out. */
export const keyValueStore = openStore('value:');

/** Values that are kept at sign-out. */
export const preferenceStore = openStore('preference:');
