/**
 * Keeps the referral of a sign-up on the phone, because Android may close the app while the player
 * reads the SMS or looks for the code in another app.
 *
 * - The code of an invitation link is saved when the link opens the app, unless a player is signed
 *   in. The next start passes it to the sign-in again.
 * - When the sign-in asks a new player for a code, that player already has a session. The next start
 *   opens the same screen again instead of the lobby.
 * - Both are deleted when the sign-up is finished.
 */
import {
  actionTypes,
  autoApplyReferral,
  resumeReferralStep,
  setUserData,
} from '@platform/core/actions/auth';
import { AsyncStorageProvider, type UnfinishedReferral } from '@platform/core/preferences';
import type { ReferralStep, SessionUser } from '@platform/core/records';
import { getPlatformState } from '@platform/core/store';
import { callAsync, runLatest } from '@platform/core/workers/sagaHelpers';
import { type ForkEffect, put } from 'redux-saga/effects';
import { identifyPlayer } from './session';

const { getReferralCodeData, setReferralCodeData, removeReferralCodeData } = AsyncStorageProvider;

/** Saves that the signed-in player is asked for a referral code. */
export function saveReferralStep(step: ReferralStep): void {
  const { authStore, profileStore } = getPlatformState();
  const { userId, autoAppliedReferralCode: code } = authStore;
  const player = { userId, mobile: profileStore.mobileNumber, step };
  void setReferralCodeData({ code, player });
}

function* saveInvitation({ payload }: ReturnType<typeof autoApplyReferral>): Generator {
  if (!getPlatformState().authStore.isUserLoggedIn) {
    const saved = yield* callAsync(getReferralCodeData);
    yield* callAsync(() => setReferralCodeData({ ...saved, code: payload.referralCode }));
  }
}

/** Passes the saved code to the sign-in, unless a newer link has opened the app. */
export function* restoreInvitation(saved: UnfinishedReferral | null): Generator {
  if (saved?.code && !getPlatformState().authStore.autoAppliedReferralCode) {
    yield put(autoApplyReferral(saved.code));
  }
}

/**
 * Continues the sign-up of this user with the screen for a referral code. Returns false if the
 * sign-up is finished.
 */
export function* resumeSignUp(
  user: SessionUser,
  saved: UnfinishedReferral | null,
): Generator<unknown, boolean> {
  const userId = String(user.loggedInUserId);
  if (saved?.player?.userId !== userId) {
    return false;
  }
  const { mobile, step } = saved.player;
  identifyPlayer(userId);
  yield* restoreInvitation(saved);
  yield put(setUserData({ ...user, userId, mobile, isNewToBrand: true }));
  yield put(resumeReferralStep(step));
  return true;
}

function* forgetReferral(): Generator {
  yield* callAsync(removeReferralCodeData);
}

export const referralWatchers = (): ForkEffect[] => [
  runLatest(actionTypes.AUTO_APPLY_REFERRAL, saveInvitation),
  runLatest(actionTypes.LOGIN_FINISHED, forgetReferral),
  runLatest(actionTypes.START_SESSION_SUCCEEDED, forgetReferral),
];
