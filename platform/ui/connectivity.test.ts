/*
 * Feeds `watchConnectivity` with hand-made reachability reports on a fake clock and compares the
 * statuses that the listener collects.
 */
import { onReachability } from '@device/network/reachability';
import { watchConnectivity } from './connectivity';

// The mock has to return a function, because stopping the watcher calls it.
jest.mock('@device/network/reachability', () => ({ onReachability: jest.fn(() => () => {}) }));
jest.useFakeTimers();

/**
 * Must equal the numbers of `InternetStatus`.
 */
const CONNECTED = 0;
const DISCONNECTED = -1;
const RESTORED = 1;

test('a connection that is back is RESTORED for 3 s, then CONNECTED, unless it is lost again', () => {
  const statuses: number[] = [];
  const stop = watchConnectivity((status) => statuses.push(status));
  // Takes the callback that the watcher registered, so the watcher must already run.
  const reportReachable = jest.mocked(onReachability).mock.calls[0]?.[0] ?? (() => {});

  reportReachable(null);
  reportReachable(true);
  expect(statuses).toEqual([CONNECTED]);

  // The second `false` adds no status. The loss at 2999 ms cancels the pending CONNECTED, so the
  // next 5 s add nothing.
  reportReachable(false);
  reportReachable(false);
  reportReachable(true);
  jest.advanceTimersByTime(2999);
  reportReachable(false);
  jest.advanceTimersByTime(5000);
  // `splice(0)` also empties the list for the next step.
  expect(statuses.splice(0)).toEqual([CONNECTED, DISCONNECTED, RESTORED, DISCONNECTED]);

  reportReachable(true);
  jest.advanceTimersByTime(3000);
  expect(statuses.splice(0)).toEqual([RESTORED, CONNECTED]);

  reportReachable(false);
  reportReachable(true);
  // Stopping while RESTORED must cancel the timer too.
  stop();
  jest.runAllTimers();
  expect(statuses).toEqual([DISCONNECTED, RESTORED]);
});
