import { ConnectionMonitor } from './ConnectionMonitor';

const SETTINGS = { pingDuration: 1000, pingThreshold: 600, maxConsecutivePingMisses: 2 };

let told: unknown[];
let monitor: ConnectionMonitor;

/** The next regular ping, answered after so many milliseconds while the phone's clock moves. */
function roundTrip(duration: number, { clockMoves = 0, isAwaited = false } = {}): void {
  jest.advanceTimersToNextTimer();
  const sentAt = Date.now();
  jest.advanceTimersByTime(duration);
  jest.setSystemTime(Date.now() + clockMoves);
  monitor.addRoundTrip(monitor.handlePong(sentAt) ?? Number.NaN, isAwaited);
}

beforeEach(() => {
  jest.useFakeTimers();
  told = [];
  monitor = new ConnectionMonitor(() => SETTINGS, {
    sendPing: (_, misses) => told.push(`ping after ${misses}`),
    onLost: () => told.push('lost'),
    onLatencyUpdate: (p99, isWeak) => told.push([p99, isWeak]),
  });
  monitor.start();
});
afterEach(() => monitor.stop());

test('a link without answers is lost, and each answer starts the count anew', () => {
  jest.advanceTimersByTime(2000);
  monitor.ping();
  monitor.handlePong(Date.now());
  jest.advanceTimersByTime(3000);
  expect(told).toEqual([
    'ping after 0',
    'ping after 1',
    'ping after 0',
    'ping after 0',
    'ping after 1',
    'lost',
  ]);
});

test('two slow answers of three make it weak, whatever the phone’s clock does meanwhile', () => {
  roundTrip(100, { clockMoves: -3_600_000 });
  roundTrip(700, { clockMoves: 3_600_000 });
  roundTrip(800);
  expect(told.filter(Array.isArray)).toEqual([
    [100, false],
    [100, false],
    [700, true],
  ]);
});

test('an answer that nobody asked for says nothing about the link', () => {
  expect(monitor.handlePong(5)).toBeUndefined();
  roundTrip(100);
  monitor.ping();
  monitor.addRoundTrip(monitor.handlePong(Date.now()) ?? Number.NaN);
  monitor.addRoundTrip(50, true);
  expect(told.filter(Array.isArray)).toEqual([
    [100, false],
    [50, false],
  ]);
});
