/*
 * Checks the averages of the samples and the life of the one timer that all ids share. The logger
 * keeps its state in the module, so the steps of the second test depend on their order.
 */
import { NetInfoLogger, summarise } from './NetInfoLogger';

test('a sample without a reply counts with a latency of 5000 ms', () => {
  const samples = [
    { latency: 100, reachable: true },
    { latency: 200, reachable: true },
    { reachable: false },
  ];
  // (100 + 200 + 5000) / 3 gives 1767, and two replies out of three give 67 per cent.
  expect(summarise(samples)).toEqual({
    averageLatency: 1767,
    averageReachablity: 67,
    currentLatency: undefined,
    currentReachability: false,
  });
  expect(summarise([])).toEqual({});
});

test('measures until every id has been stopped, and can be started again', async () => {
  jest.useFakeTimers();
  const fetch = jest.spyOn(global, 'fetch').mockRejectedValue(new Error('offline'));
  const probesIn = async (ms: number) => {
    fetch.mockClear();
    await jest.advanceTimersByTimeAsync(ms);
    return fetch.mock.calls.length;
  };

  NetInfoLogger.start('a');
  NetInfoLogger.start('a');
  NetInfoLogger.start('b');
  expect(fetch).toHaveBeenCalledTimes(1);
  NetInfoLogger.stop('a');
  // Starting `a` twice counts once, so one stop removes it, and `b` alone keeps the timer running:
  // probes at 5 s and 10 s.
  expect(await probesIn(10_000)).toBe(2);
  expect(NetInfoLogger.getCurrentStatus().currentReachability).toBe(false);

  NetInfoLogger.stop('b');
  expect(await probesIn(10_000)).toBe(0);
  expect(NetInfoLogger.getCurrentStatus()).toEqual({});

  NetInfoLogger.start('a');
  NetInfoLogger.stopAll();
  NetInfoLogger.start('a');
  // `probesIn` first clears the call made directly by `start`, so only the timer's probe at 5 s
  // counts. A timer left over from before `stopAll` would make it two.
  expect(await probesIn(5000)).toBe(1);
  NetInfoLogger.stopAll();
});
