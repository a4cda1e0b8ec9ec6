import type { NetInfoState } from '@react-native-community/netinfo';
import { onReachability } from './reachability';

let mockTell: (state: NetInfoState) => void = () => {};
jest.mock('@react-native-community/netinfo', () => ({
  configure() {},
  addEventListener(listener: typeof mockTell) {
    mockTell = listener;
  },
}));

const wifi = (isInternetReachable: boolean) =>
  ({ type: 'wifi', isConnected: true, isInternetReachable }) as NetInfoState;
const none = { type: 'none', isConnected: false, isInternetReachable: false } as NetInfoState;

test('a network that only the system’s check can’t cross counts as long as the backend answers', async () => {
  jest.useFakeTimers();
  const ask = jest.spyOn(globalThis, 'fetch').mockResolvedValue({ status: 204 } as Response);
  const heard: unknown[] = [];
  onReachability((isReachable) => heard.push(isReachable));
  mockTell(wifi(true));
  mockTell(wifi(false));
  await jest.advanceTimersByTimeAsync(0);
  expect(heard).toEqual([true]);

  ask.mockRejectedValue(new Error('offline'));
  await jest.advanceTimersByTimeAsync(60_000);
  expect(heard).toEqual([true, false]);
  ask.mockResolvedValue({ status: 204 } as Response);
  await jest.advanceTimersByTimeAsync(5000);
  expect(heard).toEqual([true, false, true]);

  // An answer that was on its way when the network went comes too late.
  mockTell(wifi(false));
  mockTell(none);
  await jest.advanceTimersByTimeAsync(120_000);
  expect(heard).toEqual([true, false, true, false]);
});
