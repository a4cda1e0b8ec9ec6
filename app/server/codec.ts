import { httpSchema } from '@app/protocol/lobby/httpSchema';
import { lobbySchema } from '@app/protocol/lobby/lobbySchema';
import { createCodec, type Draft, type MessageName, type RecordOf } from '@device/network/protobuf';
import { crashReports } from '@device/services/crashReports';

const lobbyProtoSchema = { ...lobbySchema, ...httpSchema };
type Schema = typeof lobbyProtoSchema;
type Name = MessageName<Schema>;

/** The decoded form of a message. `N` is its full name, such as `schema.PingRequest`. */
export type LobbyMessage<N extends Name> = RecordOf<Schema, N>;

const protoRoot = createCodec(lobbyProtoSchema);

/** Never throws. If the fields can't be encoded, reports the error and returns an empty message. */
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

/** Throws if the bytes can't be decoded as this message. */
export function getDecodedPayload<N extends Name>(name: N, bytes: Uint8Array): LobbyMessage<N> {
  return protoRoot.decode(name, bytes);
}
