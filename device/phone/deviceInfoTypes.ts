export interface DeviceInfo {
  os: 'android' | 'ios';
  osVersion: string;
  /** Android's API level, such as 34 for Android 14; 0 on iOS. */
  apiLevel: number;
  manufacturer: string;
  modelCode: string;
  deviceName: string;
  /** Identifies this installation. */
  deviceId: string;
  appName: string;
  /** The last part is the build date as YYMMDD. */
  appVersion: string;
  buildNumber: string;
  bundleId: string;
}

/** Details that take the system longer to find out, so they are read asynchronously. */
export interface DeviceDetails {
  batteryLevel: number;
  totalMemory: number;
  [fact: string]: unknown;
}
