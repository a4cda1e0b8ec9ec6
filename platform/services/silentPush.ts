import { RemoteConfigService } from '@platform/config/RemoteConfigService';

/** Handles push messages that the player doesn't see, and that start a task in the app. */
export function handleSilentPush(data?: { type?: unknown }): void {
  if (data?.type === 'remoteConfig') {
    // If the fetch fails, the next start loads the remote configuration.
    RemoteConfigService.fetch().catch(() => {});
  }
}
