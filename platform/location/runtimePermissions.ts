import { getDeviceInfo } from '@device/phone/deviceInfo';

/** Since Android 6, "Marshmallow", apps ask for permissions while they run. */
export function canMakeSmores(): boolean {
  return getDeviceInfo().apiLevel >= 23;
}
