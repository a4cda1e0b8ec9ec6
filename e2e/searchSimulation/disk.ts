import { chance } from './chance';
import { now } from './time';

/** Values that the phone still has after a restart of the app. */
export const stored = new Map<string, string>();

let freeAt = 0;

export function emptyDisk(): void {
  stored.clear();
  freeAt = 0;
}

/**
 * Runs one access after the other, each of which takes 1 to 20 ms. Those that are not finished when
 * the app is closed have no effect.
 */
function inTurn<Result>(work: () => Result): Promise<Result> {
  freeAt = Math.max(freeAt, now()) + 1 + chance(20);
  return new Promise((done) => setTimeout(() => done(work()), freeAt - now()));
}

const get = (key: string) => stored.get(key) ?? null;
const store = {
  get: (key: string) => inTurn(() => get(key)),
  getMany: (keys: string[]) => inTurn(() => keys.map((key) => [key, get(key)])),
  set: (key: string, text: string) => inTurn(() => void stored.set(key, text)),
  remove: (keys: string[]) => inTurn(() => void keys.map((key) => stored.delete(key))),
  clear: () => inTurn(() => stored.clear()),
};

export const keyValueStore = store;
export const preferenceStore = store;
export const nullOnFailure = <Result>(work: () => Promise<Result>) => work();
