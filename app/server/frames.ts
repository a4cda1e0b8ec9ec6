/*
 * Turns messages into the binary frames of the lobby connection and back. A frame is an envelope,
 * `schema.WSMessage`, whose `message` field holds the separately encoded content. `PROTO_TYPE`
 * links the number in the envelope to the schema of the content, for both directions and for the
 * types. A new type of frame with content needs an entry there, or `encode` leaves out its payload
 * and `decode` ignores it.
 */
import { APP_TYPE } from '@app/config/constants';
import { getBundleVersion } from '@app/config/environment';
import { MessageType } from '@app/protocol/lobby/vocabulary';
import type { Draft } from '@device/network/protobuf';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { crashReports } from '@device/services/crashReports';
import { getDecodedPayload, getEncodedPayload, type LobbyMessage } from './codec';

/** Protocol Buffers message that each type of frame contains. All other types have no content. */
const PROTO_TYPE = {
  [MessageType.BATTLE_MATCH_STATUS]: 'schema.BattleMatchStatus',
  [MessageType.PING_REQUEST]: 'schema.PingRequest',
  [MessageType.PING_RESPONSE]: 'schema.PingResponse',
  [MessageType.ONLINE_COUNT_RESPONSE]: 'schema.OnlineCountResponse',
  [MessageType.CONTEST_UPDATE]: 'schema.ContestUpdate',
  [MessageType.CONTEST_FLOATING_TILE]: 'schema.ContestFloatingTile',
  [MessageType.CONTEST_MATCHMAKING_UPDATE]: 'schema.ContestMatchmakingUpdate',
  [MessageType.CONTEST_COMMS_STATUS]: 'schema.ContestCommsStatus',
  [MessageType.LEADERBOARD_END_GAME_RANKS_INFO]: 'schema.LeaderboardEndGameRanksInfo',
  [MessageType.LEADERBOARD_NOTIFICATION]: 'schema.LeaderboardNotification',
  [MessageType.LEADERBOARD_TOURNAMENT_INFO_UPDATE]: 'schema.LeaderboardTournamentInfoUpdate',
  [MessageType.IN_APP_NOTIFICATION_REQUEST]: 'schema.InAppNotificationRequest',
  [MessageType.IN_APP_NOTIFICATION_RESPONSE]: 'schema.InAppNotificationResponse',
  [MessageType.TEMPLATE_UPDATE]: 'schema.TemplateTilesUpdate',
  [MessageType.TOURNAMENT_TEMPLATE_UPDATE]: 'schema.TournamentTilesUpdate',
} as const;
type ProtoType = typeof PROTO_TYPE;

/** A type of frame that has content. */
export type TypeWithContent = keyof ProtoType;
/**
 * For `CONTEST_UPDATE`, this is the decoded form of `schema.ContestUpdate`.
 */
export type PayloadOf<T extends TypeWithContent> = LobbyMessage<ProtoType[T]>;

/**
 * Also narrows the number, so that it can be used as a key of `PROTO_TYPE`.
 */
function hasContent(type: number): type is TypeWithContent {
  return type in PROTO_TYPE;
}

/**
 * Filled by the first `encode` and then reused for all later frames.
 */
let meta: { bundleVersion: string; appVersion: string; appType: string } | undefined;

/**
 * A payload for a type without content is dropped without an error. Content that can't be encoded
 * doesn't throw either: the codec reports it, and the frame goes out with empty content.
 */
export function encode(type: number, payload?: object): Uint8Array {
  meta ??= {
    bundleVersion: getBundleVersion(),
    appVersion: getDeviceInfo().appVersion,
    appType: APP_TYPE,
  };
  return getEncodedPayload('schema.WSMessage', {
    uniqueMessageId: String(Date.now()),
    type,
    message:
      payload && hasContent(type)
        ? getEncodedPayload(PROTO_TYPE[type], payload as Draft<PayloadOf<TypeWithContent>>)
        : undefined,
    meta,
  });
}

/**
 * A union with one member per type, so that checking `type` also narrows `data`.
 */
export type ReceivedMessage = {
  [T in TypeWithContent]: { type: T; uniqueId: string; data: PayloadOf<T> };
}[TypeWithContent];

/**
 * Returns undefined if the frame is of an unknown type or has no content. Also if it is damaged, and
 * then reports the error.
 */
export function decode(bytes: Uint8Array): ReceivedMessage | undefined {
  try {
    const { type, uniqueMessageId, message } = getDecodedPayload('schema.WSMessage', bytes);
    // Checked before the content is decoded, so an unknown type isn't reported as an error.
    if (!hasContent(type)) {
      return undefined;
    }
    const data = getDecodedPayload(PROTO_TYPE[type], message);
    // The cast is needed because TypeScript doesn't see that `type` and `data` belong together.
    return { type, uniqueId: uniqueMessageId, data } as ReceivedMessage;
  } catch (error) {
    crashReports.captureException(error, { from: 'lobbySocket' });
    return undefined;
  }
}
