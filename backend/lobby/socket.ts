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
  openConnections,
  passOn,
  send,
} from './connections';
import { endSearch } from './matchmaking';
import { sendStatus } from './status';

/** The transport refuses the app's own codes, 1020 to 1090: they travel this much higher. */
const CODE_OFFSET = 3000;

const settings = {
  pingDelay: 20,
  onlineElsewhere: 12_340,
};
onControl(
  'lobbySocket',
  `{pingDelay, onlineElsewhere}: milliseconds until a ping is answered, below 0 for never; players
that are online besides those of this backend.`,
  (changes) => adjust(settings, changes),
);

function connectionsFor(userId: unknown): Connection[] {
  if (!isNone(userId) && !findAccount(Number(userId))) {
    throw new Error(`No such player: ${userId}`);
  }
  return openConnections(isNone(userId) ? undefined : Number(userId));
}

onControl(
  'closeLobby',
  '{code, userId}: closes the lobby sockets of a player, or all, with one of the app’s codes.',
  ({ userId, ...options }) => {
    const { code } = adjust({ code: 1020 }, options);
    for (const connection of connectionsFor(userId)) {
      connection.close(code + CODE_OFFSET);
    }
  },
);
onControl(
  'push',
  `{type, name, payload, bytes, userId}: sends a player, or all, any message, such as type 13 with
"ContestUpdate", or in its place a list of bytes as it stands.`,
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

/** The app opens no other one by itself, and learns from its next call that it has to sign in again. */
const SESSION_OVER = CODE_OFFSET + 1030;

/** Takes an app's lobby socket. One whose session has ended is closed once it asks how things stand. */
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
  const forget = addConnection(connection);
  socket.on('close', forget);
  socket.on('message', (data, isBinary) => {
    if (isBinary) {
      receive(connection, new Uint8Array(data as Buffer));
    }
  });
}

/** Bytes that no app would send change nothing. */
function receive(connection: Connection, bytes: Uint8Array): void {
  try {
    const { type, message } = codec.decode('schema.WSMessage', bytes);
    act(connection, type, message);
  } catch (error) {
    console.warn('Dropped a message of the lobby socket:', error);
  }
}

function act(connection: Connection, type: number, message: Uint8Array): void {
  switch (type) {
    case MessageType.PING_REQUEST:
      answerPing(connection, codec.decode('schema.PingRequest', message).currentEpochTime);
      break;
    case MessageType.RECONN:
      if (connection.userId) {
        sendStatus(connection);
        announceOwnLeaguesLater(connection.userId);
      } else {
        // "No game" would be said of nobody, and taken for the word about a game that still runs.
        connection.close(SESSION_OVER);
      }
      break;
    case MessageType.ONLINE_COUNT_REQUEST:
      send(connection, MessageType.ONLINE_COUNT_RESPONSE, 'schema.OnlineCountResponse', {
        onlinePlayerCount: settings.onlineElsewhere + openConnections().length,
      });
      break;
    default:
      passOn(connection, type, message);
  }
}

/** Never within the same millisecond, as no server on the far side of a network would. */
function answerPing(connection: Connection, requestMessageEpochTime: number): void {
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

/** Nobody searches on, and pays, after signing out; another phone of the player's may go on. */
onSessionClosed((sid, userId) => {
  const connections = openConnections(userId);
  if (!connections.some((open) => accountOfSession(open.sid))) {
    endSearch(userId);
  }
  for (const connection of connections.filter((open) => open.sid === sid)) {
    connection.close(SESSION_OVER);
  }
});
