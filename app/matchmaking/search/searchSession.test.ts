import { gameLobbyVariables, type LobbyConnection } from '@app/store/gameLobbyVariables';
import { SearchSession } from './searchSession';

type Answer = Parameters<LobbyConnection['checkIfAlive']>[0];

const GOOD = [true, 1500] as const;
const SLOW = [true, 1501] as const;
const CLOSED = [false, 0] as const;

let answer: Answer | undefined;
let join: jest.Mock<Promise<void>>;
let session: SearchSession;

const linkCheck = () => session.state.get().linkCheck;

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
  join = jest.fn(async () => {});
  session = new SearchSession(join);
});
afterEach(() => jest.useRealTimers());

test.each([
  ['good just about', GOOD, 1, false],
  ['too slow', SLOW, 0, true],
  ['lost', CLOSED, 0, true],
] as const)('a link that is %s', (_, link, joins, isVisible) => {
  session.start();
  tell(link);
  expect(join).toHaveBeenCalledTimes(joins);
  expect(linkCheck()).toMatchObject({ isVisible, retrying: false });
});

test('without a connection the player gets a way out instead of a search that never starts', () => {
  gameLobbyVariables.lobbyConnection = undefined;
  session.start();
  expect(linkCheck().isVisible).toBe(true);
});

test('while the player waits, the link is looked at until it is good', () => {
  session.start();
  tell(CLOSED);
  session.retryLink();
  for (let tries = 0; tries < 3; tries++) {
    tell(CLOSED);
    jest.runOnlyPendingTimers();
  }
  expect(linkCheck()).toMatchObject({ isVisible: true, retrying: true });
  tell(GOOD);
  jest.runAllTimers();
  expect(join).toHaveBeenCalledTimes(1);
  expect(linkCheck()).toMatchObject({ isVisible: false, retrying: false });
});

test('after two countdowns without an answer only the lobby is left, and nothing is joined', () => {
  session.start();
  tell(CLOSED);
  for (const retryCrossed of [false, true]) {
    session.retryLink();
    session.onRetryTimerEnd();
    expect(linkCheck()).toMatchObject({ retryCrossed, buttonDisable: false });
  }
  tell(GOOD);
  expect(join).not.toHaveBeenCalled();
});

test.each<[string, () => void]>([
  ['asked to leave', () => session.requestLeave()],
  ['been out of touch for too long to play', () => session.onSeatLost()],
])('a good link that comes once the player has %s joins nothing', (_, change) => {
  session.start();
  change();
  tell(GOOD);
  expect(join).not.toHaveBeenCalled();
});

test('a search that is minimised before its link was found good is joined all the same', () => {
  session.start();
  session.dispose();
  tell(GOOD);
  expect(join).toHaveBeenCalledTimes(1);
});
