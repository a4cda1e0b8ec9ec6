import { RemoteConfigService } from './RemoteConfigService';

/** For messages that carry work instead of words. */
export function handleSilentPush(data?: { type?: string }): void {
  if (data?.type === 'remoteConfig') {
    void RemoteConfigService.fetch().catch(() => {});
  }
}
