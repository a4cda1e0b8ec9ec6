import { GLOBAL_ACTIONS } from '@app/store/actions';
import { closeAlerts } from '@device/dialogs/alert';
import { clearAsyncStorage } from '@platform/core/cache';
import { sendAction } from '@platform/core/store';

/**
 * Leaves nothing of the user for the next one on this phone. After a session that ended by itself, that
 * one has signed in already: the cookies are his, and stay.
 */
export function onLogoutCleaning(): void {
  closeAlerts();
  void clearAsyncStorage();
  sendAction(GLOBAL_ACTIONS.CLEAR_APP);
}
