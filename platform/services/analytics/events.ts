import { platformName } from '@device/phone/platform';
import { getServerAppType } from '@platform/core/utils/build';
import { ClevertapProvider } from './ClevertapProvider';
import { type EventProperties, trackAnalyticsEvent } from './tracking';

/**
 * Categories of product analytics events. All events of the game itself have the category `CASUAL`.
 */
export const EventCategory = {
  AUTHENTICATION: 'AUTHENTICATION',
  ADD_CASH: 'ADD_CASH',
  WITHDRAWAL: 'WITHDRAWAL',
  KYC: 'KYC',
  REFERRAL: 'REFERRAL',
  GAMEPLAY: 'GAMEPLAY',
  CASUAL: 'CASUAL',
  MISSIONS: 'MISSIONS',
  LOCATION: 'LOCATION',
  ADDRESS: 'ADDRESS',
  POLICY_UPDATES: 'POLICY_UPDATES',
  FLEXIBLE_UPDATE: 'FLEXIBLE_UPDATE',
  IMMEDIATE_UPDATE: 'IMMEDIATE_UPDATE',
  RESPONSIBLE_GAMING: 'RESPONSIBLE_GAMING',
  APP_UPDATE: 'APP_UPDATE',
  APP_UPGRADE: 'APP_UPGRADE',
  NOTIFICATION_PERMISSION: 'NOTIFICATION_PERMISSION',
  API_CALL: 'API_CALL',
  MODAL: 'MODAL',
  MY_WALLET: 'MY_WALLET',
  GIF_TILE: 'GIF_TILE',
  OFFER_BANNER: 'OFFER_BANNER',
  CODEPUSH: 'CODEPUSH',
  CONFIG_QUORVAN: 'CONFIG_QUORVAN',
  IN_APP_REVIEW: 'IN_APP_REVIEW',
  PROFILE: 'PROFILE',
} as const;
export type EventCategory = keyof typeof EventCategory;

/** Product analytics events of the identity check. */
export const KycEvents = {
  MPF_KYC_STARTED: 'MPF_KYC_STARTED',
  MPF_KYC_PAN_UPLOAD_OPTION_CLICK: 'MPF_KYC_PAN_UPLOAD_OPTION_CLICK',
  MPF_KYC_PAN_UPLOADED: 'MPF_KYC_PAN_UPLOADED',
  MPF_VERIFY_KYC_VIEW_CLICK: 'MPF_VERIFY_KYC_VIEW_CLICK',
  MPF_KYC_PAN_UPLOADED_STATUS: 'MPF_KYC_PAN_UPLOADED_STATUS',
  MPF_KYC_PAN_SECTION_LOADED: 'MPF_KYC_PAN_SECTION_LOADED',
  MPF_KYC_BANK_SECTION_LOADED: 'MPF_KYC_BANK_SECTION_LOADED',
  MPF_KYC_PAN_IMAGE_SUBMIT_CLICK: 'MPF_KYC_PAN_IMAGE_SUBMIT_CLICK',
  MPF_KYC_PAN_OCR_DETAIL_EDIT: 'MPF_KYC_PAN_OCR_DETAIL_EDIT',
  MPF_PAN_REUPLOAD_CLICK: 'MPF_PAN_REUPLOAD_CLICK',
  MPF_KYC_BANK_INFO_PAGE_LOADED: 'MPF_KYC_BANK_INFO_PAGE_LOADED',
  MPF_KYC_BANK_VERIFY_CLICK: 'MPF_KYC_BANK_VERIFY_CLICK',
  MPF_KYC_DOCUMENT_ERROR: 'MPF_KYC_DOCUMENT_ERROR',
  MPF_UPI_INFO_PAGE_LANDED: 'MPF_UPI_INFO_PAGE_LANDED',
  MPF_OSTRA_KYC_SDK_APP_START: 'MPF_OSTRA_KYC_SDK_APP_START',
  MPF_OSTRA_KYC_SDK_EXPERIMENT_INFO: 'MPF_OSTRA_KYC_SDK_EXPERIMENT_INFO',
  MPF_OSTRA_KYC_SDK_INIT: 'MPF_OSTRA_KYC_SDK_INIT',
  MPF_KYC_PAN_UPLOAD_CONFIRMATION: 'MPF_KYC_PAN_UPLOAD_CONFIRMATION',
} as const;

/** Product analytics events of withdrawals. */
export const WithdrawalEvents = {
  MPF_ADDED_PAYMENT_METHOD: 'MPF_ADDED_PAYMENT_METHOD',
  MPF_GST_WITHDRAWAL_OPTION_TDS_PAGE_LOAD: 'MPF_GST_WITHDRAWAL_OPTION_TDS_PAGE_LOAD',
  MPF_GST_WITHDRAWAL_OPTION_TDS_CHOOSE: 'MPF_GST_WITHDRAWAL_OPTION_TDS_CHOOSE',
} as const;

/** Sends an event to the engagement service, and adds the phone's system and the app type. */
export function sendCTEvent(eventName: string, props: EventProperties = {}): void {
  const { appType } = getServerAppType();
  ClevertapProvider.trackEvent(eventName, { ...props, deviceType: platformName(), appType });
}

/** Names of the events that exist in both services, without the prefixes "MPF_" and "CT_". */
export type SharedEvent<Product, Engagement> = Product extends `MPF_${infer Name}`
  ? `CT_${Name}` extends Engagement
    ? Name
    : never
  : never;

/**
 * Sends an event to product analytics as `MPF_…`, and to the engagement service as `CT_…`. Only for
 * names that exist in both services.
 */
export function trackCategoryInBothServices(
  category: EventCategory,
  name: string,
  props?: EventProperties,
): void {
  trackAnalyticsEvent(category, `MPF_${name}`, props);
  sendCTEvent(`CT_${name}`, props);
}

/** Like `trackCategoryInBothServices`, but sends to the engagement service first. */
export function trackEngagementInBothServices(
  category: EventCategory,
  name: string,
  props?: EventProperties,
): void {
  sendCTEvent(`CT_${name}`, props);
  trackAnalyticsEvent(category, `MPF_${name}`, props);
}
