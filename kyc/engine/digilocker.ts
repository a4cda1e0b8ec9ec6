import { backendOrigin } from '@device/network/backendOrigin';
import type { UserEventKey } from './events';

const signInUrl = `${process.env.EXPO_PUBLIC_DIGILOCKER || backendOrigin}/oauth_partner`;
const consentOrigin = process.env.EXPO_PUBLIC_DIGILOCKER_CONSENT || backendOrigin;
const callbackOrigin = process.env.EXPO_PUBLIC_DIGILOCKER_CALLBACK || backendOrigin;
const callbackUrl = `${callbackOrigin}/document-fetcher/digilocker/callback`;

/**
 * DigiLocker is the government's service that shares a user's Aadhaar data. The user goes through
 * these pages in a web view, and the SDK recognises them by their URLs.
 */
export const DIGILOCKER_WEB_URLS = {
  REGISTER_LINK: `${signInUrl}/register`,
  SEND_OTP: `${signInUrl}/send_otp`,
  VERIFY_OTP: `${signInUrl}/verify_otp`,
  VERIFY_PIN: `${signInUrl}/verify_pin`,
  CONSENT_SCREEN: `${consentOrigin}/consent-form`,
  /** The last page, for consent and refusal: the two URLs below begin with this one. */
  FINAL_SCREEN: callbackUrl,
  CONSENT_DENIED: `${callbackUrl}/?error=access_denied`,
  USER_CANCELLED: `${callbackUrl}/?error=user_cancelled`,
} as const;

/**
 * Events by page. An event is sent if the page's URL contains the given one, so a refusal also
 * sends the event of FINAL_SCREEN.
 */
export const DIGILOCKER_URL_MAPPING: readonly [url: string, event: UserEventKey][] = [
  [DIGILOCKER_WEB_URLS.REGISTER_LINK, 'DIGILOCKER_AADHAAR_INPUTSCREEN_LOADED'],
  [DIGILOCKER_WEB_URLS.SEND_OTP, 'DIGILOCKET_OTPSCREEN_LOADED'],
  [DIGILOCKER_WEB_URLS.VERIFY_PIN, 'DIGILOCKER_VERIFY_PINSCREEN_LOADED'],
  [DIGILOCKER_WEB_URLS.CONSENT_SCREEN, 'DIGILOCKER_CONSENTSCREEN_LOADED'],
  [DIGILOCKER_WEB_URLS.FINAL_SCREEN, 'DIGILOCKER_CONSENTGIVEN_CLICKED'],
  [DIGILOCKER_WEB_URLS.CONSENT_DENIED, 'DIGILOCKER_CONSENTDENIED_CLICKED'],
  [DIGILOCKER_WEB_URLS.USER_CANCELLED, 'DIGILCOKER_USERCANCELLED_CLICKED'],
];
