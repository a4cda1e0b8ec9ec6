import { RemoteConfigService } from '@platform/config/RemoteConfigService';

/** Handles push messages that the player doesn't see, and that start a task in the app. */
export function handleSilentPush(data?: { type?: unknown }): void {
  if (data?.type === 'remoteConfig') {
    // If this fails, the app fetches the values at its next start.
    RemoteConfigService.fetch().catch(() => {});
  }
}
