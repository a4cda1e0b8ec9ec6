/*
 * Reports a sign-in to the analytics services: first the identity, then the profile properties,
 * then the events. The identity calls come before the first await, so they run at once, while the
 * rest waits until the language has been read from storage. A user who is new to the brand gets
 * attribution properties and the sign-up events; any other user gets the login events. Attribution
 * and referral flags come from the auth store, which is only read here.
 */
import { firebaseAnalytics } from '@device/services/firebaseAnalytics';
import { AsyncStorageProvider } from '@platform/core/preferences';
import type { SignInUser } from '@platform/core/records';
import { getPlatformState } from '@platform/core/store';
import { isFreeApp } from '@platform/core/utils/build';
import { AppsflyerProvider } from '@platform/services/analytics/AppsflyerProvider';
import { ClevertapProvider } from '@platform/services/analytics/ClevertapProvider';
import { sendCTEvent } from '@platform/services/analytics/events';
import { FirebaseAnalyticsProvider } from '@platform/services/analytics/FirebaseAnalyticsProvider';
import { SentryProvider } from '@platform/services/analytics/SentryProvider';
import { identifyUser, setUserProperties } from '@platform/services/analytics/tracking';
import {
  AuthenticationEventsAF,
  AuthenticationEventsCT,
  trackAuthentication,
  trackAuthenticationInBothServices,
} from './events';

/** User data from the server, and how the user has signed in. */
export interface SignedInUser extends SignInUser {
  email?: string;
  loginMethod: 'OTP' | 'Truecaller';
  referralAutoApplied: boolean;
  referralCode?: string;
  haveReferral?: boolean;
  isOTPAutoRead?: boolean;
  isPhoneAutoRead?: boolean;
}

/**
 * Sets the user in all analytics services, and sends the events for the sign-in. Phone numbers are
 * not sent.
 */
export async function trackSignIn(user: SignedInUser): Promise<void> {
  const userId = String(user.userId);
  identifyUser(userId);
  void firebaseAnalytics.setUserId(userId);
  ClevertapProvider.identifyUser(userId);
  SentryProvider.setUser(userId);
  AppsflyerProvider.setCustomerUserId(userId, ignore, ignore);

  const selectedLanguage = await AsyncStorageProvider.getCurrentLanguage();
  const attribution = user.isNewToBrand ? getAppsFlyerUserProperties() : {};
  if (user.isNewToBrand) {
    trackAuthentication('MPF_APPSFLYER_USER_PROPERTIES_SET', attribution);
  }
  // The attribution is spread first, so the named properties would win over it; its keys all begin
  // with "af_", so none collide here. An empty or missing email is sent as "NA".
  setUserProperties({
    ...attribution,
    selectedLanguage,
    userId,
    email: user.email || 'NA',
    referralCode: user.referralCode,
  });
  // Read after the await, so these are the store's values at this moment, not at the start of the
  // call.
  const { truecallerFlag, appFlyerStatus } = getPlatformState().authStore;
  const context = {
    truecallerFlag,
    haveReferralCode: user.haveReferral,
    isOTPAutoRead: user.isOTPAutoRead,
    isPhoneAutoRead: user.isPhoneAutoRead,
    referralAutoApplied: user.referralAutoApplied,
  };
  // The return keeps a new user from being reported as a login as well.
  if (user.isNewToBrand) {
    trackSignUp(user, context, appFlyerStatus ?? {});
    return;
  }
  const details = { ...context, loginMethod: user.loginMethod, selectedLanguage };
  trackAuthenticationInBothServices('LOGIN_SUCCESS', details);
  AppsflyerProvider.trackEvent(AuthenticationEventsAF.LOGIN, {});
}

function trackSignUp(user: SignedInUser, context: object, source: object): void {
  const details = {
    ...context,
    importedManually: false,
    signupMethod: user.loginMethod,
    referralMethod: user.referralAutoApplied ? 'autoApplied' : 'referralCode',
    referralCode: user.referralCode,
  };
  trackAuthenticationInBothServices('SIGNUP_SUCCESS', details);
  sendCTEvent(AuthenticationEventsCT.APPFLYER_APP_SOURCE, { ...source });
  AppsflyerProvider.trackEvent(AuthenticationEventsAF.COMPLETE_REGISTRATION, {});

  const userId = String(user.userId);
  FirebaseAnalyticsProvider.sendAnalyticEvent('signup_success', { userId });
  if (isFreeApp()) {
    const event = 'user_first_login_free_app';
    FirebaseAnalyticsProvider.sendAnalyticEvent(event, { userId });
    sendCTEvent(event, { userId });
    AppsflyerProvider.trackEvent(event, { userId });
  }
}

/**
 * Works as an allowlist: other fields of the stored data do not reach the profile.
 */
const ATTRIBUTION_KEYS = [
  'media_source',
  'install_time',
  'click_time',
  'af_status',
  'af_siteid',
  'adgroup_id',
  'adset',
  'adset_id',
  'agency',
  'campaign',
  'campaign_id',
  'http_referrer',
  'retargeting_conversion_type',
];

/**
 * Returns the data about the advertisement that led to the installation, for the profile of a new
 * user.
 */
function getAppsFlyerUserProperties(): Record<string, unknown> {
  const data = getPlatformState().authStore.appFlyerData ?? {};
  const properties: Record<string, unknown> = {};
  for (const key of ATTRIBUTION_KEYS) {
    // Drops missing values, null (its typeof is "object"), objects and arrays, but keeps an empty
    // string, 0 and false.
    if (['string', 'boolean', 'number'].includes(typeof data[key])) {
      // Gives each property the prefix without doubling it: "campaign" becomes "af_campaign",
      // while "af_status" stays as it is.
      properties[key.startsWith('af_') ? key : `af_${key}`] = data[key];
    }
  }
  return properties;
}

/**
 * Serves as both callbacks of setCustomerUserId, so nothing that call reports back affects the
 * sign-in.
 */
function ignore(): void {}
