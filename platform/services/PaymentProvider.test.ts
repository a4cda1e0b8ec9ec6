/*
 * Checks when `PaymentProvider` starts, restarts and gives up sessions, by spying on the payment
 * SDK. `initiatedFor` reads the customers from the JSON texts sent to it, in the order of the
 * calls. Fake timers let the retries pass without real waiting.
 */
import { paymentSdk } from '@device/payments/paymentSdk';
import { PaymentProvider, type PaymentRequest } from './PaymentProvider';

jest.mock('@device/services/fakeServices', () => ({
  fakeServices: { paymentFails: false, paymentApps: [] },
}));

const request = (customerId: string): PaymentRequest => ({
  requestId: '1',
  service: 'payments',
  payload: { action: 'initiate', customerId },
});

function initiatedFor(): string[] {
  return jest
    .mocked(paymentSdk.initiate)
    .mock.calls.map(([text]) => JSON.parse(text).payload.customerId);
}

// `terminate` clears the session that the previous test left in the module. The old mocks have to
// be restored before the new spies are set, or these would be removed too.
beforeEach(() => {
  jest.useFakeTimers();
  PaymentProvider.terminate();
  jest.restoreAllMocks();
  jest.spyOn(paymentSdk, 'initiate');
  jest.spyOn(paymentSdk, 'process');
});
afterEach(() => jest.useRealTimers());

test('another customer gets a new payment session', async () => {
  await PaymentProvider.initiate(request('1001'));
  await PaymentProvider.initiate(request('1001'));
  await PaymentProvider.initiate(request('1002'));
  expect(initiatedFor()).toEqual(['1001', '1002']);
});

test('a payment request restarts a lost session, and is dropped when the customer changes', async () => {
  jest.spyOn(paymentSdk, 'isInitialised').mockResolvedValue(false);
  await PaymentProvider.initiate(request('1001'));
  await PaymentProvider.process(request(''));
  await jest.advanceTimersByTimeAsync(10_000);
  // One start by `initiate`, then six by `process`: the first attempt and five retries, a second
  // apart.
  expect(initiatedFor()).toHaveLength(1 + 6);

  await PaymentProvider.process(request(''));
  await PaymentProvider.initiate(request('1002'));
  await jest.advanceTimersByTimeAsync(10_000);
  // Skips the seven starts from above. The waiting retry for 1001 finds another session request
  // and stops, so 1001 appears only once.
  expect(initiatedFor().slice(7)).toEqual(['1001', '1002']);
  expect(paymentSdk.process).not.toHaveBeenCalled();
});
