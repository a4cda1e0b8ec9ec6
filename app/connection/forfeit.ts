import { decodeWSMessage, encodeWSMessage } from '@app/protocol/table/frames';
import { CLIENT_MSG_TYPE, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { openSocket } from '@device/network/socket';
import { uuid } from '@device/tools/uuid';
import { CLOSE_TYPE, REFUSED_CODE } from './vocabulary';

/** Maximum time for opening the connection and receiving the reply together. */
const FORFEIT_TIMEOUT_MS = 10_000;

/**
 * Gives up a game, over a new connection to its table. Resolves with true if the server has
 * received the forfeit, or no longer knows the game.
 */
export function forfeit(battleURL: string): Promise<boolean> {
  return new Promise((resolve) => {
    const finish = (isDone: boolean) => {
      clearTimeout(timer);
      socket.close(CLOSE_TYPE.NO_RECONN);
      resolve(isDone);
    };
    const send = (type: number, payload = {}) =>
      socket.send(encodeWSMessage(payload, type, uuid()));
    const socket = openSocket(battleURL, {
      open() {
        send(CLIENT_MSG_TYPE.ForfeitGame);
        // The server handles messages in order, so a reply to the ping proves the forfeit arrived.
        send(CLIENT_MSG_TYPE.PingRequest, { currentEpochTime: Date.now(), timeElapsed: 1 });
      },
      message({ data }) {
        if (isPingResponse(data)) {
          finish(true);
        }
      },
      close: ({ code }) => finish(code === REFUSED_CODE),
      error() {},
    });
    const timer = setTimeout(() => finish(false), FORFEIT_TIMEOUT_MS);
  });
}

function isPingResponse(data: ArrayBuffer): boolean {
  try {
    return decodeWSMessage(new Uint8Array(data)).type === SERVER_MSG_TYPE.PingResponse;
  } catch {
    return false;
  }
}
