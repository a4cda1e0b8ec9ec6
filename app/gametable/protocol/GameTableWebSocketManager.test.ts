/*
 * Drives the real connection manager over a fake socket and a fake clock, and checks when it
 * replaces the connection, gives up or falls silent. Opening a socket adds an entry to
 * `mockSockets`, and the helpers act on the newest entry. Results are read from the frames sent,
 * the toasts on the event bus, and the mocked dispatch, lobby and alert calls. The setup leaves
 * one open connection, and time moves only when a test advances it.
 */
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { CLIENT_MSG_TYPE, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { gameTableCodec } from '@app/protocol/table/tableSchema';
import { syncForfeitedGame } from '@app/server/forfeitedGame';
import { type LobbyConnection, lobbyHolder } from '@app/store/lobbyConnection';
import { showAlert } from '@device/dialogs/alert';
import type { SocketHandlers } from '@device/network/socket';
import { uiEventEmitter } from '@platform/core/eventBus';
import { showToastMessage } from '@platform/core/utils/messages';
import { CloseConnectionAndNavigateToLobby } from '../leaveTable';
import { GameTableWebSocketManager } from './GameTableWebSocketManager';

interface MockSocket {
  handlers: SocketHandlers;
  sent: Uint8Array[];
  isOpen: boolean;
  isAbandoned: boolean;
}

/**
 * The `mock` prefix is required: Jest moves `jest.mock` calls above the imports and rejects
 * factories that use other outside variables.
 */
const mockSockets: MockSocket[] = [];
const mockHandled = jest.fn();
/**
 * The callback passed with the latest dispatched message. Tests call it later, as a message
 * waiting in the queue would.
 */
let mockShouldContinue = () => true;

jest.mock('@device/network/socket', () => ({
  openSocket: (_: string, handlers: SocketHandlers) => {
    const open = () => {
      socket.isOpen = true;
      handlers.open();
    };
    const socket: MockSocket = {
      handlers: { ...handlers, open },
      sent: [],
      isOpen: false,
      isAbandoned: false,
    };
    mockSockets.push(socket);
    return {
      // A getter, because tests change `isOpen` after the manager has received this object.
      get isOpen() {
        return socket.isOpen;
      },
      send: (frame: Uint8Array) => socket.sent.push(frame),
      close: () => {},
      abandon: () => {
        socket.isAbandoned = true;
      },
    };
  },
}));
jest.mock('./dispatch', () => ({
  processGameTableMessages: (type: number, _: object, shouldContinue: () => boolean) => {
    mockHandled(type);
    mockShouldContinue = shouldContinue;
  },
}));

jest.mock('../leaveTable');
jest.mock('@device/dialogs/alert');
jest.mock('@platform/core/utils/messages');

const toasts: string[] = [];
const current = () => mockSockets[mockSockets.length - 1] ?? fail();
const receive = (type: number, message: Uint8Array = new Uint8Array()) => {
  // The copy gets a buffer of exactly the frame's length. An encoder may return a view of a larger
  // buffer, whose `buffer` would bring in other bytes.
  const { buffer } = new Uint8Array(
    gameTableCodec.encode('baseMessage.WSMessage', { type, message }),
  );
  current().handlers.message({ data: buffer });
};
/** Replies to the next ping `roundTrip` milliseconds after it was sent. */
const replyToPing = (roundTrip: number) => {
  // The next timer is the ping, so the fake clock now shows when it was sent, which the reply has
  // to repeat. Keep `roundTrip` below `pingDuration`, or another ping goes out before the reply.
  jest.advanceTimersToNextTimer();
  const requestMessageEpochTime = Date.now();
  jest.advanceTimersByTime(roundTrip);
  receive(
    SERVER_MSG_TYPE.PingResponse,
    gameTableCodec.encode('s2c.PingResponse', { requestMessageEpochTime }),
  );
};
const settings = {
  pingThreshold: 600,
  pingDuration: 1500,
  maxConsecutivePingMisses: 2,
  socketAutoReconnInterval: 5000,
};
const pings = () =>
  mockSockets
    .flatMap(({ sent }) => sent)
    .filter(
      (frame) =>
        gameTableCodec.decode('baseMessage.WSMessage', frame).type === CLIENT_MSG_TYPE.PingRequest,
    ).length;

let manager: GameTableWebSocketManager;

beforeEach(() => {
  jest.useFakeTimers();
  // Must be emptied before the manager is created, because its constructor opens the first socket.
  mockSockets.length = 0;
  toasts.length = 0;
  jest.clearAllMocks();
  manager = new GameTableWebSocketManager('ws://table', settings);
  current().handlers.open();
});
afterEach(() => manager.disposeWS());
// Registered once for all tests, which is why `toasts` is emptied in place and not replaced.
uiEventEmitter.on('NETWORK_TOAST', ({ networkToastType }) => toasts.push(networkToastType));

test('a connection is replaced when two pings in a row had no reply', () => {
  // Pings go out after 1500 and 3000 ms. At 4500 ms, when the next one is due, both are
  // unanswered, which reaches `maxConsecutivePingMisses`.
  jest.advanceTimersByTime(4499);
  expect([pings(), mockSockets.length, toasts]).toEqual([2, 1, []]);
  jest.advanceTimersByTime(1);
  expect([mockSockets.length, mockSockets[0]?.isAbandoned, toasts]).toEqual([
    2,
    true,
    ['NO_INTERNET'],
  ]);
  current().handlers.open();
  expect(toasts.at(-1)).toBe('NO_INTERNET');
  // An open socket isn't enough to report that the internet is back: that takes the full state.
  // The empty message decodes to a state without end or result, so the game goes on.
  receive(SERVER_MSG_TYPE.GameState);
  expect(toasts.at(-1)).toBe('INTERNET_IS_BACK');
});

test('a game that is opened in another window closes here with an alert, unless the result has arrived', () => {
  current().handlers.close({ code: CLOSE_TYPE.NO_RECONN });
  expect(CloseConnectionAndNavigateToLobby).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(10_000);
  expect([pings(), mockSockets.length]).toEqual([0, 1]);

  manager = new GameTableWebSocketManager('ws://table', settings);
  current().handlers.open();
  // Both counts below stay at 1, from the first half of the test: after the result, the same close
  // code neither leaves the table nor shows another alert.
  receive(SERVER_MSG_TYPE.GameResult);
  current().handlers.close({ code: CLOSE_TYPE.NO_RECONN });
  expect(CloseConnectionAndNavigateToLobby).toHaveBeenCalledTimes(1);
  expect(showAlert).toHaveBeenCalledTimes(1);
  // The result may still be in the message queue.
  expect(mockShouldContinue()).toBe(true);
});

test('close code 1008 leads to the lobby, without a new connection', () => {
  current().handlers.close({ code: 1008 });
  jest.advanceTimersByTime(10_000);
  expect(mockSockets).toHaveLength(1);
  expect(CloseConnectionAndNavigateToLobby).toHaveBeenCalledTimes(1);
});

/** Loses the connection, and lets this many attempts to reconnect fail. */
const failToReconnect = (attempts: number) => {
  // The first close is the loss itself, so there is one more close than `attempts`: 0 gives one,
  // 29 gives thirty. The 1000 ms after each let the manager open the next socket, which
  // `current()` then returns.
  for (let closes = 0; closes <= attempts; closes += 1) {
    current().isOpen = false;
    current().handlers.close({ code: 1006 });
    jest.advanceTimersByTime(1000);
  }
};

test('after the lobby server has reported no game, the next failed connection leads to the lobby', () => {
  // Ignored, because the connection is still open. The second report comes while it is down, but
  // is cleared by the successful open. Only the third is still set at the next close.
  manager.onGameGone('Called off');
  failToReconnect(1);
  expect(CloseConnectionAndNavigateToLobby).not.toHaveBeenCalled();
  manager.onGameGone('Called off');
  current().handlers.open();
  failToReconnect(1);
  expect(CloseConnectionAndNavigateToLobby).not.toHaveBeenCalled();
  manager.onGameGone('Called off');
  failToReconnect(0);
  expect(showToastMessage).toHaveBeenCalledWith('Called off');
  expect(CloseConnectionAndNavigateToLobby).toHaveBeenCalledTimes(1);
});

test('more than 30 failed connections lead to the lobby, but only while the lobby server replies', () => {
  const getP99 = jest.fn<number | undefined, []>();
  lobbyHolder.lobbyConnection = { getP99 } as Partial<LobbyConnection> as LobbyConnection;
  // These are 101 closes, but without a latency from the lobby the count goes back to 0 each time.
  // Later, 30 closes bring it to 30, which is still allowed, and the next one makes 31.
  failToReconnect(100);
  expect(CloseConnectionAndNavigateToLobby).not.toHaveBeenCalled();
  getP99.mockReturnValue(50);
  failToReconnect(29);
  expect(CloseConnectionAndNavigateToLobby).not.toHaveBeenCalled();
  failToReconnect(0);
  expect(CloseConnectionAndNavigateToLobby).toHaveBeenCalledTimes(1);
  lobbyHolder.lobbyConnection = undefined;
});

test('two slow replies out of three show the toast about a weak connection', () => {
  for (const roundTrip of [100, 700, 800]) {
    replyToPing(roundTrip);
  }
  expect(toasts).toEqual(['NONE', 'NONE', 'WEAK_INTERNET']);
  expect(manager.getP99()).toBe(700);
});

test('after the result there are no pings and no new connections, but messages are still handled', () => {
  receive(SERVER_MSG_TYPE.GameResult);
  jest.advanceTimersByTime(10_000);
  manager.close(CLOSE_TYPE.INTERNET_UNREACHABLE);
  receive(SERVER_MSG_TYPE.EndGame);
  expect([pings(), mockSockets.length, toasts]).toEqual([0, 1, []]);
  expect(mockHandled.mock.calls).toEqual([[SERVER_MSG_TYPE.GameResult], [SERVER_MSG_TYPE.EndGame]]);
});

test('a game is ignored from its result on, even if the server still reports it', async () => {
  manager = new GameTableWebSocketManager('ws://finished', settings);
  expect(await syncForfeitedGame('ws://finished')).toBe(false);
  receive(SERVER_MSG_TYPE.GameResult);
  expect(await syncForfeitedGame('ws://finished')).toBe(true);
  manager.close(CLOSE_TYPE.NO_RECONN);
  expect(await syncForfeitedGame('ws://finished')).toBe(true);
  // A forfeit may still have to be sent again.
  manager = new GameTableWebSocketManager('ws://forfeited', settings);
  current().handlers.open();
  // Disposes the manager at once, so the close below doesn't mark the result as seen.
  manager.sendMessage({}, CLIENT_MSG_TYPE.ForfeitGame);
  manager.close(CLOSE_TYPE.NO_RECONN);
  expect(await syncForfeitedGame('ws://forfeited')).toBe(false);
});

test('a game that has ended still reconnects until its result has arrived', () => {
  receive(
    SERVER_MSG_TYPE.GameState,
    gameTableCodec.encode('s2c.GameState', { endGameInfo: '{"reason":"Time is over"}' }),
  );
  jest.advanceTimersByTime(4500);
  expect(mockSockets).toHaveLength(2);
  current().handlers.open();
  receive(
    SERVER_MSG_TYPE.GameState,
    gameTableCodec.encode('s2c.GameState', { gameResult: { showReInvestModal: true } }),
  );
  // Hides "no internet", but doesn't ask the player to continue.
  expect(toasts).toEqual(['NO_INTERNET', 'NONE']);
  jest.advanceTimersByTime(10_000);
  expect(mockSockets).toHaveLength(2);
});

test('an unreadable frame is dropped, and the next one is handled', () => {
  current().handlers.message({ data: new Uint8Array([255, 255]).buffer });
  receive(SERVER_MSG_TYPE.EndGame);
  expect(mockHandled.mock.calls).toEqual([[SERVER_MSG_TYPE.EndGame]]);
});

test('a forfeit is sent, then the connection closes and queued messages are dropped', () => {
  receive(SERVER_MSG_TYPE.EndGame);
  expect(mockShouldContinue()).toBe(true);
  manager.sendMessage({}, CLIENT_MSG_TYPE.ForfeitGame);
  // The one frame is the forfeit, which has to go out before the socket is abandoned.
  expect([current().sent.length, current().isAbandoned]).toEqual([1, true]);
  expect(mockShouldContinue()).toBe(false);
});

function fail(): never {
  throw new Error('No connection');
}
