import { getInstalledApps } from '@device/links/installedApps';
import { getPushToken } from '@device/messages/pushMessages';
import { getDeviceDetails, getDeviceInfo, getSecureDeviceId } from '@device/phone/deviceInfo';
import { getPlatformState } from '@platform/core/store';
import { AppsflyerProvider } from '@platform/services/analytics/AppsflyerProvider';
import { trackAuthentication } from './events';

/** Milliseconds from the opening of the screen. After a sign-out the phone gets a new address first. */
const TOKEN_TIMEOUT_MS = 5000;

/**
 * What the server wants to know of the phone with a sign-in. Whatever can't be found out stays
 * empty, and the sign-in goes on without it.
 */
export function createDeviceFacts() {
  let attributionId = '';
  let pushToken = '';
  let tokenSearch: Promise<unknown> | undefined;

  async function findAttributionId(): Promise<void> {
    const time = Date.now();
    try {
      attributionId = await AppsflyerProvider.getAppsFlyerUID();
      trackAuthentication('MPF_PRELOGIN_APPSFLYER_UID_FETCH', { uid: attributionId || null, time });
    } catch (error) {
      trackAuthentication('MPF_APPSFLYER_FETCH_ERROR', { error: messageOf(error), time });
    }
  }

  async function findDevice(): Promise<void> {
    facts.deviceId = await getSecureDeviceId();
    facts.installedApps = await getInstalledApps();
    const { manufacturer, modelCode } = getDeviceInfo();
    const { isEmulator = false } = await getDeviceDetails();
    facts.details = {
      // Phones no longer tell it.
      macAddress: '',
      deviceName: `${manufacturer} ${modelCode}`,
      userAgent: globalThis.navigator?.userAgent ?? '',
      isEmulator,
      deviceType: 'Handset',
    };
  }

  async function findPushToken(): Promise<void> {
    pushToken = await getPushToken();
  }

  const facts = {
    deviceId: '',
    installedApps: [] as string[],
    details: {} as object,

    gather(): void {
      void findAttributionId();
      findDevice().catch(reportGap('DEVICE_INFO'));
      tokenSearch = Promise.race([
        findPushToken().catch(reportGap('FIREBASE')),
        new Promise((done) => setTimeout(done, TOKEN_TIMEOUT_MS)),
      ]);
    },

    /** Where messages for the player go; a sign-in without it gets none until the next one. */
    async getPushToken(): Promise<string> {
      await tokenSearch;
      return pushToken;
    },

    /** Tries again for the id when it was not there before. */
    async getAttribution(): Promise<object> {
      if (!attributionId) {
        await findAttributionId();
      }
      const uid = attributionId ? { uid: attributionId } : undefined;
      return { ...uid, ...getPlatformState().authStore.appFlyerData };
    },

    reportPayload(event: 'MPF_APPSFLYER_PAYLOAD_OTP' | 'MPF_APPSFLYER_PAYLOAD_TRUECALLER'): void {
      trackAuthentication(event, { uid: attributionId || null, time: Date.now() });
    },
  };
  return facts;
}

export type DeviceFacts = ReturnType<typeof createDeviceFacts>;

function reportGap(errorType: 'DEVICE_INFO' | 'FIREBASE') {
  return (error: unknown) =>
    trackAuthentication('MPF_LOGIN_MODULE_ON_LOAD_ERROR', { error: messageOf(error), errorType });
}

function messageOf(error: unknown): string {
  return error instanceof Error ? error.message : '';
}
