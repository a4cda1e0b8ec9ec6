import { fakeServices } from './fakeServices';

let defaults: Readonly<Record<string, string>> = {};

/** The outside remote-configuration service: texts by key. */
export const remoteValues = {
  async setMinimumFetchInterval(_ms: number): Promise<void> {},
  async setDefaults(values: Readonly<Record<string, string>>): Promise<void> {
    defaults = values;
  },
  async fetchAndActivate(): Promise<void> {},
  async fetch(_maxAge: number): Promise<void> {},
  /** Empty for an unknown key. */
  getText(key: string): string {
    return fakeServices?.remoteValues[key] ?? defaults[key] ?? '';
  },
};
