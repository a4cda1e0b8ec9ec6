import { getDeviceInfo } from '@device/deviceInfo';
import { KivoraPlatform } from '../../core/registry';
import { ClevertapProvider } from './ClevertapProvider';
import type { EventProperties } from './tracking';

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

let appType: string | undefined;

/** Reports to the engagement service, with what it must know of the device. */
export function sendCTEvent(eventName: string, props: EventProperties = {}): void {
  const { bundleId, os } = getDeviceInfo();
  // The registry has no mapping yet when modules load.
  appType ??= KivoraPlatform.getAppTypeMapping()[bundleId]?.appType;
  ClevertapProvider.trackEvent(eventName, { ...props, deviceType: os, appType });
}
