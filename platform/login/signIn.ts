import { languagesJson } from '@platform/config/languages';
import { fetchInstantAddressVerificationData, setUserData } from '@platform/core/actions/auth';
import { AsyncStorageProvider } from '@platform/core/preferences';
import type { SignInUser } from '@platform/core/records';
import { type CallResult, type Envelope, getErrorMessage, isAccepted } from '@platform/core/reply';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { sendCTEvent } from '@platform/services/analytics/events';
import { createDeviceFacts, type DeviceFacts } from './deviceFacts';
import {
  AuthenticationEventsCT,
  trackAuthentication,
  trackAuthenticationInBothServices,
} from './events';
import {
  getSignInSignal,
  sendDeviceInfo,
  sendRetrievedApksToServer,
  validateLoginOTP,
  validateTrueCallerData,
} from './loginApi';
import { NetInfoLogger } from './NetInfoLogger';
import { resetPlayerData } from './session';
import { type SignedInUser, trackSignIn } from './trackSignIn';

interface CodeSubmission {
  otp: string;
  /** The app has read the code from the SMS. */
  isOTPAutoRead: boolean;
  phoneNumber: string;
  /** The player has picked the number from the phone's list instead of typing it. */
  isPhoneAutoRead: boolean;
  inviteCode: string;
  haveReferralCode: boolean;
  /** The server has already accepted the referral code of the invitation. */
  referralAutoApplied: boolean;
}

type SignInOutcome =
  { success: true; user: SignInUser } | { success: false; message: string; code?: number | string };

/**
 * Completes a sign-in after the player has proved who they are, with a one-time password or through
 * another app.
 */
export interface SignIn {
  /**
   * Starts to collect the data about the phone that the server expects. Call it when the screen
   * opens.
   */
  prepare(): void;
  verifyOTP(submission: CodeSubmission): Promise<SignInOutcome>;
  verifyOneTap(
    proof: object,
    referral: { haveReferral: boolean; referralAutoApplied: boolean },
  ): Promise<SignInOutcome>;
}

export function createSignIn(): SignIn {
  const facts = createDeviceFacts();

  async function deviceData() {
    return {
      language: await AsyncStorageProvider.getCurrentLanguage(),
      appsFlyer: await facts.getAttribution(),
      device_id: await facts.getPushToken(),
      androidId: facts.deviceId,
    };
  }

  return {
    prepare: facts.gather,

    async verifyOTP({ otp, phoneNumber, inviteCode, ...context }) {
      const signal = getSignInSignal();
      trackAttempt(context).catch(() => {});
      const { isOTPAutoRead, isPhoneAutoRead, referralAutoApplied } = context;
      const validation = {
        ...(await deviceData()),
        phone: phoneNumber,
        otp,
        inviteCode,
        autoApplied: referralAutoApplied,
        isOTPAutoRead,
        isPhoneAutoRead,
      };
      const result = await validateLoginOTP(validation, signal);
      const user = acceptedUser(result);
      if (user) {
        const details = { isOTPAutoRead, isPhoneAutoRead, referralAutoApplied };
        await saveSignIn(
          { ...user, ...details, referralCode: inviteCode, loginMethod: 'OTP' },
          facts,
        );
        facts.reportPayload('MPF_APPSFLYER_PAYLOAD_OTP');
      }
      const error = result.success ? undefined : result.errorMessage;
      trackCodeStatus({ ...context, otpSuccess: Boolean(user), ...(!user && { error }) });
      return user
        ? { success: true, user }
        : { success: false, message: error ?? refusalText(result.success && result.body) };
    },

    async verifyOneTap(proof, referral) {
      const result = await validateTrueCallerData({ ...proof, ...(await deviceData()) });
      const user = acceptedUser(result);
      if (!user) {
        return result.success
          ? { success: false, message: refusalText(result.body) }
          : { success: false, message: result.errorMessage, code: result.errorCode };
      }
      await saveSignIn({ ...user, ...referral, loginMethod: 'Truecaller' }, facts);
      facts.reportPayload('MPF_APPSFLYER_PAYLOAD_TRUECALLER');
      return { success: true, user };
    },
  };
}

function acceptedUser(result: CallResult<Envelope<SignInUser>>): SignInUser | undefined {
  const user = isAccepted(result) ? result.body.data : undefined;
  return user?.userId ? user : undefined;
}

/** Returns the reason for a refusal that came in a reply with a successful HTTP status. */
function refusalText(body: Envelope | false): string {
  const isRefusal = body && body.status?.success === false;
  return (
    (isRefusal && getErrorMessage(body)) || languagesJson.getValue('errorMessage', 'errorTryAgain')
  );
}

async function trackAttempt(context: object): Promise<void> {
  const count = await AsyncStorageProvider.getOTPFieldTryCount();
  const { truecallerFlag } = getPlatformState().authStore;
  trackAuthentication('MPF_OTP_ENTERED', {
    ...context,
    ...NetInfoLogger.getCurrentStatus(),
    truecallerPresent: truecallerFlag,
  });
  sendCTEvent(AuthenticationEventsCT.OTP_ENTERED, { ...context, truecallerFlag, count });
  void AsyncStorageProvider.setOTPFieldTryCount(count + 1);
}

function trackCodeStatus(status: object): void {
  const details = { truecallerFlag: getPlatformState().authStore.truecallerFlag, ...status };
  trackAuthenticationInBothServices('OTP_STATUS', details);
}

/**
 * Saves the user in the store. The sign-in is only complete when the caller dispatches
 * `loginFinished`, because a new player may enter a referral code first.
 */
async function saveSignIn(user: SignedInUser, facts: DeviceFacts): Promise<void> {
  await clearDataOfOtherPlayer(user);
  dispatchAction(setUserData(user));
  if (isPaidPlaystoreFlavour()) {
    dispatchAction(fetchInstantAddressVerificationData());
  }
  // Runs in the background. Errors here don't affect the sign-in.
  saveUser(user).catch(() => {});
  trackSignIn(user).catch(() => {});
  void sendRetrievedApksToServer(facts.installedApps, facts.deviceId);
  void sendDeviceInfo(facts.deviceId, facts.details);
}

/**
 * Deletes the data of the last player if it was a different one. It is still on the phone if that
 * session has expired without a sign-out.
 */
async function clearDataOfOtherPlayer({ userId }: SignedInUser): Promise<void> {
  const lastUser = await AsyncStorageProvider.getUserId();
  if (lastUser && lastUser !== String(userId)) {
    await AsyncStorageProvider.removeOnLogout();
    resetPlayerData();
  }
}

async function saveUser({ userId = '' }: SignedInUser): Promise<void> {
  await AsyncStorageProvider.setUserId(userId);
  await AsyncStorageProvider.setPhoneFieldTryCount(0);
  await AsyncStorageProvider.setOTPFieldTryCount(0);
}
