import { fakeServices } from './fakeServices';

let defaults: Readonly<Record<string, string>> = {};

/** External service for remote configuration: strings by key. */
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
