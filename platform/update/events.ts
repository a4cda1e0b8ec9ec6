/*
 * Holds the names of the update and upgrade events and sends them to product analytics and to the
 * engagement service. Callers pass a key, and the tables map it to the name that goes out, so a
 * name can change without touching any caller. The tables' literal key types let the compiler
 * reject unknown events. Update events can be sent to either service or to both, while upgrade
 * events go to both together.
 */
import { type EventCategory, sendCTEvent } from '@platform/services/analytics/events';
import { type EventProperties, trackAnalyticsEvent } from '@platform/services/analytics/tracking';

/**
 * Maps each name to itself: ['A', 'B'] gives { A: 'A', B: 'B' }. `Object.fromEntries` loses the
 * literal keys, so the cast restores them; the `keyof typeof` parameter types below depend on
 * that.
 */
const eventsNamed = <Name extends string>(names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Key in Name]: Key };

/**
 * Product analytics events about updates. The key is also the event's name, except for the last
 * four.
 */
export const AppUpdateEvents = {
  ...eventsNamed([
    'MPF_AUTO_UPDATE_POPUP',
    'MPF_HAS_SERVER_UPDATE',
    'MPF_HAS_SERVER_UPDATE_IOS',
    'MPF_HAS_SERVER_UPDATE_PLAYSTORE',
    'MPF_HAS_MANDATORY_UPDATE',
    'MPF_FLEXIBLE_IN_APP_INSTALL_FAILED',
    'MPF_CHECK_FOR_UPDATES',
    'MPF_AUTO_UPDATE_ALREADY_DOWNLOADED',
    'MPF_AUTO_UPDATE_AVAILABLE',
    'MPF_AUTO_UPDATE_NOT_AVAILABLE',
    'MPF_IS_SPACE_AVAILABLE',
    'MPF_AUTO_DOWNLOAD_INITIATE',
    'MPF_AUTO_DOWNLOAD_INITIATE_FAILED',
    'MPF_AUTO_DOWNLOAD_SUCCESS',
    'MPF_VALIDATE_HASH',
    'MPF_HASH_FILE_NOT_FOUND',
    'MPF_DOWNLOAD_APK_INITIATE',
    'MPF_DOWNLOAD_APK_SUCCESS',
    'MPF_DOWNLOAD_APK_FAILED',
    'MPF_DOWNLOAD_APK_STOPPED',
    'MPF_AUTO_DOWNLOAD_APK_SUCCESS',
    'MPF_AUTO_DOWNLOAD_APK_FAILED',
    'MPF_AUTO_DOWNLOAD_HASH_SUCCESS',
    'MPF_AUTO_DOWNLOAD_HASH_FAILED',
    'MPF_APP_INSTALL_INITIATE',
    'MPF_APP_INSTALL_SUCCESS',
    'MPF_APP_INSTALL_FAILED',
    'MPF_MANDATORY_UPDATE_BACK_PRESSED',
    'MPF_MANDATORY_UPDATE_START_DOWNLOAD',
    'MPF_MANDATORY_UPDATE_SKIP_PRESSED',
    'MPF_MANDATORY_UPDATE_MANUAL_DOWNLOAD_PRESSED',
    'MPF_MANDATORY_UPDATE_APK_DOWNLOAD_SUCCESS',
    'MPF_MANDATORY_UPDATE_APK_DOWNLOAD_FAILURE',
    'MPF_IMMEDIATE_IN_APP_UPDATE_VISIBLE',
    'MPF_IMMEDIATE_UPDATE_NOW',
    'MPF_IMMEDIATE_UPDATE_NOW_IOS',
    'MPF_IMMEDIATE_REDIRECT_TO_PLAYSTORE',
    'MPF_IMMEDIATE_IN_APP_UPDATING',
    'MPF_IMMEDIATE_IN_APP_UPDATE_CANCELLED',
    'MPF_IMMEDIATE_IN_APP_INSTALL_FAILED',
    'MPF_FLEXIBLE_IN_APP_UPDATE_VISIBLE',
    'MPF_FLEXIBLE_IN_APP_UPDATE_CANCELLED',
    'MPF_FLEXIBLE_IN_APP_UPDATE_REDIRECT_TO_PLAYSTORE',
    'MPF_SOFT_UPDATE_SHOWN',
    'MPF_SOFT_UPDATE_CLOSED',
    'MPF_SOFT_UPDATE_ASK_ME_LATER',
    'MPF_SERVER_UPDATE_SHOWN',
    'MPF_SERVER_UPDATE_CHECK_APK_DOWNLOADED',
    'MPF_SERVER_UPDATE_BUTTON_PRESS',
    'MPF_SERVER_UPDATE_DOWNLOAD_BROWSER_PRESS',
    'MPF_SERVER_UPDATE_SHOWN_IOS',
    'MPF_SERVER_UPDATE_BUTTON_PRESS_IOS',
    'MPF_SERVER_UPDATE_PLAYSTORE_DOWNLOADING',
    'MPF_SERVER_UPDATE_PLAYSTORE_DOWNLOADED',
    'MPF_SERVER_UPDATE_PLAYSTORE_CANCELLED',
    'MPF_SERVER_UPDATE_PLAYSTORE_INSTALLED',
    'MPF_SERVER_UPDATE_PLAYSTORE_MANUAL',
    'MPF_SERVER_UPDATE_PLAYSTORE_FAIL',
    'MPF_MANDATORY_UPDATE_CANCELLED',
    'MPF_VALIDATE_HASH_FAILED',
    'MPF_SERVER_UPDATE_SHOWN_PLAYSTORE',
    'MPF_SERVER_UPDATE_BUTTON_PRESS_PLAYSTORE',
    'SERVER_UPDATE_DOWNLOAD_BROWSER_PRESS',
  ]),
  MPF_FLEXIBLE_IN_APP_UPDATE: 'MPF_FLEXIBLE_IN_APP_UPDATE_UPDATE',
  MPF_FLEXIBLE_IN_APP_UPDATING: 'MPF_FLEXIBLE_IN_APP_UPDATE_UPDATING',
  MPF_FLEXIBLE_IN_APP_INSTALL: 'MPF_FLEXIBLE_IN_APP_UPDATE_INSTALL',
  MPF_FLEXIBLE_IN_APP_UPDATE_ISO: 'MPF_FLEXIBLE_IN_APP_UPDATE_IOS',
} as const;

