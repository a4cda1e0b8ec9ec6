import { createStateHolder } from '@device/tools/stateHolder';
import { cacheGetData, cacheStoreData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { useSyncExternalStore } from 'react';

/** Something about the player that is read while screens draw, and that the phone keeps for him. */
export interface StoredValue<Value> {
  /** What holds now. Set here, it is forgotten with this run of the app. */
  value: Value;
  load(): Promise<void>;
  /** Holds at once, and in later runs. */
  save(value: Value): Promise<void>;
  /** Holds from the next `load` on. */
  store(value: Value): Promise<void>;
  subscribe(listener: () => void): () => void;
}

/** Flags are stored as "true" and "false", but for a few keys in capitals. */
export const inCapitals = (flag: boolean): string => String(flag).toUpperCase();

export function storedValue(
  key: string,
  start: boolean,
  write?: (flag: boolean) => string,
): StoredValue<boolean>;
export function storedValue(key: string, start: number): StoredValue<number>;
export function storedValue(key: string, start: string): StoredValue<string>;
export function storedValue(
  key: string,
  start: unknown,
  write: (value: never) => string = String,
): StoredValue<unknown> {
  const holder = createStateHolder({ value: start });
  const get = () => holder.get().value;
  const set = (value: unknown) => holder.update({ value });
  const store = (value: unknown) => cacheStoreData(key, write(value as never));
  playerLifetime.onEnd(() => set(start));

  function read(text: string | null): unknown {
    switch (typeof start) {
      case 'boolean':
        // Only the very word for the other one takes the place of the default.
        return text === write(!start as never) ? !start : start;
      case 'number':
        return text ? Number(text) || 0 : get();
      default:
        return text ?? start;
    }
  }

  return {
    get value() {
      return get();
    },
    set value(value) {
      set(value);
    },
    load: async () => set(read(await cacheGetData(key))),
    save(value) {
      set(value);
      return store(value);
    },
    store,
    subscribe: holder.subscribe,
  };
}

/** What holds now, for a component, which is drawn anew with each change. */
export const useStored = <Value>(stored: StoredValue<Value>): Value =>
  useSyncExternalStore(stored.subscribe, () => stored.value);

/** Stored values under their names, to be read and set like the fields of any record. */
export function valuesOf<Values extends object>(
  stored: {
    [Name in keyof Values]: StoredValue<Values[Name]>;
  },
): Values {
  const values = {};
  for (const [name, part] of Object.entries<StoredValue<unknown>>(stored)) {
    Object.defineProperty(values, name, {
      enumerable: true,
      get: () => part.value,
      set: (value) => {
        part.value = value;
      },
    });
  }
  return values as Values;
}
