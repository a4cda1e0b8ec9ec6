import { fakeServices } from './fakeServices';

let defaults: Readonly<Record<string, string>> = {};

/**
 * Strings by key from an external service for remote configuration. The service is still missing:
 * on phones every key keeps its default, and in a browser `fakeDevice` can set other values.
 */
export const remoteValues = {
  async setMinimumFetchInterval(_ms: number): Promise<void> {},
  async setDefaults(values: Readonly<Record<string, string>>): Promise<void> {
    defaults = values;
  },
  async fetchAndActivate(): Promise<void> {},
  async fetch(_maxAge: number): Promise<void> {},
  /** Returns an empty string for an unknown key. */
  getText(key: string): string {
    return fakeServices?.remoteValues[key] ?? defaults[key] ?? '';
  },
};
