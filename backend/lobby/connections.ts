import { lobbySchema } from '@app/protocol/lobby/lobbySchema';
import { createCodec, type Draft, type MessageName, type RecordOf } from '@device/protobuf';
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
  close(code: number): void;
}

const connections = new Set<Connection>();
const lastHosts = new Map<number, string>();

/** Answers the function that takes the connection off again. */
export function addConnection(connection: Connection): () => void {
  connections.add(connection);
  lastHosts.set(connection.userId, connection.host);
  return () => connections.delete(connection);
}

/** The host that the player's app calls, also while its line is down. */
export function hostOf(userId: number): string | undefined {
  return lastHosts.get(userId);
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
  const message = codec.encode(name, payload);
  const frame = { uniqueMessageId: String(now()), type, message };
  connection.send(codec.encode('schema.WSMessage', frame));
}
