import { preferenceStore } from '../store/storage';
import { collect } from './collector';
import { fakeServices } from './fakeServices';

export interface AttributionOptions {
  appId: string;
  devKey: string;
  isDebug: boolean;
  onInstallConversionDataListener: boolean;
  onAppOpenAttributionListener: boolean;
}

/** Report of the attribution service on how the player found the app, for example through an ad. */
export interface InstallConversion {
  status: 'success' | 'failure';
  type: string;
  data: Record<string, unknown>;
}

const CHANNEL = 'attribution';
const ID_KEY = 'ATTRIBUTION_ID';

const listeners = new Set<(conversion: InstallConversion) => void>();
let conversion: InstallConversion | undefined;

export const attribution = {
  async start({ devKey: _, ...options }: AttributionOptions): Promise<void> {
    collect(CHANNEL, 'start', options);
    const data = fakeServices?.installConversion;
    if (data && options.onInstallConversionDataListener) {
      conversion = { status: 'success', type: 'onInstallConversionDataLoaded', data };
      for (const listener of listeners) {
        listener(conversion);
      }
    }
  },

  /**
   * Calls the listener with the report, also if it has already arrived, until the returned function is
   * called.
   */
  onInstallConversion(listener: (conversion: InstallConversion) => void): () => void {
    listeners.add(listener);
    if (conversion) {
      const known = conversion;
      queueMicrotask(() => listeners.has(listener) && listener(known));
    }
    return () => listeners.delete(listener);
  },

  async logEvent(event: string, values: Record<string, unknown>): Promise<void> {
    collect(CHANNEL, 'logEvent', event, values);
  },

  async setCustomerUserId(userId: string): Promise<void> {
    collect(CHANNEL, 'setCustomerUserId', userId);
  },

  /** Returns the service's ID of this installation. Rejects on phones, where the service is missing. */
  async getDeviceId(): Promise<string> {
    if (!fakeServices) {
      throw new Error('There is no attribution service');
    }
    const known = await preferenceStore.get(ID_KEY);
    if (known) {
      return known;
    }
    const id = `${Date.now()}-${Math.random().toString().slice(2, 18)}`;
    await preferenceStore.set(ID_KEY, id);
    return id;
  },

  updateUninstallToken(_token: string): void {
    collect(CHANNEL, 'updateUninstallToken');
  },
};
