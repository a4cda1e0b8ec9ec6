import { getDeviceInfo } from '@device/phone/deviceInfo';

/** Tells the backend which app asks, on what phone. */
export function userAgentHeader(): { 'User-Agent'?: string } {
  const { os, manufacturer, modelCode, osVersion, bundleId, appVersion } = getDeviceInfo();
  const phone = [os, manufacturer, modelCode, osVersion].join('/');
  return { 'User-Agent': `${bundleId}/${appVersion}; ${phone}` };
}
