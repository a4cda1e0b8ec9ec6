import { GLOBAL_ACTIONS } from '@app/store/actions';
import { closeAlerts } from '@device/dialogs/alert';
import { clearAsyncStorage } from '@platform/core/cache';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { sendAction } from '@platform/core/store';

/**
 * Removes the player's data from the app. Runs at the sign-out, or when another player signs in
 * after the session has expired. Doesn't delete cookies, because in the second case they already
 * belong to the new session.
 */
export function onLogoutCleaning(): void {
  closeAlerts();
  void clearCacheUnlessSignedIn();
  sendAction(GLOBAL_ACTIONS.CLEAR_APP);
}

/**
 * Clears the cache, unless a user id is stored again: then another player has signed in in a second
 * browser window, and the cache belongs to that player.
 */
async function clearCacheUnlessSignedIn(): Promise<void> {
  if (!(await AsyncStorageProvider.getUserId())) {
    await clearAsyncStorage();
  }
}
