import { RemoteConfigService } from '@platform/config/RemoteConfigService';

/** For messages that carry work in the place of words. */
export function handleSilentPush(data?: { type?: unknown }): void {
  if (data?.type === 'remoteConfig') {
    // What fails now comes with the next start.
    RemoteConfigService.fetch().catch(() => {});
  }
}
