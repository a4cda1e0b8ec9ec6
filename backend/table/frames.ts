/*
 * Translates between typed messages and the binary frames of a table. A frame has two layers: the
 * body is encoded with its own schema, and the resulting bytes travel inside a
 * `baseMessage.WSMessage`, whose numeric `type` tells the receiver which schema decodes them.
 */
import type { ServerMessages } from '@app/protocol/table/frames';
import { CLIENT_MSG_TYPE, PROTO_TYPE, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { gameTableCodec, type gameTableProtoSchema } from '@app/protocol/table/tableSchema';
import type { Draft, MessageName, RecordOf } from '@device/network/protobuf';

type Schema = typeof gameTableProtoSchema;

export type ServerMessage = {
  [Name in keyof ServerMessages]: { name: Name; body: Draft<ServerMessages[Name]> };
}[keyof ServerMessages];

/**
 * Shared by all tables and connections, so ids grow across the whole process and a single player
 * may see gaps.
 */
let frameCount = 0;

export function writeFrame({ name, body }: ServerMessage): Uint8Array {
  const type = SERVER_MSG_TYPE[name];
  const schemaName = `s2c.${PROTO_TYPE[type]}` as MessageName<Schema>;
  frameCount += 1;
  return gameTableCodec.encode('baseMessage.WSMessage', {
    uniqueMessageId: String(frameCount),
    type,
    message: gameTableCodec.encode(schemaName, body),
  });
}

/** Messages that an app may send, except `ClientReady`, which has no content. */
const CLIENT_MESSAGES = [
  'PingRequest',
  'InvokeAction',
  'ForfeitGame',
  'ChatSend',
  'ForfeitTimerAction',
] as const;
type ClientMessageName = (typeof CLIENT_MESSAGES)[number];

type ClientMessage =
  | { name: 'ClientReady' }
  | {
      [Name in ClientMessageName]: { name: Name; body: RecordOf<Schema, `c2s.${Name}`> };
    }[ClientMessageName];

/** Decodes a message of an app. Returns undefined for invalid bytes and unknown messages. */
export function readFrame(frame: Uint8Array): ClientMessage | undefined {
  try {
    const { type, message } = gameTableCodec.decode('baseMessage.WSMessage', frame);
    if (type === CLIENT_MSG_TYPE.ClientReady) {
      return { name: 'ClientReady' };
    }
    // A type outside the list leaves `name` undefined, which `name &&` then returns, so unknown
    // messages end like undecodable ones.
    const name = CLIENT_MESSAGES.find((known) => CLIENT_MSG_TYPE[known] === type);
    return name && ({ name, body: gameTableCodec.decode(`c2s.${name}`, message) } as ClientMessage);
  } catch {
    return undefined;
  }
}
