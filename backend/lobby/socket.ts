/**
 * The lobby socket, over which apps receive the state of their search or game.
 *
 * - The app sends RECONN after each connection, and when it needs the current state again. The
 *   reply is a BATTLE_MATCH_STATUS, which also follows each change.
 * - The session id is part of the socket's URL. Without a valid session the socket is closed at the
 *   first RECONN.
 * - Pings measure the latency and synchronise the app's clock.
 */

import type { IncomingMessage } from 'node:http';
import { MessageType } from '@app/protocol/lobby/vocabulary';
import type { WebSocket } from 'ws';
import { findAccount } from '../accounts';
import { announceOwnLeaguesLater } from '../announcements';
import { now } from '../clock';
import { adjust, isNone, onControl } from '../control';
import { accountOfSession, onSessionClosed } from '../sessions';
import {
  addConnection,
  type Connection,
  codec,
  dispatchMessage,
  openConnections,
  send,
} from './connections';
import { endSearch } from './matchmaking';
import { sendStatus } from './status';

/**
 * WebSocket libraries refuse the app's own close codes, 1020 to 1090. So they are sent as 4020 to
 * 4090, and the app converts them back.
 */
const CODE_OFFSET = 3000;

const settings = {
  pingDelay: 20,
  onlineElsewhere: 12_340,
};
onControl(
  'lobbySocket',
  `{pingDelay, onlineElsewhere}: milliseconds until a ping is answered (-1 for never), and the number of simulated
players that are shown as online.`,
  (changes) => adjust(settings, changes),
);

function connectionsFor(userId: unknown): Connection[] {
  if (!isNone(userId) && !findAccount(Number(userId))) {
    throw new Error(`Unknown player: ${userId}`);
  }
  return openConnections(isNone(userId) ? undefined : Number(userId));
}

onControl(
  'closeLobby',
  '{code, userId}: closes the lobby sockets of one player, or all, with a close code of the app, 1020 to 1090.',
  ({ userId, ...options }) => {
    const { code } = adjust({ code: 1020 }, options);
    for (const connection of connectionsFor(userId)) {
      connection.close(code + CODE_OFFSET);
    }
  },
);
onControl(
  'push',
  `{type, name, payload, bytes, userId}: sends any lobby message to one player, or to all. Type and name belong
together, such as 13 and "ContestUpdate". {bytes} is sent instead, as it is: an array of numbers.`,
  ({ type, name, payload, userId, bytes }) => {
    for (const connection of connectionsFor(userId)) {
      if (Array.isArray(bytes)) {
        connection.send(Uint8Array.from(bytes));
      } else {
        const message = `schema.${name}` as 'schema.BattleMatchStatus';
        send(connection, Number(type), message, payload as object);
      }
    }
  },
);

/**
 * With this close code the app does not reconnect. Its next API call tells it that the session has
 * ended.
 */
const SESSION_OVER = CODE_OFFSET + 1030;

export function lobbySocket(socket: WebSocket, request: IncomingMessage): void {
  const query = new URL(request.url ?? '/', 'http://localhost').searchParams;
  const sid = query.get('connect.sid') ?? '';
  const connection: Connection = {
    userId: accountOfSession(sid)?.userId ?? 0,
    sid,
    host: request.headers.host ?? 'localhost',
    send: (frame) => socket.send(frame),
    onceArrived(act) {
      socket.once('pong', act);
      socket.ping();
    },
    close: (code) => socket.close(code),
  };
  const removeConnection = addConnection(connection);
  socket.on('close', removeConnection);
  socket.on('message', (data, isBinary) => {
    if (isBinary) {
      receive(connection, new Uint8Array(data as Buffer));
    }
  });
}

/** Handles a message of the app. Invalid ones are logged and ignored. */
function receive(connection: Connection, bytes: Uint8Array): void {
  try {
    const { type, message } = codec.decode('schema.WSMessage', bytes);
    handleMessage(connection, type, message);
  } catch (error) {
    console.warn('Ignored an invalid message on the lobby socket:', error);
  }
}

function handleMessage(connection: Connection, type: number, message: Uint8Array): void {
  switch (type) {
    case MessageType.PING_REQUEST:
      sendPong(connection, codec.decode('schema.PingRequest', message).currentEpochTime);
      break;
    case MessageType.RECONN:
      if (connection.userId) {
        sendStatus(connection);
        announceOwnLeaguesLater(connection.userId);
      } else {
        // Without a player there is no status to send: the app would take "no game" for the end of
        // a running game.
        connection.close(SESSION_OVER);
      }
      break;
    case MessageType.ONLINE_COUNT_REQUEST:
      send(connection, MessageType.ONLINE_COUNT_RESPONSE, 'schema.OnlineCountResponse', {
        onlinePlayerCount: settings.onlineElsewhere + openConnections().length,
      });
      break;
    default:
      dispatchMessage(connection, type, message);
  }
}

/**
 * Replies after `pingDelay`, like a distant server. The server's time is taken in the middle of the
 * delay.
 */
function sendPong(connection: Connection, requestMessageEpochTime: number): void {
  if (settings.pingDelay < 0) {
    return;
  }
  const half = settings.pingDelay / 2;
  setTimeout(() => {
    const serverEpochTime = now();
    setTimeout(() => {
      send(connection, MessageType.PING_RESPONSE, 'schema.PingResponse', {
        requestMessageEpochTime,
        serverEpochTime,
      });
    }, half);
  }, half);
}

/**
 * Ends the player's search at sign-out, so that no fee is paid for it. The search goes on if
 * another phone of the player is connected.
 */
onSessionClosed((sid, userId) => {
  const connections = openConnections(userId);
  if (!connections.some((open) => accountOfSession(open.sid))) {
    endSearch(userId);
  }
  for (const connection of connections.filter((open) => open.sid === sid)) {
    connection.close(SESSION_OVER);
  }
});
