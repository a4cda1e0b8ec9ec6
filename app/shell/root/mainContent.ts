import { SESSION_STATUS } from '@platform/core/constants';
import { InternetStatus } from '@platform/core/sentinels';

export interface StartState {
  sessionLoading: boolean;
  /** `SESSION_STATUS` value of the last session check, or 0 before the first result. */
  sessionStatus: number;
  isConnected: number;
  /** True once the player has decided whether to allow notifications, or didn't have to. */
  permissionAnswered: boolean;
  isUserLoggedIn: boolean;
  mandatoryUpdate: boolean;
  /** A test build opens a sample game, without a sign-in. */
  isTestBuild: boolean;
}

export type MainContent = 'loading' | 'unreachable' | 'empty' | 'login' | 'update' | 'home';

/** Returns what to show on the screen, below dialogs and toasts. */
export function chooseMainContent(state: StartState): MainContent {
  if (state.sessionLoading) {
    return 'loading';
  }
  if (state.sessionStatus === SESSION_STATUS.externalError) {
    // Offline, a toast already explains the problem, and the app retries when the connection
    // returns.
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
