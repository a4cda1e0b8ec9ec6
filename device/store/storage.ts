import AsyncStorage from '@react-native-async-storage/async-storage';
import { isIos } from '../phone/platform';

type TextPair = [key: string, text: string];

/** Texts by key, kept over restarts. Calls take effect in their order. */
export interface TextStore {
  get(key: string): Promise<string | null>;
  /** Pairs in the order asked, with null for an absent key. */
  getMany(keys: readonly string[]): Promise<[key: string, text: string | null][]>;
  set(key: string, text: string): Promise<void>;
  setMany(pairs: readonly TextPair[]): Promise<void>;
  remove(keys: readonly string[]): Promise<void>;
  keys(): Promise<string[]>;
  clear(): Promise<void>;
}

function openStore(prefix: string): TextStore {
  // Emptying takes two steps, and a text set meanwhile must stay.
  let last: Promise<unknown> = Promise.resolve();
  function inOrder<Result>(work: () => Promise<Result>): Promise<Result> {
    const result = last.then(work);
    last = result.catch(() => {});
    return result;
  }
  const inside = (key: string) => prefix + key;
  const ownKeys = async () =>
    (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith(prefix));

  return {
    get: (key) => inOrder(() => AsyncStorage.getItem(inside(key))),
    getMany: (keys) =>
      inOrder(async () => {
        const found = new Map(await AsyncStorage.multiGet(keys.map(inside)));
        return keys.map((key) => [key, found.get(inside(key)) ?? null]);
      }),
    set: (key, text) => inOrder(() => AsyncStorage.setItem(inside(key), text)),
    setMany: (pairs) =>
      inOrder(() => AsyncStorage.multiSet(pairs.map(([key, text]) => [inside(key), text]))),
    remove: (keys) => inOrder(() => AsyncStorage.multiRemove(keys.map(inside))),
    keys: () => inOrder(async () => (await ownKeys()).map((key) => key.slice(prefix.length))),
    clear: () => inOrder(async () => AsyncStorage.multiRemove(await ownKeys())),
  };
}

/** For texts that the app can do without: a store that fails reads as empty. */
export async function attempt<Result>(work: () => Promise<Result>): Promise<Result | null> {
  try {
    return await work();
  } catch {
    return null;
  }
}

/** Emptied at logout. */
export const keyValueStore = openStore('value:');

/** What outlives a logout. iOS knows only the one store. */
export const preferenceStore = isIos() ? keyValueStore : openStore('preference:');
