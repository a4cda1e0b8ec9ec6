import { GLOBAL_ACTIONS } from '@app/store/actions';
import { clearAsyncStorage } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { sendAction } from '@platform/core/store';

/**
 * Leaves nothing of the user for the next one on this phone, who may have signed in already: where a
 * session ended by itself, nobody knew before that somebody else comes.
 */
export function onLogoutCleaning(): void {
  playerLifetime.end();
  void clearAsyncStorage();
  sendAction(GLOBAL_ACTIONS.CLEAR_APP);
}
