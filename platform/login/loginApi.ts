import { clearCookies } from '@device/network/cookies';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { getAppSignature } from '@device/signIn/appSignature';
import { languagesJson } from '@platform/config/languages';
import { VERIFICATION_CHANNELS } from '@platform/core/constants';
import { get, post } from '@platform/core/http';
import type { SignInUser } from '@platform/core/records';
import { type CallResult, type Envelope, failureTextOf, isAccepted } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';
import { generateRandomID } from '@platform/core/utils/text';
import { sendCTEvent } from '@platform/services/analytics/events';
import { sha256 } from 'js-sha256';
import { AuthenticationEventsCT, trackAuthentication } from './events';
import { isLockedAccountCode } from './lockedAccount';
import { NetInfoLogger } from './NetInfoLogger';

type OTPRequestResult =
  { success: true } | { success: false; message: string; code?: number | string };

const SERVER_ERROR = 500;

/**
 * The phone number that the player wants to sign in with. A sign-in with an earlier one is cancelled:
 * its late reply would sign the player in to the wrong account.
 */
let wanted = { mobile: '', change: new AbortController() };

function setWantedNumber(mobile: string): void {
  if (mobile !== wanted.mobile) {
    wanted.change.abort();
    wanted = { mobile, change: new AbortController() };
  }
}

/** Returns a signal that cancels the sign-in as soon as the player asks for a code for another number. */
export function getSignInSignal(): AbortSignal {
  return wanted.change.signal;
}

let latestRequest = new AbortController();

/**
 * Requests an SMS with a one-time password. Deletes the cookies of an earlier session first: the
 * server sets new ones when it accepts the password.
 *
 * Cancels the previous request, whose promise then never settles. Otherwise a slow one could send another
 * SMS later, and the server accepts only the newest password.
 */
export async function requestOTP(
  mobile: string,
  isPhoneAutoRead: boolean,
): Promise<OTPRequestResult> {
  latestRequest.abort();
  latestRequest = new AbortController();
  const { signal } = latestRequest;
  setWantedNumber(mobile);
  clearCookies();
  const token = await get<Envelope<string>>({ url: `${baseUrl()}api/auth/token`, signal });
  if (signal.aborted) {
    return new Promise(() => {});
  }
  if (!isAccepted(token)) {
    return { success: false, message: messageOf(token) };
  }
  const url = `${baseUrl()}api/auth/v4/getOTP?q=${generateRandomID(8)}`;
  const result = await post({
    url,
    signal,
    data: {
      verificationChannel: VERIFICATION_CHANNELS.mobile,
      mobile,
      authToken: await createRequestProof(token.body.data ?? ''),
    },
  });
  if (signal.aborted) {
    return new Promise(() => {});
  }
  if (isAccepted(result)) {
    return { success: true };
  }
  const message = messageOf(result);
  trackFailedRequest(result, message, { data: { isPhoneAutoRead }, url });
  return { success: false, message, code: result.success ? undefined : result.errorCode };
}

/**
 * Returns a hash that proves to the server that the request comes from the genuine app. It is made
 * from the server's nonce and the app's signature, so the signature itself is not sent.
 */
async function createRequestProof(nonce: string): Promise<string> {
  return sha256(`${nonce}|${await getAppSignature().catch(() => '')}`);
}

function messageOf(result: CallResult): string {
  // For a locked or deleted account, return the server's text even if it is empty. The default text
  // would blame the connection.
  const isLocked = !result.success && isLockedAccountCode(result.errorCode);
  const text = failureTextOf(result);
  return text || isLocked ? text : languagesJson.getValue('errorMessage', 'apiError');
}

// Sends only a summary of the error, because the failed request contains the phone number and the
// proof.
function trackFailedRequest(result: CallResult, message: string, request: object): void {
  sendCTEvent(AuthenticationEventsCT.SEND_OTP_REQUEST_ERROR, { error: message, ...request });
  trackAuthentication('MPF_REQUEST_OTP_FAILED', {
    ...NetInfoLogger.getCurrentStatus(),
    error: result.success
      ? undefined
      : JSON.stringify({
          message: result.error.message,
          code: result.errorCode,
          status: result.error.response?.status,
        }),
    networkError: !result.success,
    message,
  });
}

interface OTPValidation {
  phone: string;
  otp: string;
  language: string;
  inviteCode: string;
  autoApplied: boolean;
  /** Push token, not an id of the device. */
  device_id: string;
  androidId: string;
  appsFlyer: object;
  isOTPAutoRead: boolean;
  isPhoneAutoRead: boolean;
}

/** `signal` is the result of `getSignInSignal` from the moment when the player entered the code. */
export function validateLoginOTP(validation: OTPValidation, signal: AbortSignal) {
  return post<Envelope<SignInUser>>({
    url: `${baseUrl()}api/auth/validateOTP`,
    signal,
    data: {
      ...validation,
      verificationChannel: VERIFICATION_CHANNELS.mobile,
      version: getDeviceInfo().appVersion,
    },
  });
}

export function validateTrueCallerData(validation: object) {
  clearCookies();
  return post<Envelope<SignInUser>>({
    url: `${baseUrl()}api/auth/trueCaller`,
    data: validation,
  });
}

/**
 * Checks a referral code. If the server refuses it, `message` contains the reason. `isRefused` is
 * false if there was no usable reply: then the code may still be valid.
 */
export async function verifyReferralCode(
  referralCode: string,
): Promise<{ success: boolean; isRefused?: boolean; message: string }> {
  const code = encodeURIComponent(referralCode);
  const result = await get({ url: `${baseUrl()}api/validateReferralCode?referralcode=${code}` });
  if (isAccepted(result)) {
    return { success: true, message: '' };
  }
  const status = result.success ? undefined : result.error.response?.status;
  const body = result.success ? result.body : (result.error.response?.data as Envelope | undefined);
  const error = body?.status?.errors?.[0];
  const reason = error?.data;
  const fallback = languagesJson.getValue('errorMessage', 'referralApplyError');
  return {
    success: false,
    // After an error of the server itself, the code may still be valid.
    isRefused: error !== undefined && !(Number(status) >= SERVER_ERROR),
    message: typeof reason === 'string' && reason ? reason : fallback,
  };
}

export function sendReferralCode(phoneNumber: string, userId: string, referral_code: string) {
  return post<Envelope<{ body?: { success?: boolean; msg?: string } }>>({
    url: `${baseUrl()}api/auth/referralAttach`,
    data: { phoneNumber, userId, referral_code },
  });
}

export function sendRetrievedApksToServer(installedApps: readonly string[], deviceId: string) {
  return post({
    url: `${baseUrl()}api/user/installedApk`,
    data: { installedAPKs: installedApps.join(', '), deviceId },
  });
}

export function sendDeviceInfo(deviceId: string, data: object) {
  return post({ url: `${baseUrl()}api/auth/fraudDataDump`, data: { deviceId, data } });
}
