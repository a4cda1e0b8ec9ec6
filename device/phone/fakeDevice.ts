import type { CalendarPermission } from '../calendar/calendarTypes';

/**
 * The phone and the external services that a browser simulates. To test other values, set them before
 * the app starts: `globalThis.fakeDevice = { apiLevel: 30 }`.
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
  /** Google accounts on the phone. The sign-in offers the first two. */
  googleAccounts: ['asha.rao@example.test', 'asha.work@example.test'],
  mediaPermissions: { camera: 'granted', pictures: 'granted' } as Record<Medium, PermissionStatus>,
  installedApps: ['com.whatsapp'],
  /** The player allows only the approximate location. */
  allowsOnlyCoarseLocation: false,
  locationSwitchedOn: true,
  paymentApps: [] as string[],

  /** Report of the attribution service on how the player found the app. */
  installConversion: {} as Record<string, unknown>,
  paymentFails: false,
  reviewFails: false,
  downloadManagerOn: true,
  /** Free storage in bytes. */
  freeSpace: 2_147_483_648,
  /** Error code with which the phone's installer refuses all packages; empty to accept them. */
  installerError: '',
  remoteValues: {} as Record<string, string>,

  ...(globalThis as { fakeDevice?: object }).fakeDevice,
};

export type NotificationPermission = 'granted' | 'denied' | 'never_ask_again';

export type Medium = 'camera' | 'pictures';

/** After "denied" the app may ask again; "blocked" can only be changed in the phone's settings. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'limited';
