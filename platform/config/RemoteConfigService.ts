import { remoteValues } from '@device/services/remoteValues';

/** The outside remote-configuration service: values as texts by key. */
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

  /** New values take effect at the next activation. */
  fetch(): Promise<void> {
    return remoteValues.fetch(0);
  },

  /** An empty text for a key that the service doesn't know. */
  getRemoteValue(key: string): string {
    return remoteValues.getText(key);
  },
};
