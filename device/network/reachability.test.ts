/*
 * Drives the module with hand-fed network states, a fake `fetch` and fake timers. Comparing the
 * whole list of reports after each step also catches a report that is repeated.
 */
import type { NetInfoState } from '@react-native-community/netinfo';
import { onReachability } from './reachability';

let mockSetNetwork: (state: NetInfoState) => void = () => {};
jest.mock('@react-native-community/netinfo', () => ({
  configure() {},
  addEventListener(listener: typeof mockSetNetwork) {
    mockSetNetwork = listener;
  },
}));

const wifi = (isInternetReachable: boolean) =>
  ({ type: 'wifi', isConnected: true, isInternetReachable }) as NetInfoState;
const none = { type: 'none', isConnected: false, isInternetReachable: false } as NetInfoState;

test('a network that fails the system’s own check counts as reachable while the backend replies', async () => {
  jest.useFakeTimers();
  const backend = jest.spyOn(globalThis, 'fetch').mockResolvedValue({ status: 204 } as Response);
  const reported: unknown[] = [];
  onReachability((isReachable) => reported.push(isReachable));
  mockSetNetwork(wifi(true));
  mockSetNetwork(wifi(false));
  // Advancing by zero lets the probe's promises settle; its 204 matches the known state, so
  // nothing is reported.
  await jest.advanceTimersByTimeAsync(0);
  expect(reported).toEqual([true]);

  backend.mockRejectedValue(new Error('offline'));
  // After a reply the next probe is 60 s away; after this failure it is only 5 s.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(reported).toEqual([true, false]);
  backend.mockResolvedValue({ status: 204 } as Response);
  await jest.advanceTimersByTimeAsync(5000);
  expect(reported).toEqual([true, false, true]);

  // The reply to a request that started before the network was lost is ignored.
  mockSetNetwork(wifi(false));
  mockSetNetwork(none);
  // Without a network no further probe is scheduled, so even two minutes add just one false.
  await jest.advanceTimersByTimeAsync(120_000);
  expect(reported).toEqual([true, false, true, false]);
});
