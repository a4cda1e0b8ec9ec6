import { runInNextTask } from '@device/tools/nextTask';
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

/** From this moment on a paid build takes HTTP 501 to 599 for the end of the service. */
const SHUT_DOWN_TIME = new Date('2024-10-13T00:00:00').getTime();

/**
 * Some codes mean the same in every reply, and the app reacts before the caller sees it.
 * `sessionId` is that in which the call was sent.
 */
export function reactToServerCode(body: Envelope | undefined, sessionId?: string): void {
  const error = body?.status?.errors?.[0];
  const { authStore } = getPlatformState();
  switch (Number(error?.code)) {
    case STATUS_CODE.UNAUTHORIZED:
      // Whoever has signed in since has a session of his own. Who plays is told by the first call after
      // his game.
      if (sessionId === authStore.sessionId && !KivoraPlatform.hasGameToLose()) {
        dispatchAction(logoutUser(true));
        if (!authStore.logoutInProgress) {
          // The last word: what the caller says of its failed call would hide the reason.
          runInNextTask(() => showToastMessage(errorMessage.sessionExpired));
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

/** For calls that have failed for good; an attempt that a retry mends means nothing. */
export function reactToFailure(status = 0): void {
  if (status > 500 && status < 600 && Date.now() > SHUT_DOWN_TIME) {
    showShutDownNotice();
  }
}
