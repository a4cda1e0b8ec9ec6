import { lobbySchema } from '@app/protocol/lobby/lobbySchema';
import { createCodec, type Draft, type MessageName, type RecordOf } from '@device/network/protobuf';
import { withAbsoluteUrls } from '../absoluteUrls';
import { now } from '../clock';

export const codec = createCodec(lobbySchema);
type Name = MessageName<typeof lobbySchema>;

/** One open socket of a player's app. */
export interface Connection {
  /** 0 for whoever isn't signed in. */
  userId: number;
  sid: string;
  /** The host that the app called; whatever else it is to call stands there too. */
  host: string;
  send(frame: Uint8Array): void;
  /** Acts when all that was sent before has reached the app, which a dead line never tells. */
  onceArrived(act: () => void): void;
  close(code: number): void;
}

const connections = new Set<Connection>();

/** Answers the function that takes the connection off again. */
export function addConnection(connection: Connection): () => void {
  connections.add(connection);
  return () => connections.delete(connection);
}

/** Of one player, or of all. */
export function openConnections(userId?: number): Connection[] {
  return [...connections].filter(
    (connection) => userId === undefined || connection.userId === userId,
  );
}

export function send<N extends Name>(
  connection: Connection,
  type: number,
  name: N,
  payload: Draft<RecordOf<typeof lobbySchema, N>>,
): void {
  const message = codec.encode(name, withAbsoluteUrls(payload, connection.host));
  const frame = { uniqueMessageId: String(now()), type, message };
  connection.send(codec.encode('schema.WSMessage', frame));
}

type MessageHandler = (connection: Connection, message: Uint8Array) => void;
const messageHandlers = new Map<number, MessageHandler[]>();

/** Hears the apps' messages of one type. */
export function onMessage<N extends Name>(
  type: number,
  name: N,
  hear: (connection: Connection, payload: RecordOf<typeof lobbySchema, N>) => void,
): void {
  const decodeAndHandle: MessageHandler = (connection, message) =>
    hear(connection, codec.decode(name, message));
  messageHandlers.set(type, [...(messageHandlers.get(type) ?? []), decodeAndHandle]);
}

export function passOn(connection: Connection, type: number, message: Uint8Array): void {
  for (const hear of messageHandlers.get(type) ?? []) {
    hear(connection, message);
  }
}
