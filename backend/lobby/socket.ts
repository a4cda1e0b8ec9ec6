import type { IncomingMessage } from 'node:http';
import { MessageType } from '@app/lobby/protocol/vocabulary';
import type { WebSocket } from 'ws';
import { onControl } from '../control';
import { now } from '../now';
import { accountOfSession, onSessionClosed } from '../sessions';
import { addConnection, type Connection, codec, openConnections, send } from './connections';
import { endSearch } from './matchmaking';
import { sendStatus } from './status';

/** The transport refuses the app's own codes, 1020 to 1090: they travel this much higher. */
const CODE_OFFSET = 3000;

const settings = {
  /** Milliseconds; a negative figure leaves pings unanswered. */
  pingDelay: 20,
  /** Players that are online besides those of this backend. */
  onlineElsewhere: 12_340,
};
onControl('lobbySocket', (changes) => Object.assign(settings, changes));

/** `{code, userId}` closes the lobby sockets of a player, or all, with one of the app's codes. */
onControl('closeLobby', ({ code, userId }) => {
  for (const connection of openConnections(Number(userId ?? 0))) {
    connection.close(Number(code ?? 1020) + CODE_OFFSET);
  }
});

/**
 * `{type, name, payload, userId}` sends any frame, such as type 13 with "ContestUpdate"; `{bytes}`
 * sends a list of bytes as it stands.
 */
onControl('push', ({ type, name, payload, userId, bytes }) => {
  for (const connection of openConnections(Number(userId ?? 0))) {
    if (Array.isArray(bytes)) {
      connection.send(Uint8Array.from(bytes));
    } else {
      const message = `schema.${name}` as 'schema.BattleMatchStatus';
      send(connection, Number(type), message, payload as object);
    }
  }
});

/**
 * Takes an app's lobby socket. Without a session that we know it still answers pings and the
 * online count: the app then learns from its next call that it has to sign in again.
 */
export function lobbySocket(socket: WebSocket, request: IncomingMessage): void {
  const query = new URL(request.url ?? '/', 'http://localhost').searchParams;
  const sid = query.get('connect.sid') ?? '';
  const connection: Connection = {
    userId: accountOfSession(sid)?.userId ?? 0,
    sid,
    host: request.headers.host ?? 'localhost',
    send: (frame) => socket.send(frame),
    close: (code) => socket.close(code),
  };
  const forget = addConnection(connection);
  socket.on('close', forget);
  socket.on('error', () => socket.terminate());
  socket.on('message', (data, isBinary) => {
    if (isBinary) {
      receive(connection, new Uint8Array(data as Buffer));
    }
  });
}

function receive(connection: Connection, bytes: Uint8Array): void {
  try {
    const { type, message } = codec.decode('schema.WSMessage', bytes);
    switch (type) {
      case MessageType.PING_REQUEST:
        answerPing(connection, codec.decode('schema.PingRequest', message).currentEpochTime);
        break;
      case MessageType.RECONN:
        sendStatus(connection);
        break;
      case MessageType.ONLINE_COUNT_REQUEST:
        send(connection, MessageType.ONLINE_COUNT_RESPONSE, 'schema.OnlineCountResponse', {
          onlinePlayerCount: settings.onlineElsewhere + openConnections().length,
        });
        break;
    }
  } catch {
    // Whoever sends rubbish gets no answer.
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

/** Nobody searches on, and pays, after signing out. */
onSessionClosed((sid) => {
  for (const connection of openConnections().filter((open) => open.sid === sid)) {
    const { userId } = connection;
    if (userId && openConnections(userId).every((open) => open.sid === sid)) {
      endSearch(userId);
    }
    connection.close(CODE_OFFSET + 1030);
  }
});
