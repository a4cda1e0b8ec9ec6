import { paymentSdk } from '@device/payments/paymentSdk';
import { isIos } from '@device/phone/platform';
import { playerLifetime } from '@platform/core/lifetime';

export interface PaymentRequest {
  requestId: string;
  service: string;
  payload: { action?: string; customerId?: string; [detail: string]: unknown };
}

const RETRY_DELAY = 1000;
const MAX_RETRIES = 5;

/** Of the customer whose session this is; a session that got lost starts again with it. */
let heldRequest: PaymentRequest | undefined;

async function startSession(request: PaymentRequest): Promise<void> {
  if (paymentSdk.isNull()) {
    paymentSdk.createHyperServices();
  }
  const isInitialised = await paymentSdk.isInitialised();
  const isCurrent = heldRequest?.payload.customerId === request.payload.customerId;
  if (!isInitialised && isCurrent) {
    paymentSdk.initiate(JSON.stringify(request));
  }
}

export const PaymentProvider = {
  preFetch(request: PaymentRequest): void {
    paymentSdk.preFetch(JSON.stringify(request));
  },

  /** Does nothing while this customer's session runs; another customer gets a session of his own. */
  async initiate(request: PaymentRequest): Promise<void> {
    if (heldRequest && heldRequest.payload.customerId !== request.payload.customerId) {
      PaymentProvider.terminate();
    }
    heldRequest ??= request;
    await startSession(request);
  },

  /** Starts the session again first if need be, and gives up after some seconds. */
  async process(request: PaymentRequest, attempt = 0, limit = MAX_RETRIES): Promise<void> {
    const customer = heldRequest;
    if (await paymentSdk.isInitialised()) {
      paymentSdk.process(JSON.stringify(request));
      return;
    }
    if (!customer) {
      return;
    }
    await startSession(customer);
    if (attempt < limit) {
      setTimeout(() => {
        if (heldRequest === customer) {
          void PaymentProvider.process(request, attempt + 1, limit);
        }
      }, RETRY_DELAY);
    }
  },

  /** True when the payment screen took the press. */
  onBackPressed(): boolean {
    return !isIos() && !paymentSdk.isNull() && paymentSdk.onBackPressed();
  },

  terminate(): void {
    heldRequest = undefined;
    paymentSdk.terminate();
  },
};

// Nobody may pay inside another customer's session.
playerLifetime.onEnd(PaymentProvider.terminate);
