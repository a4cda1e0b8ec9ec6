import { CLIENT_MSG_TYPE, PROTO_TYPE, SERVER_MSG_TYPE } from '@app/gametable/protocol/messageTypes';
import { gameTableCodec, type gameTableProtoSchema } from '@app/gametable/protocol/tableSchema';
import type { Draft, MessageName, RecordOf } from '@device/protobuf';

type Schema = typeof gameTableProtoSchema;
type Numbers = typeof SERVER_MSG_TYPE;
type Name = Extract<keyof Numbers, string>;
type Body<N extends Name> = `s2c.${(typeof PROTO_TYPE)[Numbers[N]]}` extends infer Full extends
  MessageName<Schema>
  ? Draft<RecordOf<Schema, Full>>
  : never;

/** A message for players, by name. */
export type ServerMessage = { [N in Name]: { name: N; body: Body<N> } }[Name];

let written = 0;

export function writeFrame({ name, body }: ServerMessage): Uint8Array {
  const type = SERVER_MSG_TYPE[name];
  const schemaName = `s2c.${PROTO_TYPE[type]}` as MessageName<Schema>;
  written += 1;
  return gameTableCodec.encode('baseMessage.WSMessage', {
    uniqueMessageId: String(written),
    type,
    message: gameTableCodec.encode(schemaName, body),
  });
}

type Said<N extends string> = {
  name: N;
  body: RecordOf<Schema, Extract<MessageName<Schema>, `c2s.${N}`>>;
};

/** What an app may say at the table. */
export type ClientMessage =
  | { name: 'ClientReady' }
  | Said<'PingRequest'>
  | Said<'InvokeAction'>
  | Said<'ForfeitGame'>
  | Said<'ChatSend'>
  | Said<'ForfeitTimerAction'>;

const SAID: readonly string[] = [
  'PingRequest',
  'InvokeAction',
  'ForfeitGame',
  'ChatSend',
  'ForfeitTimerAction',
];
const clientNames: Record<number, string | undefined> = CLIENT_MSG_TYPE;

/** Nothing for bytes that no app would send. */
export function readFrame(frame: Uint8Array): ClientMessage | undefined {
  try {
    const { type, message } = gameTableCodec.decode('baseMessage.WSMessage', frame);
    const name = clientNames[type] ?? '';
    if (name === 'ClientReady') {
      return { name };
    }
    const body =
      SAID.includes(name) && gameTableCodec.decode(`c2s.${name}` as 'c2s.ChatSend', message);
    return body ? ({ name, body } as ClientMessage) : undefined;
  } catch {
    return undefined;
  }
}
