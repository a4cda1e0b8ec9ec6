import { gameLobbyVariables, type LobbyConnection } from '@app/store/gameLobbyVariables';
import { ConnectionCheck } from './ConnectionCheck';

type Answer = Parameters<LobbyConnection['checkIfAlive']>[0];

const GOOD = [true, 1500] as const;
const SLOW = [true, 1501] as const;
const CLOSED = [false, 0] as const;

let answer: Answer | undefined;
let isAwaited: boolean;
let onGood: jest.Mock;
let check: ConnectionCheck;

function tell([isConnected, pingPongRtt]: readonly [boolean, number]): void {
  const callback = answer;
  answer = undefined;
  callback?.(isConnected, pingPongRtt);
}

beforeEach(() => {
  jest.useFakeTimers();
  answer = undefined;
  gameLobbyVariables.lobbyConnection = {
    checkIfAlive: (callback) => {
      answer = callback;
    },
  } as LobbyConnection;
  isAwaited = true;
  onGood = jest.fn();
  check = new ConnectionCheck(() => isAwaited, onGood);
});
afterEach(() => jest.useRealTimers());

test.each([
  ['good just about', GOOD, 1, false],
  ['too slow', SLOW, 0, true],
  ['lost', CLOSED, 0, true],
] as const)('a link that is %s', (_, link, joins, isVisible) => {
  check.start();
  tell(link);
  expect(onGood).toHaveBeenCalledTimes(joins);
  expect(check.state.get()).toMatchObject({ isVisible, retrying: false });
});

test('without a connection the player gets a way out instead of a search that never starts', () => {
  gameLobbyVariables.lobbyConnection = undefined;
  check.start();
  expect(check.state.get().isVisible).toBe(true);
});

test('while the player waits, the link is looked at until it is good', () => {
  check.start();
  tell(CLOSED);
  check.retry();
  for (let tries = 0; tries < 3; tries++) {
    tell(CLOSED);
    jest.runOnlyPendingTimers();
  }
  expect(check.state.get()).toMatchObject({ isVisible: true, retrying: true });
  tell(GOOD);
  jest.runAllTimers();
  expect(onGood).toHaveBeenCalledTimes(1);
  expect(check.state.get()).toMatchObject({ isVisible: false, retrying: false });
});

test('after two countdowns without an answer only the lobby is left, and nothing is joined', () => {
  check.start();
  tell(CLOSED);
  for (const retryCrossed of [false, true]) {
    check.retry();
    check.onTimerEnd();
    expect(check.state.get()).toMatchObject({ retryCrossed, buttonDisable: false });
  }
  tell(GOOD);
  expect(onGood).not.toHaveBeenCalled();
});

test('a good link that comes once nobody waits for it joins nothing', () => {
  check.start();
  isAwaited = false;
  tell(GOOD);
  expect(onGood).not.toHaveBeenCalled();
});
