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
  sendDeviceInfo,
  sendRetrievedApksToServer,
  validateLoginOTP,
  validateTrueCallerData,
} from './loginApi';
import { NetInfoLogger } from './NetInfoLogger';
import { forgetPlayer } from './session';
import { reportSignIn, type SignedInUser } from './signInReport';

interface CodeSubmission {
  otp: string;
  /** Taken from the SMS rather than typed. */
  isOTPAutoRead: boolean;
  phoneNumber: string;
  /** Picked from the phone's own list rather than typed. */
  isPhoneAutoRead: boolean;
  inviteCode: string;
  haveReferralCode: boolean;
  /** The invitation's code was verified before. */
  referralAutoApplied: boolean;
}

type SignInOutcome =
  { success: true; user: SignInUser } | { success: false; message: string; code?: number | string };

/** What finishes a sign-in once the user has a code or a one-tap proof. */
export interface SignIn {
  /** Collects what the server wants to know of the phone; begins when the screen opens. */
  prepare(): void;
  verifyOTP(submission: CodeSubmission): Promise<SignInOutcome>;
  verifyOneTap(
    proof: object,
    referral: { haveReferral: boolean; referralAutoApplied: boolean },
  ): Promise<SignInOutcome>;
}

export function createSignIn(): SignIn {
  const facts = createDeviceFacts();

  async function identification() {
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
      reportAttempt(context).catch(() => {});
      const { isOTPAutoRead, isPhoneAutoRead, referralAutoApplied } = context;
      const result = await validateLoginOTP({
        ...(await identification()),
        phone: phoneNumber,
        otp,
        inviteCode,
        autoApplied: referralAutoApplied,
        isOTPAutoRead,
        isPhoneAutoRead,
      });
      const user = acceptedUser(result);
      if (user) {
        const details = { isOTPAutoRead, isPhoneAutoRead, referralAutoApplied };
        await startSession(
          { ...user, ...details, referralCode: inviteCode, loginMethod: 'OTP' },
          facts,
        );
        facts.reportPayload('MPF_APPSFLYER_PAYLOAD_OTP');
      }
      const error = result.success ? undefined : result.errorMessage;
      reportCodeStatus({ ...context, otpSuccess: Boolean(user), ...(!user && { error }) });
      return user
        ? { success: true, user }
        : { success: false, message: error ?? refusalText(result.success && result.body) };
    },

    async verifyOneTap(proof, referral) {
      const result = await validateTrueCallerData({ ...proof, ...(await identification()) });
      const user = acceptedUser(result);
      if (!user) {
        return result.success
          ? { success: false, message: refusalText(result.body) }
          : { success: false, message: result.errorMessage, code: result.errorCode };
      }
      await startSession({ ...user, ...referral, loginMethod: 'Truecaller' }, facts);
      facts.reportPayload('MPF_APPSFLYER_PAYLOAD_TRUECALLER');
      return { success: true, user };
    },
  };
}

function acceptedUser(result: CallResult<Envelope<SignInUser>>): SignInUser | undefined {
  const user = isAccepted(result) ? result.body.data : undefined;
  return user?.userId ? user : undefined;
}

/** A refusal can come in a reply that counts as a success of the call. */
function refusalText(body: Envelope | false): string {
  const isRefusal = body && body.status?.success === false;
  return (
    (isRefusal && getErrorMessage(body)) || languagesJson.getValue('errorMessage', 'errorTryAgain')
  );
}

async function reportAttempt(context: object): Promise<void> {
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

function reportCodeStatus(status: object): void {
  const details = { truecallerFlag: getPlatformState().authStore.truecallerFlag, ...status };
  trackAuthenticationInBothServices('OTP_STATUS', details);
}

/** The store knows the user when this returns; whoever called decides when the user is signed in. */
async function startSession(user: SignedInUser, facts: DeviceFacts): Promise<void> {
  await clearAfterAnother(user);
  dispatchAction(setUserData(user));
  if (isPaidPlaystoreFlavour()) {
    dispatchAction(fetchInstantAddressVerificationData());
  }
  // The rest goes on behind the next screen, and none of it can undo the sign-in.
  remember(user).catch(() => {});
  reportSignIn(user).catch(() => {});
  void sendRetrievedApksToServer(facts.installedApps, facts.deviceId);
  void sendDeviceInfo(facts.deviceId, facts.details);
}

/** A session that ended by itself has left that user's things on the phone. */
async function clearAfterAnother({ userId }: SignedInUser): Promise<void> {
  const lastUser = await AsyncStorageProvider.getUserId();
  if (lastUser && lastUser !== String(userId)) {
    await AsyncStorageProvider.removeOnLogout();
    forgetPlayer();
  }
}

async function remember({ userId = '' }: SignedInUser): Promise<void> {
  await AsyncStorageProvider.setUserId(userId);
  await AsyncStorageProvider.setPhoneFieldTryCount(0);
  await AsyncStorageProvider.setOTPFieldTryCount(0);
}
