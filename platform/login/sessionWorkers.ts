import { resetPushRegistration } from '@device/messages/pushMessages';
import {
  actionTypes,
  fetchInstantAddressVerificationData,
  type logoutUser,
  logoutUserFailed,
  type startSession,
} from '@platform/core/actions/auth';
import { SESSION_STATUS, type SessionStatus } from '@platform/core/constants';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { KivoraPlatform } from '@platform/core/registry';
import { failureTextOf, isAccepted } from '@platform/core/reply';
import { getPlatformState } from '@platform/core/store';
import { errorMessage } from '@platform/core/texts/errorMessage';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { showToastMessage } from '@platform/core/utils/messages';
import { callAsync, runCallback, runLatest } from '@platform/core/workers/sagaHelpers';
import { resetUserProperties } from '@platform/services/analytics/tracking';
import { all, call, put } from 'redux-saga/effects';
import { logoutUserSucceed, resetPlayerData, startSessionSucceed } from './session';
import { logout, startSession as requestSession } from './sessionApi';
import { referralWatchers, restoreInvitation, resumeSignUp } from './unfinishedReferral';

/**
 * The splash screen stays until the callback is called, so it has to be called after an error as
 * well.
 */
function* fetchSessionData({ payload: { callback } }: ReturnType<typeof startSession>): Generator {
  let status: SessionStatus = SESSION_STATUS.externalError;
  try {
    status = yield* checkSession();
  } catch (error) {
    console.error('The session check failed', error);
  }
  runCallback(callback, status);
}

function* checkSession(): Generator<unknown, SessionStatus> {
  const unfinishedReferral = yield* callAsync(AsyncStorageProvider.getReferralCodeData);
  if (!(yield* callAsync(AsyncStorageProvider.getUserId))) {
    yield* restoreInvitation(unfinishedReferral);
    return SESSION_STATUS.userLoggedOut;
  }
  const result = yield* callAsync(requestSession);
  // There is no reply, or it doesn't come from the backend: for example, the Wi-Fi of a hotel
  // answers every request with its own sign-in page.
  if (!result.success || !result.body?.status) {
    return SESSION_STATUS.externalError;
  }
  if (!isAccepted(result)) {
    return SESSION_STATUS.sessionExpired;
  }
  const { data } = result.body;
  if (!data?.loggedInUserId) {
    return SESSION_STATUS.externalError;
  }
  const isSigningUp = yield* resumeSignUp(data, unfinishedReferral);
  if (!isSigningUp) {
    yield put(startSessionSucceed({ ...result.body, data }));
  }
  if (isPaidPlaystoreFlavour()) {
    yield put(fetchInstantAddressVerificationData());
  }
  return isSigningUp ? SESSION_STATUS.userLoggedOut : SESSION_STATUS.success;
}

/**
 * Returns whether another player is signed in by now, in another window of the same browser. The
 * stored data then belongs to that player and must not be deleted.
 */
function* hasOtherPlayerSignedIn(): Generator<unknown, boolean> {
  const stored = yield* callAsync(AsyncStorageProvider.getUserId);
  const { userId } = getPlatformState().authStore;
  return Boolean(stored && userId) && stored !== userId;
}

function* startLogoutUser({
  payload: { sessionExpired },
}: ReturnType<typeof logoutUser>): Generator {
  if (!sessionExpired) {
    const hadGameToLose = KivoraPlatform.hasGameToLose();
    const result = yield* callAsync(logout);
    if (!result.success) {
      showToastMessage(failureTextOf(result) || errorMessage.error);
      yield put(logoutUserFailed());
      return;
    }
    if (!hadGameToLose && KivoraPlatform.hasGameToLose()) {
      // The player has entered a game during the request, so the app stays open. The server has
      // already ended the session, and the next request will report that.
      yield put(logoutUserFailed());
      return;
    }
  }
  if (!(yield* hasOtherPlayerSignedIn())) {
    yield* callAsync(AsyncStorageProvider.removeOnLogout);
  }
  resetPushRegistration();
  resetUserProperties();
  yield put(logoutUserSucceed());
  yield call(resetPlayerData);
}

export function* watchAuthSagas(): Generator {
  yield runLatest(actionTypes.START_SESSION, fetchSessionData);
  yield runLatest(actionTypes.LOGOUT_USER, startLogoutUser);
  yield all(referralWatchers());
}
