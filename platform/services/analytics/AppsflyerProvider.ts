import { attribution } from '@device/services/attribution';
import type { EventProperties } from './tracking';

export const AppsflyerProvider = {
  async init(appId: string, devKey: string): Promise<void> {
    try {
      await attribution.start({
        appId,
        devKey,
        isDebug: false,
        onInstallConversionDataListener: true,
        onAppOpenAttributionListener: true,
      });
    } catch {
      // The app works without attribution.
    }
  },

  trackEvent(eventName: string, values: EventProperties): void {
    attribution.logEvent(eventName, values).catch(() => {});
  },

  setCustomerUserId(userId: string, onSuccess: () => void, onFailure: () => void): void {
    attribution.setCustomerUserId(userId).then(onSuccess, onFailure);
  },

  getAppsFlyerUID(): Promise<string> {
    return attribution.getDeviceId();
  },

  /** Sets the push token. The service needs it to notice when the app is uninstalled. */
  updateServerUninstallToken(token: string): void {
    attribution.updateUninstallToken(token);
  },
};
