import { GLOBAL_ACTIONS } from '@app/store/actions';
import { clearCookies } from '@device/network/cookies';
import { clearAsyncStorage } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { sendAction } from '@platform/core/store';

/** Leaves nothing of the user for the next one on this phone. */
export function onLogoutCleaning(): void {
  playerLifetime.end();
  void clearAsyncStorage();
  clearCookies();
  sendAction(GLOBAL_ACTIONS.CLEAR_APP);
}
