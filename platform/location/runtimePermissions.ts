import { getDeviceInfo } from '@device/phone/deviceInfo';

/**
 * Returns whether apps ask for permissions while they run, as they do since Android 6
 * ("Marshmallow").
 */
export function canMakeSmores(): boolean {
  return getDeviceInfo().apiLevel >= 23;
}
