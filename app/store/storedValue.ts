import { createStateHolder } from '@device/tools/stateHolder';
import { cacheGetData, cacheStoreData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { useSyncExternalStore } from 'react';

/**
 * A setting of the player in the phone's storage, with a copy in memory that can be read at once.
 */
export interface StoredValue<Value> {
  /** The copy in memory. Setting it doesn't change the storage. */
  value: Value;
  /** Copies the stored value to `value`. */
  load(): Promise<void>;
  /** Changes `value` and the storage. */
  save(value: Value): Promise<void>;
  /** Changes only the storage, so `value` follows with the next `load`. */
  store(value: Value): Promise<void>;
  subscribe(listener: () => void): () => void;
}

/**
 * Returns "TRUE" or "FALSE". A few keys store their flags like this, all others in small letters.
 */
export const inCapitals = (flag: boolean): string => String(flag).toUpperCase();

export function storedValue(
  key: string,
  defaultValue: boolean,
  write?: (flag: boolean) => string,
): StoredValue<boolean>;
export function storedValue(key: string, defaultValue: number): StoredValue<number>;
export function storedValue(key: string, defaultValue: string): StoredValue<string>;
export function storedValue(
  key: string,
  defaultValue: unknown,
  write: (value: never) => string = String,
): StoredValue<unknown> {
  const holder = createStateHolder({ value: defaultValue });
  const get = () => holder.get().value;
  const set = (value: unknown) => holder.update({ value });
  const store = (value: unknown) => cacheStoreData(key, write(value as never));
  playerLifetime.onEnd(() => set(defaultValue));

  function read(text: string | null): unknown {
    switch (typeof defaultValue) {
      case 'boolean':
        // Any text except that of the opposite value stands for the default.
        return text === write(!defaultValue as never) ? !defaultValue : defaultValue;
      case 'number':
        return text ? Number(text) || 0 : get();
      default:
        return text ?? defaultValue;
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

/** Returns the current value, and renders the component again when it changes. */
export const useStored = <Value>(stored: StoredValue<Value>): Value =>
  useSyncExternalStore(stored.subscribe, () => stored.value);

/** Returns an object whose fields read and set the copies in memory of these stored values. */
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
