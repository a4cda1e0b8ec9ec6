export interface DeviceInfo {
  os: 'android' | 'ios';
  osVersion: string;
  /** Android's number for its version; 0 on iOS. */
  apiLevel: number;
  manufacturer: string;
  modelCode: string;
  deviceName: string;
  /** Tells this installation from others. */
  deviceId: string;
  appName: string;
  /** Its last part is the day of the build, as YYMMDD. */
  appVersion: string;
  buildNumber: string;
  bundleId: string;
}

/** Facts that the system answers later. */
export interface DeviceDetails {
  batteryLevel: number;
  totalMemory: number;
  [fact: string]: unknown;
}
