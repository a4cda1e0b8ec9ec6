jest.mock('@app/config/analytics');

let clock: typeof import('./TimeSyncUtil').TimeSyncUtil;

/** A ping sent now that takes `roundTrip`, answered half-way by a server that is `ahead`. */
function ping(roundTrip: number, ahead: number): void {
  const sentAt = Date.now();
  jest.advanceTimersByTime(roundTrip);
  clock.syncClientTime(roundTrip, sentAt, sentAt + roundTrip / 2 + ahead);
}
const ahead = () => clock.getCurrentTime() - Date.now();

beforeEach(() => {
  jest.useFakeTimers();
  jest.isolateModules(() => {
    clock = require('./TimeSyncUtil').TimeSyncUtil;
  });
});

test('the fastest answer decides, and slow ones never do', () => {
  expect(ahead()).toBe(0);
  ping(600, 1);
  expect(ahead()).toBe(0);
  ping(400, 5000);
  ping(400, 9000);
  expect(ahead()).toBe(5000);
  ping(300, 7000);
  expect(ahead()).toBe(7000);
  clock.onForeground();
  ping(500, 3000);
  expect(ahead()).toBe(3000);
});

test('a list of battles tells the time until a ping tells it better', () => {
  clock.setFirstServerTime(Date.now() + 86_400_000);
  expect(ahead()).toBe(86_400_000);
  ping(100, 5000);
  clock.setFirstServerTime(Date.now() + 1);
  expect(ahead()).toBe(5000);
});

test('counts on when the device’s clock jumps, also while a ping is on its way', () => {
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

test('after a computer has slept, the next ping or list sets the clock right', () => {
  const sleep = () => jest.setSystemTime(Date.now() + 3_600_000);
  ping(100, 0);
  sleep();
  ping(400, 0);
  expect(ahead()).toBe(0);
  sleep();
  clock.setFirstServerTime(Date.now());
  expect(ahead()).toBe(0);
});
