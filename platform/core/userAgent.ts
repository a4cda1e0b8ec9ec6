import { getDeviceInfo } from '@device/phone/deviceInfo';

/** Tells the backend which version of the app sends a request, and from which phone. */
export function userAgentHeader(): { 'User-Agent'?: string } {
  const { os, manufacturer, modelCode, osVersion, bundleId, appVersion } = getDeviceInfo();
  const phone = [os, manufacturer, modelCode, osVersion].join('/');
  return { 'User-Agent': `${bundleId}/${appVersion}; ${phone}` };
}
