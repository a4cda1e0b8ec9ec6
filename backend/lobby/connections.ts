import { lobbySchema } from '@app/protocol/lobby/lobbySchema';
import { createCodec, type Draft, type MessageName, type RecordOf } from '@device/network/protobuf';
import { withAbsoluteUrls } from '../absoluteUrls';
import { now } from '../clock';

export const codec = createCodec(lobbySchema);
type Name = MessageName<typeof lobbySchema>;

/** An open lobby socket of a player's app. */
export interface Connection {
  /** 0 without a valid session. */
  userId: number;
  sid: string;
  /** Host by which the app reached the backend. URLs in messages to this app use the same one. */
  host: string;
  send(frame: Uint8Array): void;
  /**
   * Calls `act` once the app has received everything sent so far. Never calls it if the connection
   * is dead.
   */
  onceArrived(act: () => void): void;
  close(code: number): void;
}

const connections = new Set<Connection>();

/** Adds a connection, and returns the function that removes it. */
export function addConnection(connection: Connection): () => void {
  connections.add(connection);
  return () => connections.delete(connection);
}

/** Returns the open connections of one player, or of all players. */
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

/** Registers a handler for messages of one type that apps send. */
export function onMessage<N extends Name>(
  type: number,
  name: N,
  handler: (connection: Connection, payload: RecordOf<typeof lobbySchema, N>) => void,
): void {
  const decodeAndHandle: MessageHandler = (connection, message) =>
    handler(connection, codec.decode(name, message));
  messageHandlers.set(type, [...(messageHandlers.get(type) ?? []), decodeAndHandle]);
}

export function dispatchMessage(connection: Connection, type: number, message: Uint8Array): void {
  for (const handler of messageHandlers.get(type) ?? []) {
    handler(connection, message);
  }
}
