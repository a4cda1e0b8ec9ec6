import { SESSION_STATUS } from '@platform/core/constants';
import { InternetStatus } from '@platform/core/sentinels';

export interface StartState {
  sessionLoading: boolean;
  /** A `SESSION_STATUS` value, 0 before the first outcome. */
  sessionStatus: number;
  isConnected: number;
  /** The user has answered the question for notifications. */
  permissionAnswered: boolean;
  isUserLoggedIn: boolean;
  mandatoryUpdate: boolean;
  /** A test build opens on a table that plays by itself and never asks for a sign-in. */
  isTestBuild: boolean;
}

export type MainSlot = 'loading' | 'unreachable' | 'empty' | 'login' | 'update' | 'home';

/** What fills the screen below dialogs and toasts. */
export function chooseMainSlot(state: StartState): MainSlot {
  if (state.sessionLoading) {
    return 'loading';
  }
  if (state.sessionStatus === SESSION_STATUS.externalError) {
    // Offline, the connectivity toast says what is wrong, and its end starts a new try.
    return state.isConnected === InternetStatus.CONNECTED ? 'unreachable' : 'empty';
  }
  if (!state.permissionAnswered) {
    return 'empty';
  }
  if (!state.isUserLoggedIn && !state.isTestBuild) {
    return 'login';
  }
  return state.mandatoryUpdate ? 'update' : 'home';
}
