import { remoteValues } from '@device/services/remoteValues';

/**
 * External service for remote configuration: strings by key. Its values replace those of
 * `ConfigQuorvan` only if it says so, see `isConfigQuorvanEnabled` in `remoteConfig.ts`.
 */
export const RemoteConfigService = {
  async initialize(
    minimumFetchIntervalMillis: number,
    defaults: Readonly<Record<string, string>>,
  ): Promise<void> {
    try {
      await remoteValues.setMinimumFetchInterval(minimumFetchIntervalMillis);
      await remoteValues.setDefaults(defaults);
      await remoteValues.fetchAndActivate();
    } catch {
      throw 'Could not initialize remote config';
    }
  },

  /** Fetches new values. They apply from the next start of the app. */
  fetch(): Promise<void> {
    return remoteValues.fetch(0);
  },

  /** Returns an empty string for an unknown key. */
  getRemoteValue(key: string): string {
    return remoteValues.getText(key);
  },
};
