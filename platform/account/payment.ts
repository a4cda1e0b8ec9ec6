/**
 * Connects the payment SDK with the store. The SDK replies by events:
 * - `initiate_result`: a payment session was started, or could not be. After a success, the SDK is
 *   asked which payment apps are on the phone. After a failure, the session is started again, at
 *   most 5 times until the app is closed.
 * - `process_result`: brings the payment apps, which are then saved in the store.
 */

import { paymentSdk } from '@device/payments/paymentSdk';
import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { readJson } from '@device/tools/readJson';
import { uuid } from '@device/tools/uuid';
import { type PaymentApp, saveInstalledAppsInfo } from '@platform/core/actions/payment';
import { KivoraPlatform } from '@platform/core/registry';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { PaymentProvider, type PaymentRequest } from '@platform/services/PaymentProvider';
import { AddCashEvents } from './events';

const SERVICE = 'in.juspay.hyperapi';
const CLIENT_ID = 'kivora_android';
const DEFAULT_MERCHANT = 'kivora';
const MAX_REINITIATIONS = 5;

/** Analytics event with the merchant id for payments, category "ADD_CASH". */
export const JUSPAY_MID_INIT = 'JUSPAY_MID_INIT';

/** When a payment session was last requested; 0 before the first time. Kept after a sign-out. */
let lastInitiateTime = 0;
let reinitiations = 0;

function track(event: keyof typeof AddCashEvents, details: object): void {
  trackAnalyticsEvent(EventCategory.ADD_CASH, event, { ...details });
}

function request(payload: PaymentRequest['payload']): PaymentRequest {
  return { requestId: uuid(), service: SERVICE, payload };
}

export function getPrefetchPayload(): PaymentRequest {
  return request({ clientId: CLIENT_ID });
}

export function getInitiatePayload(customerId: string): PaymentRequest {
  track(AddCashEvents.MPF_HYPERSDK_INITIATE, { firstInit: lastInitiateTime === 0 });
  lastInitiateTime = monotonicNow();
  return request({
    action: 'initiate',
    merchantId: DEFAULT_MERCHANT,
    clientId: CLIENT_ID,
    customerId,
    environment: KivoraPlatform.getUrls().IS_PROD_ENV ? 'prod' : 'sandbox',
  });
}

export function getJuspayMerchantId(): string {
  const juspayMID = getPlatformState().authStore.juspayMID || DEFAULT_MERCHANT;
  trackAnalyticsEvent(EventCategory.ADD_CASH, JUSPAY_MID_INIT, { juspayMID });
  return juspayMID;
}

/** Requests the payment apps on the phone. The SDK replies by a `process_result` event. */
function getInstalledApps(): void {
  void PaymentProvider.process(
    request({ action: 'upiTxn', getAvailableApps: true, showLoader: false }),
  );
}

interface SdkEvent {
  event?: string;
  error?: unknown;
  payload?: { availableApps?: PaymentApp[] };
}

/** Handles the events of the payment SDK until the returned function is called. */
export function juspayEventListener(): () => void {
  return paymentSdk.onAnswer((text) => handleSdkEvent(readJson<SdkEvent>(text) ?? {}));
}

function handleSdkEvent({ event, error, payload }: SdkEvent): void {
  if (event === 'initiate_result') {
    // The player may have signed out since the request. A new session needs the current player.
    const { userId } = getPlatformState().authStore;
    if (!error) {
      getInstalledApps();
    } else if (userId && reinitiations < MAX_REINITIATIONS) {
      void PaymentProvider.initiate(getInitiatePayload(userId));
      reinitiations += 1;
    }
    const duration = elapsedSince(lastInitiateTime);
    track(AddCashEvents.MPF_HYPERSDK_INITIATE_RESPONSE, { success: !error, duration });
  }
  const availableApps = event === 'process_result' && payload?.availableApps;
  if (availableApps) {
    const packages = availableApps.map(({ packageName }) => packageName);
    dispatchAction(saveInstalledAppsInfo({ apps: availableApps, packages }));
    track(AddCashEvents.MPF_HYPERSDK_GET_INSTALLED_APPS_RESPONSE, {
      availableApps,
      duration: elapsedSince(lastInitiateTime),
    });
  }
}
