import { paymentSdk } from '@device/payments/paymentSdk';
import { isIos } from '@device/phone/platform';
import { playerLifetime } from '@platform/core/lifetime';

export interface PaymentRequest {
  requestId: string;
  service: string;
  payload: { action?: string; customerId?: string; [detail: string]: unknown };
}

const RETRY_DELAY_MS = 1000;
const MAX_RETRIES = 5;

/**
 * The request that started the current session. It identifies the customer, and restarts a lost
 * session.
 */
let sessionRequest: PaymentRequest | undefined;

async function startSession(request: PaymentRequest): Promise<void> {
  if (paymentSdk.isNull()) {
    paymentSdk.createHyperServices();
  }
  const isInitialised = await paymentSdk.isInitialised();
  const isCurrent = sessionRequest?.payload.customerId === request.payload.customerId;
  if (!isInitialised && isCurrent) {
    paymentSdk.initiate(JSON.stringify(request));
  }
}

export const PaymentProvider = {
  preFetch(request: PaymentRequest): void {
    paymentSdk.preFetch(JSON.stringify(request));
  },

  /**
   * Starts a payment session, unless this customer already has one. Ends the session of another
   * customer first.
   */
  async initiate(request: PaymentRequest): Promise<void> {
    if (sessionRequest && sessionRequest.payload.customerId !== request.payload.customerId) {
      PaymentProvider.terminate();
    }
    sessionRequest ??= request;
    await startSession(request);
  },

  /**
   * Sends a payment request. If the session was lost, restarts it and tries again every second, at
   * most `limit` times.
   */
  async process(request: PaymentRequest, attempt = 0, limit = MAX_RETRIES): Promise<void> {
    const sessionBefore = sessionRequest;
    if (await paymentSdk.isInitialised()) {
      paymentSdk.process(JSON.stringify(request));
      return;
    }
    if (!sessionBefore) {
      return;
    }
    await startSession(sessionBefore);
    if (attempt < limit) {
      setTimeout(() => {
        if (sessionRequest === sessionBefore) {
          void PaymentProvider.process(request, attempt + 1, limit);
        }
      }, RETRY_DELAY_MS);
    }
  },

  /** Returns whether the payment screen has handled the back button. */
  onBackPressed(): boolean {
    return !isIos() && !paymentSdk.isNull() && paymentSdk.onBackPressed();
  },

  terminate(): void {
    sessionRequest = undefined;
    paymentSdk.terminate();
  },
};

// The next player must not pay in this player's session.
playerLifetime.onEnd(PaymentProvider.terminate);
