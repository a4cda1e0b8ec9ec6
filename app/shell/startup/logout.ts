import { GLOBAL_ACTIONS } from '@app/store/actions';
import { closeAlerts } from '@device/dialogs/alert';
import { clearAsyncStorage } from '@platform/core/cache';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { sendAction } from '@platform/core/store';

/**
 * Leaves nothing of the user for the next one on this phone. After a session that ended by itself, that
 * one has signed in already: the cookies are his, and stay.
 */
export function onLogoutCleaning(): void {
  closeAlerts();
  void clearOwnCache();
  sendAction(GLOBAL_ACTIONS.CLEAR_APP);
}

/** Where somebody is known as signed in by now, it was in another window of the browser: the cache is his. */
async function clearOwnCache(): Promise<void> {
  if (!(await AsyncStorageProvider.getUserId())) {
    await clearAsyncStorage();
  }
}