/**
 * Builds the sent name from the key: 'SOFT_UPDATE_SHOWN' gives 'CT_SOFT_UPDATE_SHOWN'. Keys whose
 * sent name doesn't follow this pattern are written out after the spread in the table below, among
 * them two that are sent without the prefix.
 */
const engagementNames = <Key extends string>(keys: readonly Key[]) =>
  Object.fromEntries(keys.map((key) => [key, `CT_${key}`])) as { readonly [K in Key]: `CT_${K}` };

/** Events about updates for the engagement service. */
export const AppUpdateEventsCT = {
  ...engagementNames([
    'CHECK_FOR_UPDATES',
    'AUTO_UPDATE_AVAILABLE',
    'AUTO_UPDATE_NOT_AVAILABLE',
    'AUTO_DOWNLOAD_INITIATE',
    'AUTO_DOWNLOAD_INITIATE_FAILED',
    'DOWNLOAD_SUCCESS_CALLBACK',
    'CARD_UPDATE_AVAILABE',
    'SPACE_AVAILABLE_CHECK',
    'DOWNLOAD_APK_INITIATE',
    'DOWNLOAD_APK_SUCCESS',
    'DOWNLOAD_APK_FAILED',
    'DOWNLOAD_APK_STOPPED',
    'AUTO_DOWNLOAD_APK_SUCCESS',
    'AUTO_DOWNLOAD_APK_FAILED',
    'AUTO_DOWNLOAD_HASH_SUCCESS',
    'AUTO_DOWNLOAD_HASH_FAILED',
    'APP_INSTALL_INITIATE',
    'APP_INSTALL_SUCCESS',
    'APP_INSTALL_FAILED',
    'IMMEDIATE_IN_APP_UPDATE_VISIBLE',
    'IMMEDIATE_IN_APP_UPDATE_NOW',
    'IMMEDIATE_IN_APP_UPDATE_NOW_IOS',
    'IMMEDIATE_IN_APP_UPDATE_REDIRECT_TO_PLAYSTORE',
    'IMMEDIATE_IN_APP_UPDATING',
    'IMMEDIATE_IN_APP_UPDATE_CANCELLED',
    'FLEXIBLE_IN_APP_UPDATE_VISIBLE',
    'FLEXIBLE_IN_APP_UPDATE_CANCELLED',
    'FLEXIBLE_IN_APP_UPDATE_REDIRECT_TO_PLAYSTORE',
    'FLEXIBLE_IN_APP_UPDATE_IOS',
    'SOFT_UPDATE_SHOWN',
    'SOFT_UPDATE_CLOSED',
    'SOFT_UPDATE_ASK_ME_LATER',
    'SERVER_UPDATE_BUTTON_PRESS_IOS',
    'SERVER_UPDATE_PLAYSTORE_DOWNLOADING',
    'SERVER_UPDATE_PLAYSTORE_DOWNLOADED',
    'SERVER_UPDATE_PLAYSTORE_CANCELLED',
    'SERVER_UPDATE_PLAYSTORE_INSTALLED',
    'SERVER_UPDATE_PLAYSTORE_MANUAL',
    'SERVER_UPDATE_BUTTON_PRESS_PLAYSTORE',
  ]),
  FLEXIBLE_IN_APP_UPDATE: 'CT_FLEXIBLE_IN_APP_UPDATE_UPDATE',
  FLEXIBLE_IN_APP_UPDATING: 'CT_FLEXIBLE_IN_APP_UPDATE_UPDATING',
  FLEXIBLE_IN_APP_INSTALL: 'CT_FLEXIBLE_IN_APP_UPDATE_INSTALL',
  FLEXIBLE_IN_APP_INSTALL_FAIL: 'CT_FLEXIBLE_IN_APP_UPDATE_INSTALL_FAIL',
  IMMEDIATE_IN_APP_INSTALL_FAIL: 'CT_IMMEDIATE_IN_APP_UPDATE_INSTALL_FAIL',
  SERVER_UPDATE_SHOWN_IOS: 'SERVER_UPDATE_SHOWN_IOS',
  SERVER_UPDATE_SHOWN_PLAYSTORE: 'SERVER_UPDATE_SHOWN_PLAYSTORE',
} as const;

