/*
 * Checks how failed payment sessions are restarted, with a fake SDK in place of the real one. The
 * fake keeps the listener that `juspayEventListener` registers, so the test can send events as the
 * SDK would and count the sessions requested in reply.
 */
import { KivoraPlatform } from '@platform/core/registry';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { createStore } from 'redux';
import { juspayEventListener } from './payment';

/**
 * The mock factory runs during the imports, before these variables have values, so it may use them
 * only inside functions that are called later.
 */
const mockSdk = { initiate: jest.fn(), process: jest.fn() };
let mockSendEvent: (text: string) => void = () => {};
jest.mock('@device/payments/paymentSdk', () => ({
  paymentSdk: {
    isNull: () => false,
    isInitialised: async () => false,
    initiate: (request: string) => mockSdk.initiate(JSON.parse(request)),
    process: () => mockSdk.process(),
    createHyperServices: () => {},
    terminate: () => {},
    onAnswer: (listener: typeof mockSendEvent) => {
      mockSendEvent = listener;
      return () => {};
    },
  },
}));
jest.mock('@platform/services/analytics/tracking');

async function failToInitiate(userId: string) {
  KivoraPlatform.setStoreInstance(createStore(() => ({ authStore: { userId } })));
  mockSendEvent(JSON.stringify({ event: 'initiate_result', error: 'unavailable' }));
  // Lets waiting promise callbacks finish before the calls are checked.
  await new Promise(setImmediate);
}

test('a failed payment session is restarted for the signed-in player, at most five times', async () => {
  // `setImmediate` stays real; faked, the wait in `failToInitiate` would never end.
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  juspayEventListener();
  // Without a user id there is no restart, and the attempt doesn't use up one of the five.
  await failToInitiate('');
  expect(mockSdk.initiate).not.toHaveBeenCalled();
  // Seven failures, two more than the limit, show that the restarts stop.
  for (let attempt = 0; attempt < 7; attempt += 1) {
    await failToInitiate('1001');
  }
  const customers = mockSdk.initiate.mock.calls.map(([{ payload }]) => payload.customerId);
  expect(customers.slice(0, 5)).toEqual(Array(5).fill('1001'));
  const started = jest
    .mocked(trackAnalyticsEvent)
    .mock.calls.filter(([, event]) => event === 'MPF_HYPERSDK_INITIATE');
  expect(started).toHaveLength(5);

  // No timer starts a further session later.
  mockSdk.initiate.mockClear();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockSdk.initiate).not.toHaveBeenCalled();
});
