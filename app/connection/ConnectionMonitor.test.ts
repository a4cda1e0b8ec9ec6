/*
 * Runs a monitor on fake timers and records its callbacks in `calls`, so that a test can compare
 * pings, losses and latencies in order. `settings` is read through a function, which lets a test
 * replace it after the monitor was created.
 */
import { ConnectionMonitor } from './ConnectionMonitor';

const SETTINGS = { pingDuration: 1000, pingThreshold: 600, maxConsecutivePingMisses: 2 };

let calls: unknown[];
let monitor: ConnectionMonitor;
let settings = SETTINGS;

/** Waits for the next ping and replies after `duration`. Changes the phone's clock in between. */
function roundTrip(duration: number, { clockChange = 0, isUrgent = false } = {}): void {
  jest.advanceTimersToNextTimer();
  // The fake clock has stopped at the moment of the ping, so this equals the time that the ping
  // carried.
  const sentAt = Date.now();
  jest.advanceTimersByTime(duration);
  jest.setSystemTime(Date.now() + clockChange);
  monitor.addRoundTrip(monitor.handlePong(sentAt) ?? Number.NaN, isUrgent);
}

beforeEach(() => {
  jest.useFakeTimers();
  calls = [];
  settings = SETTINGS;
  monitor = new ConnectionMonitor(() => settings, {
    sendPing: (_, misses) => calls.push(`ping after ${misses}`),
    onLost: () => calls.push('lost'),
    onLatencyUpdate: (p99, isWeak) => calls.push([p99, isWeak]),
  });
  monitor.start();
});
afterEach(() => monitor.stop());

test('a connection is lost after two consecutive pings without a reply', () => {
  jest.advanceTimersByTime(2000);
  // Two pings are now unanswered, and the tick at 3000 would report a loss. The reply resets the
  // count, so the loss comes at 5000.
  monitor.ping();
  monitor.handlePong(Date.now());
  jest.advanceTimersByTime(3000);
  expect(calls).toEqual([
    'ping after 0',
    'ping after 1',
    'ping after 0',
    'ping after 0',
    'ping after 1',
    'lost',
  ]);
});

test('settings of 0 do not end the connection', () => {
  settings = { pingDuration: 0, pingThreshold: 0, maxConsecutivePingMisses: 0 };
  // The interval is read only in `start`, so the new settings need a restart.
  monitor.start();
  roundTrip(100);
  jest.advanceTimersByTime(1400);
  expect(calls).toEqual(['ping after 0', [100, false], 'ping after 0']);
});

test('two slow round trips out of three mean a weak connection, even if the phone’s clock changes', () => {
  // With two samples, 100 and 700, the lower one is reported. The third makes the median of 100,
  // 700 and 800 equal to 700, above the threshold of 600.
  roundTrip(100, { clockChange: -3_600_000 });
  roundTrip(700, { clockChange: 3_600_000 });
  roundTrip(800);
  expect(calls.filter(Array.isArray)).toEqual([
    [100, false],
    [100, false],
    [700, true],
  ]);
});

test('an unknown reply or a quick extra ping does not change the latency, unless it is urgent', () => {
  expect(monitor.handlePong(5)).toBeUndefined();
  roundTrip(100);
  monitor.ping();
  // No time has passed since the last sample, so this one is dropped. The urgent 50 counts, and
  // the lower of 50 and 100 is reported.
  monitor.addRoundTrip(monitor.handlePong(Date.now()) ?? Number.NaN);
  monitor.addRoundTrip(50, true);
  expect(calls.filter(Array.isArray)).toEqual([
    [100, false],
    [50, false],
  ]);
});
