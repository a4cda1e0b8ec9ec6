import { onReachability } from '@device/network/reachability';
import { watchConnectivity } from './connectivity';

jest.mock('@device/network/reachability', () => ({ onReachability: jest.fn(() => () => {}) }));
jest.useFakeTimers();

const CONNECTED = 0;
const DISCONNECTED = -1;
const RESTORED = 1;

test('a connection is restored for a moment, unless it is lost again within it', () => {
  const told: number[] = [];
  const stop = watchConnectivity((status) => told.push(status));
  const report = jest.mocked(onReachability).mock.calls[0]?.[0] ?? (() => {});

  report(null);
  report(true);
  expect(told).toEqual([CONNECTED]);

  report(false);
  report(false);
  report(true);
  jest.advanceTimersByTime(2999);
  report(false);
  jest.advanceTimersByTime(5000);
  expect(told.splice(0)).toEqual([CONNECTED, DISCONNECTED, RESTORED, DISCONNECTED]);

  report(true);
  jest.advanceTimersByTime(3000);
  expect(told.splice(0)).toEqual([RESTORED, CONNECTED]);

  report(false);
  report(true);
  stop();
  jest.runAllTimers();
  expect(told).toEqual([DISCONNECTED, RESTORED]);
});
