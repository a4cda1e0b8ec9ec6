/*
 * Runs `useTimerHook` on a clock that the tests control. The server's time is replaced by
 * `Date.now()`, which Jest's fake timers drive, so one call moves both the clock and the timers.
 * `start` renders the hook, `pass` lets time go by, and `changeAppState` reports that the app has
 * come to the front.
 */
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { type TimerOptions, useTimerHook } from './useTimerHook';

/**
 * Set when the hook subscribes, so call it only after `start`.
 */
let changeAppState: (state: AppStateStatus) => void;

beforeEach(() => {
  // The tests' end times build on this start: 1_003_000 is 3 seconds away.
  jest.useFakeTimers({ now: 1_000_000 });
  jest.spyOn(TimeSyncUtil, 'getCurrentTime').mockImplementation(() => Date.now());
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = listener;
    return { remove: jest.fn() };
  });
});
// Mocks go first. One test spies on the fake `setTimeout`, and restoring it after the real timers
// would put the fake one back.
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const start = (options: TimerOptions) =>
  renderHook((props: TimerOptions) => useTimerHook(props), { initialProps: options });
/**
 * `act` makes React apply the updates of the ticks before the next expectation.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a countdown calls onFinish at its end, and again every second', () => {
  const onFinish = jest.fn();
  const onChange = jest.fn();
  const { result } = start({ countDownEndTs: 1_003_000, onFinish, onChange });
  expect(result.current.until).toBe(3);
  pass(2000);
  expect(result.current.until).toBe(1);
  expect(onChange.mock.calls).toEqual([[2], [1]]);
  pass(2000);
  expect(result.current.until).toBe(0);
  // One call at 3 seconds and one at 4. `onChange` isn't called for 0.
  expect(onFinish).toHaveBeenCalledTimes(2);
});

test('a countdown shows every second, although phones run each timer up to a frame late', () => {
  // Kept before the spies exist; otherwise the mocks would call themselves endlessly.
  const { setTimeout: runLater, setInterval: repeat } = globalThis;
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation(((act: () => void, ms = 0) => runLater(act, ms + 17)) as typeof runLater);
  jest
    .spyOn(globalThis, 'setInterval')
    .mockImplementation(((act: () => void, ms = 0) => repeat(act, ms + 17)) as typeof repeat);
  const onChange = jest.fn();
  start({ countDownEndTs: 1_100_500, onChange });
  pass(99_000);
  const seconds = onChange.mock.calls.map(([second]) => second);
  // The countdown starts at 100.5 seconds, shown as 101. The first change is thus to 100, and
  // after 99 seconds 1.5 are left, shown as 2: 99 values without a gap.
  expect(seconds).toEqual(Array.from({ length: 99 }, (_, index) => 100 - index));
});

test('a pause delays the end of a countdown', () => {
  const onFinish = jest.fn();
  const { result, rerender } = start({ countDownTime: 10, onFinish });
  pass(4000);
  rerender({ countDownTime: 10, onFinish, pauseTimer: true });
  pass(30_000);
  // 4 of 10 seconds had passed before the pause, and the 30 seconds in it don't count.
  expect(result.current.until).toBe(6);
  rerender({ countDownTime: 10, onFinish, pauseTimer: false });
  expect(result.current.until).toBe(6);
  pass(5000);
  expect(onFinish).not.toHaveBeenCalled();
  pass(1000);
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test('a countdown shows the correct time as soon as the app returns from the background', () => {
  const onFinish = jest.fn();
  const { result } = start({ countDownTime: 60, onFinish });
  // Moves the clock without running timers, as if the phone had slept for ten minutes.
  jest.setSystemTime(1_000_000 + 600_000);
  act(() => changeAppState('active'));
  expect(result.current.until).toBe(0);
  expect(onFinish).toHaveBeenCalledTimes(1);
});