/**
 * Events on the way from the free app to the paid app: first for product analytics, then for the
 * engagement service.
 */
const AppUpgradeEvents = eventsNamed([
  'MPF_UPGRADE_INSTALL_CLICKED',
  'MPF_UPGRADE_SCREEN_LANDED',
  'MPF_UPGRADE_SCREEN_BACK_PRESSED',
  'MPF_UPGRADE_DOWNLOAD_STARTED',
  'MPF_UPGRADE_APK_DOWNLOAD_SUCCESS',
  'MPF_APP_UPGRADE_LAUNCH_CLICKED',
]);
/**
 * Must have the same endings as the list above. `UpgradeStep` is derived from that list alone, and
 * `trackUpgradeInBothServices` uses each ending to look up a name here too.
 */
const AppUpgradeEventsCT = eventsNamed([
  'CT_UPGRADE_INSTALL_CLICKED',
  'CT_UPGRADE_SCREEN_LANDED',
  'CT_UPGRADE_SCREEN_BACK_PRESSED',
  'CT_UPGRADE_DOWNLOAD_STARTED',
  'CT_UPGRADE_APK_DOWNLOAD_SUCCESS',
  'CT_APP_UPGRADE_LAUNCH_CLICKED',
]);

/**
 * `category` groups the event in product analytics. Most callers can leave it out;
 * `trackFlexibleUpdate` passes 'FLEXIBLE_UPDATE' instead of the default.
 */
export function trackUpdate(
  event: keyof typeof AppUpdateEvents,
  details?: EventProperties,
  category: EventCategory = 'APP_UPDATE',
): void {
  // Sends the value from the table, not the key. For example, the key
  // MPF_FLEXIBLE_IN_APP_UPDATE_ISO goes out as MPF_FLEXIBLE_IN_APP_UPDATE_IOS.
  trackAnalyticsEvent(category, AppUpdateEvents[event], details);
}

/**
 * Unlike `trackUpdate`, takes no category, and its keys are written without the "CT_" prefix.
 */
export function trackUpdateEngagement(
  event: keyof typeof AppUpdateEventsCT,
  details?: EventProperties,
) {
  sendCTEvent(AppUpdateEventsCT[event], details);
}

/**
 * Sends an event to product analytics and to the engagement service. The names differ only in their
 * prefixes, "MPF_" and "CT_".
 */
export function trackUpdateInBothServices<Step extends string>(
  step: `MPF_${Step}` extends keyof typeof AppUpdateEvents
    ? Step extends keyof typeof AppUpdateEventsCT
      ? Step
      : never
    : never,
  details?: EventProperties,
): void {
  // The casts are needed because the compiler can't resolve the conditional type of `step` inside
  // the generic function. The check happens at the call: a step that lacks a key in either table,
  // such as 'VALIDATE_HASH', resolves to never and is rejected.
  trackUpdateEngagement(step as keyof typeof AppUpdateEventsCT, details);
  trackUpdate(`MPF_${step}` as keyof typeof AppUpdateEvents, details);
}

/**
 * Strips the prefix, so 'MPF_UPGRADE_SCREEN_LANDED' becomes 'UPGRADE_SCREEN_LANDED'. The condition
 * tests all keys as one union, so a single key without "MPF_" would turn the whole type into
 * never.
 */
type UpgradeStep = keyof typeof AppUpgradeEvents extends `MPF_${infer Step}` ? Step : never;

/**
 * Takes the step without a prefix and adds the one for each service. Both receive the same
 * `details` object, so property names can't differ between them as they do in
 * `trackFlexibleUpdate`.
 */
export function trackUpgradeInBothServices(step: UpgradeStep, details?: EventProperties): void {
  trackAnalyticsEvent('APP_UPGRADE', AppUpgradeEvents[`MPF_${step}`], details);
  sendCTEvent(AppUpgradeEventsCT[`CT_${step}`], details);
}
