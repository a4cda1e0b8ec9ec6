import * as Application from 'expo-application';
import * as Device from 'expo-device';
import type { DeviceDetails, DeviceInfo } from './deviceInfoTypes';
import { isIos, platformName } from './platform';

let vendorId = '';
if (isIos()) {
  Application.getIosIdForVendorAsync().then(
    (id) => {
      vendorId = id ?? '';
    },
    () => {},
  );
}

export function getDeviceInfo(): DeviceInfo {
  return {
    os: platformName(),
    osVersion: Device.osVersion ?? '',
    apiLevel: Device.platformApiLevel ?? 0,
    manufacturer: Device.manufacturer ?? '',
    modelCode: Device.modelName ?? '',
    deviceName: Device.deviceName ?? Device.designName ?? '',
    deviceId: isIos() ? vendorId : secureAndroidId(),
    appName: Application.applicationName ?? '',
    appVersion: Application.nativeApplicationVersion ?? '',
    buildNumber: Application.nativeBuildVersion ?? '',
    bundleId: Application.applicationId ?? '',
  };
}

function secureAndroidId(): string {
  try {
    return Application.getAndroidId();
  } catch {
    return '';
  }
}

export async function getDeviceDetails(): Promise<DeviceDetails> {
  return {
    batteryLevel: -1,
    totalMemory: Device.totalMemory ?? 0,
    brand: Device.brand,
    productName: Device.productName,
    isEmulator: !Device.isDevice,
  };
}

/** Returns Android's ID of this phone for the app, which is sent at sign-in. Empty on iOS. */
export async function getSecureDeviceId(): Promise<string> {
  return isIos() ? '' : secureAndroidId();
}

/**
 * Returns the phone's processor type: "arm64-v8a" needs the 64-bit app package, others the 32-bit one.
 */
export async function getBuildType(): Promise<string> {
  return Device.supportedCpuArchitectures?.[0] ?? '';
}
