import { platformName } from '@device/phone/platform';
import { getServerAppType } from '@platform/core/utils/build';
import { ClevertapProvider } from './ClevertapProvider';
import { type EventProperties, trackAnalyticsEvent } from './tracking';

/** Every product event carries one of these; those of the game are all `CASUAL`. */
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

/** Events of the identity check, category "KYC". */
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

/** Events of taking money out, category "WITHDRAWAL". */
export const WithdrawalEvents = {
  MPF_ADDED_PAYMENT_METHOD: 'MPF_ADDED_PAYMENT_METHOD',
  MPF_GST_WITHDRAWAL_OPTION_TDS_PAGE_LOAD: 'MPF_GST_WITHDRAWAL_OPTION_TDS_PAGE_LOAD',
  MPF_GST_WITHDRAWAL_OPTION_TDS_CHOOSE: 'MPF_GST_WITHDRAWAL_OPTION_TDS_CHOOSE',
} as const;

/** Reports to the engagement service, with what it must know of the device. */
export function sendCTEvent(eventName: string, props: EventProperties = {}): void {
  const { appType } = getServerAppType();
  ClevertapProvider.trackEvent(eventName, { ...props, deviceType: platformName(), appType });
}

/** Of two tables of events, those that both services know by the same name but for its beginning. */
export type SharedEvent<Product, Engagement> = Product extends `MPF_${infer Name}`
  ? `CT_${Name}` extends Engagement
    ? Name
    : never
  : never;

/** To both services, as `MPF_…` and `CT_…`: for an event that stands in the tables of both. */
export function reportInCategory(
  category: EventCategory,
  name: string,
  props?: EventProperties,
): void {
  trackAnalyticsEvent(category, `MPF_${name}`, props);
  sendCTEvent(`CT_${name}`, props);
}

/** The same for what counts as the player's engagement first: invitations, banners, cash to add. */
export function reportEngagement(
  category: EventCategory,
  name: string,
  props?: EventProperties,
): void {
  sendCTEvent(`CT_${name}`, props);
  trackAnalyticsEvent(category, `MPF_${name}`, props);
}
