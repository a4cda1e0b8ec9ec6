/*
 * Feeds round trips one by one and compares the reported latencies: the last window, 120, 950 and
 * 900, sorts to a median of 900.
 */
import { PingPongMetrics } from './PingPongMetrics';

test('the latency is the median of the last three round trips, which may be 0', () => {
  const latencies: number[] = [];
  const metrics = new PingPongMetrics((latency) => latencies.push(latency));
  for (const roundTrip of [0, 120, 950, 900]) {
    metrics.addRTT(roundTrip);
  }
  expect(latencies).toEqual([0, 0, 120, 900]);
  metrics.clearData();
  expect(metrics.getP99()).toBeUndefined();
});
