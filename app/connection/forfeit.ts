import { decodeWSMessage, encodeWSMessage } from '@app/protocol/table/frames';
import { CLIENT_MSG_TYPE, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { openSocket } from '@device/network/socket';
import { uuid } from '@device/tools/uuid';
import { CLOSE_TYPE, REFUSED } from './vocabulary';

/** Milliseconds for the connection and the answer. */
const FORFEIT_TIMEOUT_MS = 10_000;

/**
 * Tells a table's server that the player gives the game up, over a connection of its own; answers
 * whether it has arrived. A server that refuses the seat has nothing left to hear.
 */
export function forfeit(battleURL: string): Promise<boolean> {
  return new Promise((answer) => {
    const end = (hasArrived: boolean) => {
      clearTimeout(timer);
      socket.close(CLOSE_TYPE.NO_RECONN);
      answer(hasArrived);
    };
    const say = (type: number, payload = {}) => socket.send(encodeWSMessage(payload, type, uuid()));
    const socket = openSocket(battleURL, {
      open() {
        say(CLIENT_MSG_TYPE.ForfeitGame);
        // Answered in turn: what was said before it has been heard then.
        say(CLIENT_MSG_TYPE.PingRequest, { currentEpochTime: Date.now(), timeElapsed: 1 });
      },
      message({ data }) {
        if (isPingResponse(data)) {
          end(true);
        }
      },
      close: ({ code }) => end(code === REFUSED),
      error() {},
    });
    const timer = setTimeout(() => end(false), FORFEIT_TIMEOUT_MS);
  });
}

function isPingResponse(data: ArrayBuffer): boolean {
  try {
    return decodeWSMessage(new Uint8Array(data)).type === SERVER_MSG_TYPE.PingResponse;
  } catch {
    return false;
  }
}
