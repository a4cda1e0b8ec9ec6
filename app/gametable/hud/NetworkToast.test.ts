/*
 * Pins down the timing of the connection toasts by running `NetworkToastMachine` without React and
 * with fake timers. Events go in through the event bus. The toasts come back through the machine's
 * callback and the ping strengths through the bus, and both are collected in order. Each test gets
 * a new machine, which is ended afterwards.
 */
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { NetworkToastMachine, type NetworkToastType } from './useNetworkToast';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

const { NETWORK_TOAST, PING_STRENGTH } = EM_UI_EVENTS.GAME_TABLE;
let shown: NetworkToastType[];
let strengths: string[];
let endings: (() => void)[];

const emitNetworkToast = (
  networkToastType: NetworkToastType,
  rest: Partial<UiEventPayloads['NETWORK_TOAST']> = {},
) => uiEventEmitter.emit(NETWORK_TOAST, { networkToastType, from: 'test', ...rest });

beforeEach(() => {
  jest.useFakeTimers();
  shown = [];
  strengths = [];
  // The listener for strengths is added before the machine starts, so that strengths emitted
  // during the start are recorded too.
  endings = [
    uiEventEmitter.on(PING_STRENGTH, ({ pingStrength }) => strengths.push(pingStrength)),
    new NetworkToastMachine((type) => shown.push(type)).start(),
  ];
});

// The order matters: first everything is ended, then the count proves that no timer is left
// behind, and only then do real timers return, because counting needs the fake ones.
afterEach(() => {
  for (const end of endings) {
    end();
  }
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

test('"no internet" is shown after 3 s without a connection, "back online" for 1.5 s', () => {
  emitNetworkToast('NO_INTERNET');
  // Stops 1 ms before the limit, so the two steps together show that the toast appears at 3000 ms
  // and not earlier.
  jest.advanceTimersByTime(2999);
  expect(shown).toEqual([]);
  jest.advanceTimersByTime(1);
  emitNetworkToast('INTERNET_IS_BACK');
  jest.advanceTimersByTime(1500);
  expect(shown).toEqual(['NO_INTERNET', 'INTERNET_IS_BACK', 'NONE']);
  expect(strengths).toEqual(['LOW', 'NO_INTERNET', 'WEAK', 'LOW']);
});

test('connection losses of less than 3 s show no toast, and afterwards a good connection', () => {
  // Two losses of 2 s make 4 s in total, which shows that separate losses are not added up. The 5
  // s afterwards would reveal a timer that was not cancelled.
  for (const _ of [1, 2]) {
    emitNetworkToast('NO_INTERNET');
    jest.advanceTimersByTime(2000);
    emitNetworkToast('INTERNET_IS_BACK');
    expect(strengths.at(-1)).toBe('LOW');
  }
  jest.advanceTimersByTime(5000);
  expect(shown).toEqual([]);
});

test('a connection that is back after the end of the game hides "no internet", and shows no toast', () => {
  emitNetworkToast('NO_INTERNET');
  jest.advanceTimersByTime(3000);
  emitNetworkToast('NONE');
  // This loss is ended at once by the next event, so the 3 s that follow must not bring up a
  // second toast.
  emitNetworkToast('NO_INTERNET');
  emitNetworkToast('NONE');
  jest.advanceTimersByTime(3000);
  expect(shown).toEqual(['NO_INTERNET', 'NONE']);
  expect(strengths.at(-1)).toBe('LOW');
});

test('a recovered connection hides only the "weak internet" toast', () => {
  emitNetworkToast('WEAK_INTERNET', { p99: 900, pingThreshold: 600 });
  emitNetworkToast('NONE', { targetNetworkToast: 'WEAK_INTERNET' });
  jest.advanceTimersByTime(1499);
  expect(shown).toEqual(['WEAK_INTERNET']);
  jest.advanceTimersByTime(1);
  expect(shown).toEqual(['WEAK_INTERNET', 'NONE']);

  // Here another toast arrives during the 1.5 s before the hiding. The delayed hiding is aimed at
  // WEAK_INTERNET and must leave the newer toast alone.
  emitNetworkToast('WEAK_INTERNET');
  emitNetworkToast('NONE', { targetNetworkToast: 'WEAK_INTERNET' });
  emitNetworkToast('APP_STATE_CHANGE');
  jest.advanceTimersByTime(1500);
  expect(shown.at(-1)).toBe('APP_STATE_CHANGE');
});

test('a second "back online" toast is shown for its full 1.5 s', () => {
  // The second "back online" comes at 1000 ms. A timer left from the first would hide it at 1500
  // ms, but it is still there at 2000 ms and ends at 2500 ms.
  for (const _ of [1, 2]) {
    emitNetworkToast('APP_STATE_CHANGE');
    emitNetworkToast('INTERNET_IS_BACK');
    jest.advanceTimersByTime(1000);
  }
  expect(shown.at(-1)).toBe('INTERNET_IS_BACK');
  jest.advanceTimersByTime(500);
  expect(shown.at(-1)).toBe('NONE');
});
