export interface DeviceInfo {
  os: 'android' | 'ios';
  osVersion: string;
  /** Android's API level, such as 34 for Android 14; 0 on iOS. */
  apiLevel: number;
  manufacturer: string;
  modelCode: string;
  deviceName: string;
  /** Identifies the phone, or the browser. */
  deviceId: string;
  appName: string;
  /** The last part is the build date as YYMMDD. */
  appVersion: string;
  buildNumber: string;
  bundleId: string;
}

/** Details for analytics and for the sign-in. */
export interface DeviceDetails {
  /** From 0 to 1. Always -1 (unknown) on real phones. */
  batteryLevel: number;
  /** Bytes. */
  totalMemory: number;
  [fact: string]: unknown;
}
