/*
 * Describes the browser as an Android phone, with values from `fakeDevice`, the app's
 * configuration and an ID kept in `pageStore`. The description is built at the first call of
 * `getDeviceInfo`, which also supplies the ID when `fakeDevice` sets no secure one.
 */
import { expo } from '../../app.json';
import { installedVersionOf } from '../links/simulatedApps';
import { pageStore } from '../store/pageStore';
import type { DeviceDetails, DeviceInfo } from './deviceInfoTypes';
import { fakeDevice } from './fakeDevice';

const ID_KEY = 'deviceId';

function loadOrCreateId(): string {
  const stored = pageStore.get(ID_KEY);
  if (stored) {
    return stored;
  }
  // Drops the "0." of a random hexadecimal fraction. Short fractions are filled up with zeros to
  // at least 13 digits: 0.5 is "0.8" and becomes "8000000000000".
  const id = Math.random().toString(16).slice(2).padEnd(13, '0');
  pageStore.set(ID_KEY, id);
  return id;
}

function describePhone(): DeviceInfo {
  // The build number is this version without its points, so "1.2.30" gives "1230".
  const appVersion = installedVersionOf(expo.android.package, expo.version);
  return {
    os: 'android',
    osVersion: fakeDevice.osVersion,
    apiLevel: fakeDevice.apiLevel,
    manufacturer: fakeDevice.manufacturer,
    modelCode: fakeDevice.modelCode,
    deviceName: fakeDevice.deviceName,
    deviceId: loadOrCreateId(),
    appName: expo.name,
    appVersion,
    buildNumber: appVersion.replaceAll('.', ''),
    bundleId: expo.android.package,
  };
}

let info: DeviceInfo | undefined;

/** Cached, because every API call needs it. All changes of these values reload the page. */
export function getDeviceInfo(): DeviceInfo {
  info ??= describePhone();
  return info;
}

export async function getDeviceDetails(): Promise<DeviceDetails> {
  return { batteryLevel: fakeDevice.batteryLevel, totalMemory: fakeDevice.totalMemory };
}

export async function getSecureDeviceId(): Promise<string> {
  return fakeDevice.secureDeviceId || getDeviceInfo().deviceId;
}

export async function getBuildType(): Promise<string> {
  return fakeDevice.abi;
}
