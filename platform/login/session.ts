import { actionTypes, type SessionReply, type SessionResult } from '@platform/core/actions/auth';
import { playerLifetime } from '@platform/core/lifetime';
import { KivoraPlatform } from '@platform/core/registry';
import { terminateSdk } from '@platform/kyc/sdk';
import { sendCTEvent } from '@platform/services/analytics/events';
import { SentryProvider } from '@platform/services/analytics/SentryProvider';
import { identifyUser } from '@platform/services/analytics/tracking';

/** Sets the user in analytics and crash reports, so that all later events belong to this user. */
export function identifyPlayer(userId: string): void {
  identifyUser(userId);
  SentryProvider.setUser(userId);
}

/** Identifies the user of a valid session, and returns the action for the session. */
export function startSessionSucceed(response: SessionReply): SessionResult {
  const { loggedInUserId } = response.data;
  if (loggedInUserId) {
    identifyPlayer(String(loggedInUserId));
  }
  return { type: actionTypes.START_SESSION_SUCCEEDED, payload: { response } };
}

/** Returns the action for a completed sign-out. Each call also ends the KYC SDK's session. */
export function logoutUserSucceed(): SessionResult {
  terminateSdk();
  sendCTEvent('CT_LOGOUT_SUCCESS');
  return { type: actionTypes.LOGOUT_USER_SUCCEEDED };
}

/**
 * Resets all data of the player in the platform and in the app, so that the next player doesn't see
 * it.
 */
export function resetPlayerData() {
  playerLifetime.end();
  return KivoraPlatform.getOnLogoutCallback()?.();
}
