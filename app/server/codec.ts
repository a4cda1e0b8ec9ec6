import { httpSchema } from '@app/protocol/lobby/httpSchema';
import { lobbySchema } from '@app/protocol/lobby/lobbySchema';
import { createCodec, type Draft, type MessageName, type RecordOf } from '@device/network/protobuf';
import { crashReports } from '@device/services/crashReports';

const lobbyProtoSchema = { ...lobbySchema, ...httpSchema };
type Schema = typeof lobbyProtoSchema;
type Name = MessageName<Schema>;

/** The record of a message, by its full name. */
export type LobbyMessage<N extends Name> = RecordOf<Schema, N>;

const protoRoot = createCodec(lobbyProtoSchema);

/** Fields that don't fit their message leave it empty; the server then answers as to a bare one. */
export function getEncodedPayload<N extends Name>(
  name: N,
  fields: Draft<LobbyMessage<N>>,
): Uint8Array {
  try {
    return protoRoot.encode(name, fields);
  } catch (error) {
    crashReports.captureException(error, { name });
    return new Uint8Array();
  }
}

/** Throws when the bytes can't be such a message. */
export function getDecodedPayload<N extends Name>(name: N, bytes: Uint8Array): LobbyMessage<N> {
  return protoRoot.decode(name, bytes);
}
