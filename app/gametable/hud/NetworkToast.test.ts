import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { NetworkToastMachine, type NetworkToastType } from './useNetworkToast';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

const { NETWORK_TOAST, PING_STRENGTH } = EM_UI_EVENTS.GAME_TABLE;
let shown: NetworkToastType[];
let strengths: string[];
let endings: (() => void)[];

const raise = (
  networkToastType: NetworkToastType,
  rest: Partial<UiEventPayloads['NETWORK_TOAST']> = {},
) => uiEventEmitter.emit(NETWORK_TOAST, { networkToastType, from: 'test', ...rest });

beforeEach(() => {
  jest.useFakeTimers();
  shown = [];
  strengths = [];
  endings = [
    uiEventEmitter.on(PING_STRENGTH, ({ pingStrength }) => strengths.push(pingStrength)),
    new NetworkToastMachine((type) => shown.push(type)).start(),
  ];
});

afterEach(() => {
  for (const end of endings) {
    end();
  }
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

test('a lost connection is told after a while, its return for a moment', () => {
  raise('NO_INTERNET');
  jest.advanceTimersByTime(2999);
  expect(shown).toEqual([]);
  jest.advanceTimersByTime(1);
  raise('INTERNET_IS_BACK');
  jest.advanceTimersByTime(1500);
  expect(shown).toEqual(['NO_INTERNET', 'INTERNET_IS_BACK', 'NONE']);
  expect(strengths).toEqual(['LOW', 'NO_INTERNET', 'WEAK', 'LOW']);
});

test('a short loss passes in silence', () => {
  raise('NO_INTERNET');
  jest.advanceTimersByTime(1000);
  raise('INTERNET_IS_BACK');
  jest.advanceTimersByTime(5000);
  expect(shown).toEqual([]);
});

test('a link that recovers takes back only its own toast', () => {
  raise('WEAK_INTERNET', { p99: 900, pingThreshold: 600 });
  raise('NONE', { targetNetworkToast: 'WEAK_INTERNET' });
  jest.advanceTimersByTime(1499);
  expect(shown).toEqual(['WEAK_INTERNET']);
  jest.advanceTimersByTime(1);
  expect(shown).toEqual(['WEAK_INTERNET', 'NONE']);

  raise('WEAK_INTERNET');
  raise('NONE', { targetNetworkToast: 'WEAK_INTERNET' });
  raise('APP_STATE_CHANGE');
  jest.advanceTimersByTime(1500);
  expect(shown.at(-1)).toBe('APP_STATE_CHANGE');
});

test('a connection that is back once more is told in full once more', () => {
  for (const _ of [1, 2]) {
    raise('APP_STATE_CHANGE');
    raise('INTERNET_IS_BACK');
    jest.advanceTimersByTime(1000);
  }
  expect(shown.at(-1)).toBe('INTERNET_IS_BACK');
  jest.advanceTimersByTime(500);
  expect(shown.at(-1)).toBe('NONE');
});
