// Runs the server's clock on fake timers. A ping moves the time forward and hands over a server
// time taken halfway through the round trip. The tests then compare the result with the device's
// clock, whose jumps stand for sleep or for a change by the user.
jest.mock('@app/config/analytics');

let clock: typeof import('./TimeSyncUtil').TimeSyncUtil;

/** Simulates a ping. The server replies after half of `roundTrip`, and its clock is `ahead`. */
function ping(roundTrip: number, ahead: number): void {
  const sentAt = Date.now();
  jest.advanceTimersByTime(roundTrip);
  clock.syncClientTime(roundTrip, sentAt, sentAt + roundTrip / 2 + ahead);
}
const ahead = () => clock.getCurrentTime() - Date.now();

beforeEach(() => {
  jest.useFakeTimers();
  // The anchor and the lowest latency are module variables, so a shared copy would let one test
  // decide which replies the next accepts.
  jest.isolateModules(() => {
    clock = require('./TimeSyncUtil').TimeSyncUtil;
  });
});

test('the time comes from the fastest ping since the app was in the background', () => {
  expect(ahead()).toBe(0);
  ping(600, 1);
  expect(ahead()).toBe(1);
  ping(400, 5000);
  ping(400, 9000);
  expect(ahead()).toBe(5000);
  ping(300, 7000);
  expect(ahead()).toBe(7000);
  clock.onForeground();
  ping(500, 3000);
  expect(ahead()).toBe(3000);
});

test('the time in a list of battles is used until the first ping has a reply', () => {
  clock.setFirstServerTime(Date.now() + 86_400_000);
  expect(ahead()).toBe(86_400_000);
  ping(100, 5000);
  clock.setFirstServerTime(Date.now() + 1);
  expect(ahead()).toBe(5000);
});

test('changes of the device’s clock, even during a ping, have no effect', () => {
  ping(100, 0);
  const before = clock.getCurrentTime();
  const sentAt = Date.now();
  jest.advanceTimersByTime(80);
  jest.setSystemTime(sentAt + 3_600_000);
  clock.syncClientTime(80, sentAt, before + 40);
  clock.onForeground();
  jest.advanceTimersByTime(1000);
  expect(clock.getCurrentTime()).toBe(before + 1080);
});

test('a clock that was set forward in the background is corrected by the next ping, even a slow one', () => {
  ping(100, 0);
  jest.setSystemTime(Date.now() + 3_600_000);
  clock.onForeground();
  // The estimate is now an hour off, more than the latency of 2500 ms, so this reply contradicts
  // it.
  ping(5000, -3_600_000);
  expect(ahead()).toBe(-3_600_000);
});

test('after a return, a slow reply does not replace an estimate that it doesn’t contradict', () => {
  ping(100, 0);
  clock.onForeground();
  // Only the reply was slow, not the ping.
  ping(4000, -1900);
  // The reply differs from the estimate by 1900 ms, which its latency of 2000 ms can explain. The
  // next one differs by 200 ms with a latency of only 50 ms.
  expect(ahead()).toBe(0);
  ping(100, -200);
  expect(ahead()).toBe(-200);
});

test('after the device has slept, the next ping or list of battles corrects the time', () => {
  const sleep = () => jest.setSystemTime(Date.now() + 3_600_000);
  ping(100, 0);
  sleep();
  // Its latency of 200 ms is worse than the earlier 50 ms, but the drift of an hour has made the
  // anchor unreliable.
  ping(400, 0);
  expect(ahead()).toBe(0);
  sleep();
  clock.setFirstServerTime(Date.now());
  expect(ahead()).toBe(0);
});
