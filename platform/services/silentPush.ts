import { RemoteConfigService } from '@platform/config/RemoteConfigService';

/** For messages that carry work instead of words. */
export function handleSilentPush(data?: { type?: string }): void {
  if (data?.type === 'remoteConfig') {
    void RemoteConfigService.fetch().catch(() => {});
  }
}
