import { backendOrigin } from '@device/network/backendOrigin';
import type { UserEventKey } from './events';

const signIn = `${process.env.EXPO_PUBLIC_DIGILOCKER || backendOrigin}/oauth_partner`;
const consent = process.env.EXPO_PUBLIC_DIGILOCKER_CONSENT || backendOrigin;
const fetcher = process.env.EXPO_PUBLIC_DIGILOCKER_CALLBACK || backendOrigin;
const callback = `${fetcher}/document-fetcher/digilocker/callback`;

/** The pages that a user passes on his way through the government's document service. */
export const DIGILOCKER_WEB_URLS = {
  REGISTER_LINK: `${signIn}/register`,
  SEND_OTP: `${signIn}/send_otp`,
  VERIFY_OTP: `${signIn}/verify_otp`,
  VERIFY_PIN: `${signIn}/verify_pin`,
  CONSENT_SCREEN: `${consent}/consent-form`,
  /** Where he ends, also after a refusal: the two addresses below begin with it. */
  FINAL_SCREEN: callback,
  CONSENT_DENIED: `${callback}/?error=access_denied`,
  USER_CANCELLED: `${callback}/?error=user_cancelled`,
} as const;

/** What to report of a page whose address contains the first text. */
export const DIGILOCKER_URL_MAPPING: readonly [address: string, event: UserEventKey][] = [
  [DIGILOCKER_WEB_URLS.REGISTER_LINK, 'DIGILOCKER_AADHAAR_INPUTSCREEN_LOADED'],
  [DIGILOCKER_WEB_URLS.SEND_OTP, 'DIGILOCKET_OTPSCREEN_LOADED'],
  [DIGILOCKER_WEB_URLS.VERIFY_PIN, 'DIGILOCKER_VERIFY_PINSCREEN_LOADED'],
  [DIGILOCKER_WEB_URLS.CONSENT_SCREEN, 'DIGILOCKER_CONSENTSCREEN_LOADED'],
  [DIGILOCKER_WEB_URLS.FINAL_SCREEN, 'DIGILOCKER_CONSENTGIVEN_CLICKED'],
  [DIGILOCKER_WEB_URLS.CONSENT_DENIED, 'DIGILOCKER_CONSENTDENIED_CLICKED'],
  [DIGILOCKER_WEB_URLS.USER_CANCELLED, 'DIGILCOKER_USERCANCELLED_CLICKED'],
];
