import { getInstalledApps } from '@device/links/installedApps';
import { getPushToken } from '@device/messages/pushMessages';
import { getDeviceDetails, getDeviceInfo, getSecureDeviceId } from '@device/phone/deviceInfo';
import { getPlatformState } from '@platform/core/store';
import { AppsflyerProvider } from '@platform/services/analytics/AppsflyerProvider';
import { trackAuthentication } from './events';

/**
 * Maximum time to wait for the push token, counted from the opening of the screen. After a sign-out
 * the phone needs longer, because it gets a new token.
 */
const TOKEN_TIMEOUT_MS = 5000;

/**
 * Collects the data about the phone that the server expects with a sign-in. Data that can't be
 * found stays empty, and the sign-in continues without it.
 */
export function createDeviceFacts() {
  let attributionId = '';
  let pushToken = '';
  let tokenRequest: Promise<unknown> | undefined;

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
      // Android and iOS no longer tell apps this address.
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
      findDevice().catch(trackMissingData('DEVICE_INFO'));
      tokenRequest = Promise.race([
        findPushToken().catch(trackMissingData('FIREBASE')),
        new Promise((done) => setTimeout(done, TOKEN_TIMEOUT_MS)),
      ]);
    },

    /**
     * Returns the token to which the server sends push messages, or "" if there is none in time.
     * Without it, the player gets no push messages until the next sign-in.
     */
    async getPushToken(): Promise<string> {
      await tokenRequest;
      return pushToken;
    },

    /**
     * Returns the data about how the app was installed. Tries once more to get the id if that
     * failed before.
     */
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

function trackMissingData(errorType: 'DEVICE_INFO' | 'FIREBASE') {
  return (error: unknown) =>
    trackAuthentication('MPF_LOGIN_MODULE_ON_LOAD_ERROR', { error: messageOf(error), errorType });
}

function messageOf(error: unknown): string {
  return error instanceof Error ? error.message : '';
}
