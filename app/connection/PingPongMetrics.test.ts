import { PingPongMetrics } from './PingPongMetrics';

test('one slow answer doesn’t make a link weak, and 0 is a figure like any other', () => {
  const heard: number[] = [];
  const metrics = new PingPongMetrics((figure) => heard.push(figure));
  for (const roundTrip of [0, 120, 950, 900]) {
    metrics.addRTT(roundTrip);
  }
  expect(heard).toEqual([0, 0, 120, 900]);
  metrics.clearData();
  expect(metrics.getP99()).toBeUndefined();
});
