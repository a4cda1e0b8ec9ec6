import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';
import { mergeWithDefaults } from '@platform/config/settings';
import { get, post } from '@platform/core/http';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { KivoraPlatform } from '@platform/core/registry';
import type { Envelope } from '@platform/core/reply';
import { getPlatformState } from '@platform/core/store';
import { baseUrl } from '@platform/core/utils/build';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';

/**
 * A policy from the server. The consent sends the whole object back, including fields that are not
 * listed here.
 */
export interface Policy {
  policyType: string;
  link: string;
  iconUrl?: string;
}

/** Settings for an app without an entry in the remote configuration. The popup is off. */
const defaultSettings = {
  popup_enabled: false,
  popup_restricted_routes: [] as string[],
  interval_wait_time: 10_000,
  num_of_accept_retry: 1,
};

/**
 * Returns the settings for this type of app. Its entry in the remote configuration replaces the
 * entry "default"; the two are not merged.
 */
export function getConfigData() {
  const all = getConfig<Record<string, unknown>>(
    remoteConfigConstants.POLICY_UPDATES_PLATFORM_CONFIG,
  );
  const settings = mergeWithDefaults(
    all[KivoraPlatform.getAppType()] ?? all.default,
    defaultSettings,
  );
  return {
    IS_ENABLED: settings.popup_enabled,
    RESTRICTED_ROUTES: new Set(settings.popup_restricted_routes),
    INTERVAL_WAIT_TIME: settings.interval_wait_time || defaultSettings.interval_wait_time,
    NUM_OF_RETRY: settings.num_of_accept_retry,
  };
}

export const PolicyUpdatesEvents = {
  MPF_POLICY_UPDATES_POPUP_SHOW: 'MPF_POLICY_UPDATES_POPUP_SHOW',
  MPF_POLICY_UPDATES_POPUP_CONTINUE_SUCCESS: 'MPF_POLICY_UPDATES_POPUP_CONTINUE_SUCCESS',
  MPF_POLICY_UPDATES_POPUP_CONTINUE_FAILURE: 'MPF_POLICY_UPDATES_POPUP_CONTINUE_FAILURE',
  MPF_POLICY_UPDATES_AUTO_ACCEPT_SUCCESS: 'MPF_POLICY_UPDATES_AUTO_ACCEPT_SUCCESS',
  MPF_POLICY_UPDATES_AUTO_ACCEPT_FAILURE: 'MPF_POLICY_UPDATES_AUTO_ACCEPT_FAILURE',
} as const;

export function trackPolicies(event: keyof typeof PolicyUpdatesEvents, details: object = {}): void {
  trackAnalyticsEvent(EventCategory.POLICY_UPDATES, event, { ...details });
}

async function getPolicyUpdates(): Promise<Policy[]> {
  const result = await get<Envelope<{ policyDataResponse?: Policy[] }>>({
    url: `${baseUrl()}api/user/appLaunch/userPayLoad`,
  });
  const isAccepted = result.success && result.body?.status?.success === true;
  if (!isAccepted) {
    throw new Error('Policy request failed or was refused');
  }
  const policies = result.body?.data?.policyDataResponse;
  return Array.isArray(policies) ? policies : [];
}

/** Short, because the player can't close the popup while the request is running. */
const CONSENT_TIMEOUT_MS = 10_000;

interface ConsentResult {
  isAccepted: boolean;
  /** The server has replied and refused the consent. False if there was no usable reply. */
  isRefused: boolean;
  error?: string;
}

export async function addUserConsent(policies: readonly Policy[]): Promise<ConsentResult> {
  const result = await post<Envelope>({
    url: `${baseUrl()}api/user/policyDetails/addUserConsent`,
    data: policies,
    timer: CONSENT_TIMEOUT_MS,
  });
  if (!result.success) {
    return { isAccepted: false, isRefused: false, error: result.errorMessage };
  }
  const isAccepted = result.body?.status?.success === true;
  return {
    isAccepted,
    isRefused: !isAccepted,
    error: result.body?.status?.errors?.[0]?.message,
  };
}

interface StoredConsent {
  userId: string;
  policies: Policy[];
}

/**
 * Returns the policies that the player accepted while the server failed. Ignores the consent of
 * another player on the same phone.
 */
async function storedConsent(): Promise<Policy[] | undefined> {
  const stored = await AsyncStorageProvider.getPolicyUpdatesData<StoredConsent>();
  return stored?.userId === getPlatformState().authStore.userId ? stored?.policies : undefined;
}

export function storeConsent(policies: readonly Policy[]): void {
  const { userId } = getPlatformState().authStore;
  void AsyncStorageProvider.setPolicyUpdatesData({ userId, policies });
}

/**
 * Returns the policies that the player has to accept. If the player has already accepted them while
 * the server failed, sends that consent again, and asks again only if the server refuses it.
 */
export async function findPendingPolicies(): Promise<Policy[]> {
  if (!getConfigData().IS_ENABLED) {
    return [];
  }
  let pending: Policy[];
  try {
    pending = await getPolicyUpdates();
  } catch {
    return [];
  }
  if (pending.length === 0) {
    await AsyncStorageProvider.setPolicyUpdatesData();
    return [];
  }
  const stored = await storedConsent();
  if (!stored) {
    return pending;
  }
  const { isAccepted, isRefused, error } = await addUserConsent(stored);
  if (isAccepted) {
    trackPolicies(PolicyUpdatesEvents.MPF_POLICY_UPDATES_AUTO_ACCEPT_SUCCESS);
  } else {
    trackPolicies(PolicyUpdatesEvents.MPF_POLICY_UPDATES_AUTO_ACCEPT_FAILURE, {
      error,
      popupWillShow: isRefused,
    });
  }
  if (isAccepted || isRefused) {
    await AsyncStorageProvider.setPolicyUpdatesData();
  }
  return isRefused ? pending : [];
}
