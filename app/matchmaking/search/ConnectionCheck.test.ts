import { type LobbyConnection, lobbyHolder } from '@app/store/lobbyConnection';
import { ConnectionCheck } from './ConnectionCheck';

jest.mock('@device/phone/appState');
const { leaveApp } = jest.requireMock('@device/phone/appState');

type PingCallback = Parameters<LobbyConnection['checkIfAlive']>[0];

const GOOD = [true, 1500] as const;
const SLOW = [true, 1501] as const;
const CLOSED = [false, 0] as const;
const HOUR_MS = 3_600_000;

let pendingCallback: PingCallback | undefined;
let isWaiting: boolean;
let onGood: jest.Mock;
let check: ConnectionCheck;

function reply([isConnected, pingPongRtt]: readonly [boolean, number]): void {
  const callback = pendingCallback;
  pendingCallback = undefined;
  callback?.(isConnected, pingPongRtt);
}

beforeEach(() => {
  jest.useFakeTimers();
  pendingCallback = undefined;
  lobbyHolder.lobbyConnection = {
    checkIfAlive: (callback) => {
      pendingCallback = callback;
    },
  } as LobbyConnection;
  isWaiting = true;
  onGood = jest.fn();
  check = new ConnectionCheck(() => isWaiting, onGood);
});
afterEach(() => jest.useRealTimers());

test.each([
  ['just good enough leads to a join', GOOD, 1, false],
  ['too slow opens the dialog', SLOW, 0, true],
  ['lost opens the dialog', CLOSED, 0, true],
] as const)('a connection that is %s', (_, connection, joins, isVisible) => {
  check.start();
  reply(connection);
  expect(onGood).toHaveBeenCalledTimes(joins);
  expect(check.state.get()).toMatchObject({ isVisible, retrying: false });
});

test('without a lobby connection the dialog opens, so that the player can leave', () => {
  lobbyHolder.lobbyConnection = undefined;
  check.start();
  expect(check.state.get().isVisible).toBe(true);
});

test('a retry checks the connection repeatedly until it is good', () => {
  check.start();
  reply(CLOSED);
  check.retry();
  for (let tries = 0; tries < 3; tries++) {
    reply(CLOSED);
    jest.runOnlyPendingTimers();
  }
  expect(check.state.get()).toMatchObject({ isVisible: true, retrying: true });
  reply(GOOD);
  jest.runAllTimers();
  expect(onGood).toHaveBeenCalledTimes(1);
  expect(check.state.get()).toMatchObject({ isVisible: false, retrying: false });
});

test('after two retries without a reply, only the lobby is left and a late reply joins nothing', () => {
  check.start();
  reply(CLOSED);
  for (const retryCrossed of [false, true]) {
    check.retry();
    check.onTimerEnd();
    expect(check.state.get()).toMatchObject({ retryCrossed, buttonDisable: false });
  }
  reply(GOOD);
  expect(onGood).not.toHaveBeenCalled();
});

test('a player who returns hours later has to press Retry before the join takes the fee', () => {
  check.start();
  reply(CLOSED);
  check.retry();
  // Phones stop timers in the background.
  leaveApp();
  jest.setSystemTime(Date.now() + HOUR_MS);
  reply(GOOD);
  expect(onGood).not.toHaveBeenCalled();
  expect(check.state.get()).toMatchObject({ isVisible: true, retrying: false });
  check.retry();
  reply(GOOD);
  expect(onGood).toHaveBeenCalledTimes(1);
});

test('a good connection joins nothing if the player no longer waits', () => {
  check.start();
  isWaiting = false;
  reply(GOOD);
  expect(onGood).not.toHaveBeenCalled();
});
