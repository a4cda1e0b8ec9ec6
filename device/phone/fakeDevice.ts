import type { CalendarPermission } from '../calendar/calendarTypes';

/**
 * What answers in a browser for the phone around it and for the outside services. Development and
 * tests set other values before the app starts, by `globalThis.fakeDevice = { apiLevel: 30 }`.
 */
export const fakeDevice = {
  apiLevel: 34,
  osVersion: '14',
  manufacturer: 'Rara',
  modelCode: 'Browser',
  deviceName: 'Browser',
  secureDeviceId: '',
  abi: 'arm64-v8a',
  batteryLevel: 1,
  mediaVolume: 1,
  totalMemory: 4_294_967_296,

  calendarPermission: 'undetermined' as CalendarPermission,
  notificationPermission: 'granted' as NotificationPermission,
  /** On the phone; two of them are offered. */
  googleAccounts: ['asha.rao@example.test', 'asha.work@example.test'],
  mediaPermissions: { camera: 'granted', pictures: 'granted' } as Record<Medium, PermissionStatus>,
  installedApps: ['com.whatsapp'],
  /** The phone lets the app know only roughly where it is. */
  knowsPlaceRoughly: false,
  locationSwitchedOn: true,
  paymentApps: [] as string[],

  /** What the installation is owed to, by the attribution service. */
  installConversion: {} as Record<string, unknown>,
  paymentFails: false,
  reviewFails: false,
  downloadManagerOn: true,
  /** Bytes. */
  freeSpace: 2_147_483_648,
  /** With which the phone's installer refuses every package; empty for none. */
  installerError: '',
  remoteValues: {} as Record<string, string>,

  ...(globalThis as { standIn?: object }).standIn,
};

export type NotificationPermission = 'granted' | 'denied' | 'never_ask_again';

export type Medium = 'camera' | 'pictures';

/** "denied" may still be asked for, "blocked" only changed in the settings. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'limited';
