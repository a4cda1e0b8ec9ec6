/*
 * Runs the session check and hands its status to rendering, analytics and the caller.
 * `callSession` starts a check, and the callback of `startSession` does the rest. The hook itself
 * only repeats a failed check, so the caller has to start the first one.
 */
import { trackInBothServices } from '@app/config/analytics';
import { appType } from '@app/config/constants';
import { endLobbyConnection } from '@app/store/lobbyConnection';
import { startSession } from '@platform/core/actions/auth';
import { SESSION_STATUS, type SessionStatus } from '@platform/core/constants';
import { InternetStatus } from '@platform/core/sentinels';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { StartReport } from './startReport';

/**
 * Asks the server whether the player is signed in. The splash screen stays until the first result.
 */
export function useSession(
  report: StartReport,
  isConnected: InternetStatus,
  onOutcome: () => void,
) {
  const [sessionStatus, setSessionStatus] = useState(0);
  const [sessionLoading, setSessionLoading] = useState(false);
  // A ref gives the latest status without being a dependency. As a dependency, a check that fails
  // while `isConnected` is still `RESTORED` would at once start another.
  const lastStatus = useRef(0);

  const callSession = useCallback(() => {
    // Read before the call, so that the event reports the earlier status: 0 for the first check,
    // `externalError` for a retry.
    const statusBefore = lastStatus.current;
    setSessionLoading(true);
    dispatchAction(
      startSession((status) => {
        report.mark('start_session_callback');
        lastStatus.current = status;
        setSessionStatus(status);
        setSessionLoading(false);
        trackAppOpen(status, statusBefore);
        if (status !== SESSION_STATUS.success) {
          onOutcome();
        }
        // An `externalError` says nothing about the sign-in, so it leaves the lobby connection
        // open.
        if (status === SESSION_STATUS.sessionExpired || status === SESSION_STATUS.userLoggedOut) {
          endLobbyConnection();
        }
      }),
    );
  }, [report, onOutcome]);

  useEffect(() => {
    // Retry a failed check once each time the connection returns.
    if (
      isConnected === InternetStatus.RESTORED &&
      lastStatus.current === SESSION_STATUS.externalError
    ) {
      callSession();
    }
  }, [isConnected, callSession]);

  return { sessionStatus, sessionLoading, callSession };
}

function trackAppOpen(status: SessionStatus, sessionStatus: number): void {
  const isSignedIn = status === SESSION_STATUS.success;
  const details = {
    launchType: isSignedIn ? 'Direct' : 'Login flow',
    appType: appType(),
    userId: isSignedIn ? getPlatformState().authStore.userId : 'Not logged in',
    sessionStatus,
  };
  trackInBothServices('APP_OPEN', details);
}
