import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { CLIENT_MSG_TYPE, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { gameTableCodec } from '@app/protocol/table/tableSchema';
import { gameLobbyVariables, type LobbyConnection } from '@app/store/gameLobbyVariables';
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

const mockSockets: MockSocket[] = [];
const mockTaken = jest.fn();
let mockIsWanted = () => true;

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
    mockTaken(type);
    mockIsWanted = shouldContinue;
  },
}));

jest.mock('../leaveTable');
jest.mock('@device/dialogs/alert');
jest.mock('@platform/core/utils/messages');

const toasts: string[] = [];
const current = () => mockSockets[mockSockets.length - 1] ?? fail();
const receive = (type: number, message: Uint8Array = new Uint8Array()) => {
  const { buffer } = new Uint8Array(
    gameTableCodec.encode('baseMessage.WSMessage', { type, message }),
  );
  current().handlers.message({ data: buffer });
};
/** Answers the next ping so many milliseconds after it was sent. */
const answerPing = (roundTrip: number) => {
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
  mockSockets.length = 0;
  toasts.length = 0;
  jest.clearAllMocks();
  manager = new GameTableWebSocketManager('ws://table', settings);
  current().handlers.open();
});
afterEach(() => manager.disposeWS());
uiEventEmitter.on('NETWORK_TOAST', ({ networkToastType }) => toasts.push(networkToastType));

test('a connection whose pings stay unanswered is replaced at the third tick', () => {
  jest.advanceTimersByTime(4499);
  expect([pings(), mockSockets.length, toasts]).toEqual([2, 1, []]);
  jest.advanceTimersByTime(1);
  expect([mockSockets.length, mockSockets[0]?.isAbandoned, toasts]).toEqual([
    2,
    true,
    ['NO_INTERNET'],
  ]);
  current().handlers.open();
  expect(toasts.at(-1)).toBe('INTERNET_IS_BACK');
});

test('a player who goes on in another window leaves this table and hears why, unless he sees the result', () => {
  current().handlers.close({ code: CLOSE_TYPE.NO_RECONN });
  expect(CloseConnectionAndNavigateToLobby).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(10_000);
  expect([pings(), mockSockets.length]).toEqual([0, 1]);

  manager = new GameTableWebSocketManager('ws://table', settings);
  current().handlers.open();
  receive(SERVER_MSG_TYPE.GameResult);
  current().handlers.close({ code: CLOSE_TYPE.NO_RECONN });
  expect(CloseConnectionAndNavigateToLobby).toHaveBeenCalledTimes(1);
  expect(showAlert).toHaveBeenCalledTimes(1);
  // The result may not have been handled yet.
  expect(mockIsWanted()).toBe(true);
});

test('a table that the server no longer knows is left, and not asked for again', () => {
  current().handlers.close({ code: 1008 });
  jest.advanceTimersByTime(10_000);
  expect(mockSockets).toHaveLength(1);
  expect(CloseConnectionAndNavigateToLobby).toHaveBeenCalledTimes(1);
});

/** The line breaks, and this many attempts to open it again fail as well. */
const failToReturn = (attempts: number) => {
  for (let closes = 0; closes <= attempts; closes += 1) {
    current().isOpen = false;
    current().handlers.close({ code: 1006 });
    jest.advanceTimersByTime(1000);
  }
};

test('a game that has ended without the player is left once its table is out of reach', () => {
  manager.onGameGone('Called off');
  failToReturn(1);
  expect(CloseConnectionAndNavigateToLobby).not.toHaveBeenCalled();
  manager.onGameGone('Called off');
  current().handlers.open();
  failToReturn(1);
  expect(CloseConnectionAndNavigateToLobby).not.toHaveBeenCalled();
  manager.onGameGone('Called off');
  failToReturn(0);
  expect(showToastMessage).toHaveBeenCalledWith('Called off');
  expect(CloseConnectionAndNavigateToLobby).toHaveBeenCalledTimes(1);
});

test('a table is waited for while the player is offline, but not for ever once the lobby answers', () => {
  const getP99 = jest.fn<number | undefined, []>();
  gameLobbyVariables.lobbyConnection = { getP99 } as Partial<LobbyConnection> as LobbyConnection;
  failToReturn(100);
  expect(CloseConnectionAndNavigateToLobby).not.toHaveBeenCalled();
  getP99.mockReturnValue(50);
  failToReturn(29);
  expect(CloseConnectionAndNavigateToLobby).not.toHaveBeenCalled();
  failToReturn(0);
  expect(CloseConnectionAndNavigateToLobby).toHaveBeenCalledTimes(1);
  gameLobbyVariables.lobbyConnection = undefined;
});

test('two slow answers of three make the connection weak', () => {
  for (const roundTrip of [100, 700, 800]) {
    answerPing(roundTrip);
  }
  expect(toasts).toEqual(['NONE', 'NONE', 'WEAK_INTERNET']);
  expect(manager.getP99()).toBe(700);
});

test('after the result there is no ping and no new connection, but the last words are heard', () => {
  receive(SERVER_MSG_TYPE.GameResult);
  jest.advanceTimersByTime(10_000);
  manager.close(CLOSE_TYPE.INTERNET_UNREACHABLE);
  receive(SERVER_MSG_TYPE.EndGame);
  expect([pings(), mockSockets.length, toasts]).toEqual([0, 1, []]);
  expect(mockTaken.mock.calls).toEqual([[SERVER_MSG_TYPE.GameResult], [SERVER_MSG_TYPE.EndGame]]);
});

test('a game that is over keeps its line until the result is there', () => {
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
  jest.advanceTimersByTime(10_000);
  expect(mockSockets).toHaveLength(2);
});

test('a frame that cannot be read is dropped, and the next one counts', () => {
  current().handlers.message({ data: new Uint8Array([255, 255]).buffer });
  receive(SERVER_MSG_TYPE.EndGame);
  expect(mockTaken.mock.calls).toEqual([[SERVER_MSG_TYPE.EndGame]]);
});

test('leaving the game is said, and then nothing more is heard, nor handled if it waits', () => {
  receive(SERVER_MSG_TYPE.EndGame);
  expect(mockIsWanted()).toBe(true);
  manager.sendMessage({}, CLIENT_MSG_TYPE.ForfeitGame);
  expect([current().sent.length, current().isAbandoned]).toEqual([1, true]);
  expect(mockIsWanted()).toBe(false);
});

function fail(): never {
  throw new Error('No connection');
}
