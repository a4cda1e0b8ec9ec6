import type { MessageName, RecordOf } from '@device/network/protobuf';
import { PROTO_TYPE, type SERVER_MSG_TYPE } from './messageTypes';
import { gameTableCodec, type gameTableProtoSchema } from './tableSchema';

type Schema = typeof gameTableProtoSchema;
type Numbers = typeof SERVER_MSG_TYPE;
type ServerName = Extract<keyof Numbers, string>;

/** Types of the decoded server messages, by message name. */
export type ServerMessages = {
  [Name in ServerName]: `s2c.${(typeof PROTO_TYPE)[Numbers[Name]]}` extends infer Full extends
    MessageName<Schema>
    ? RecordOf<Schema, Full>
    : never;
};

export interface ServerFrame {
  uniqueMessageId: string;
  ackMode: number;
  type: number;
  /** Undefined if the schema doesn't know the type. */
  message: object | undefined;
}

const names: Record<number, string | undefined> = PROTO_TYPE;

/** Encodes a client message. Throws if a field has the wrong type. */
export function encodeWSMessage(payload: object, type: number, messageId: string): Uint8Array {
  const name = names[type];
  return gameTableCodec.encode('baseMessage.WSMessage', {
    uniqueMessageId: messageId,
    type,
    ...(name && { message: gameTableCodec.encode(`c2s.${name}` as MessageName<Schema>, payload) }),
  });
}

/** Decodes a server message. Throws if the bytes are invalid. */
export function decodeWSMessage(bytes: Uint8Array): ServerFrame {
  const { message, ...envelope } = gameTableCodec.decode('baseMessage.WSMessage', bytes);
  const name = names[envelope.type];
  return {
    ...envelope,
    message: name && gameTableCodec.decode(`s2c.${name}` as MessageName<Schema>, message),
  } as ServerFrame;
}
