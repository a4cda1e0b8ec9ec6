import { logoutUser } from './actions/auth';
import { updateDialogState } from './actions/dialog';
import { ActionTypes } from './actions/splash';
import { PlatformModalType, STATUS_CODE } from './constants';
import { KivoraPlatform } from './registry';
import type { Envelope } from './reply';
import { dispatchAction, getPlatformState, sendAction } from './store';
import { errorMessage } from './texts/errorMessage';
import { isFreeApp } from './utils/build';
import { showToastMessage } from './utils/messages';

/** After this date, a paid build takes the HTTP statuses 501 to 599 as the end of the service. */
const SHUT_DOWN_TIME = new Date('2024-10-13T00:00:00').getTime();

const EXPIRY_TOAST_DELAY_MS = 300;
let expiryToast: ReturnType<typeof setTimeout> | undefined;

/**
 * Shows the reason for the sign-out once, although the server usually refuses several requests at the
 * same time. Shows it last, because the callers' own error messages would replace it.
 */
function showSessionExpired(): void {
  clearTimeout(expiryToast);
  expiryToast = setTimeout(showToastMessage, EXPIRY_TOAST_DELAY_MS, errorMessage.sessionExpired);
}

/**
 * Handles the error codes that have the same effect after every request, before the caller gets the
 * reply. `sessionId` is the session in which the request was sent.
 */
export function reactToServerCode(body: Envelope | undefined, sessionId?: string): void {
  const error = body?.status?.errors?.[0];
  const { authStore } = getPlatformState();
  switch (Number(error?.code)) {
    case STATUS_CODE.UNAUTHORIZED:
      // Ignores the code if another session has begun since. During a game the player stays signed
      // in, and the first request after the game gets the same code again.
      if (sessionId === authStore.sessionId && !KivoraPlatform.hasGameToLose()) {
        dispatchAction(logoutUser(true));
        if (!authStore.logoutInProgress) {
          showSessionExpired();
        }
      }
      break;
    case STATUS_CODE.PRECONDITION_FAILED:
      sendAction(ActionTypes.SERVER_APP_UPDATE, error?.data as { message?: string } | undefined);
      break;
    case STATUS_CODE.APP_SHUT_DOWN:
      showShutDownNotice();
      break;
  }
}

function showShutDownNotice(): void {
  if (!isFreeApp()) {
    dispatchAction(updateDialogState({ type: PlatformModalType.APP_SHUT_DOWN }));
  }
}

/** Call this only after the last retry of a request has failed. */
export function reactToFailure(status = 0): void {
  if (status > 500 && status < 600 && Date.now() > SHUT_DOWN_TIME) {
    showShutDownNotice();
  }
}
