import { APP_TYPE } from '@app/config/constants';
import { getBundleVersion } from '@app/config/environment';
import { MessageType } from '@app/protocol/lobby/vocabulary';
import type { Draft } from '@device/network/protobuf';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { crashReports } from '@device/services/crashReports';
import { getDecodedPayload, getEncodedPayload, type LobbyMessage } from './codec';

/** What each type of frame carries. Types that are missing here carry nothing. */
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

/** A type of frame that carries something. */
export type LoadedType = keyof ProtoType;
export type PayloadOf<T extends LoadedType> = LobbyMessage<ProtoType[T]>;

function isLoaded(type: number): type is LoadedType {
  return type in PROTO_TYPE;
}

let meta: { bundleVersion: string; appVersion: string; appType: string } | undefined;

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
      payload && isLoaded(type)
        ? getEncodedPayload(PROTO_TYPE[type], payload as Draft<PayloadOf<LoadedType>>)
        : undefined,
    meta,
  });
}

export type ReceivedMessage = {
  [T in LoadedType]: { type: T; uniqueId: string; data: PayloadOf<T> };
}[LoadedType];

/**
 * Reads a frame whole or not at all: none for one without content that we know, and for one that
 * can't be read, which is reported.
 */
export function decode(bytes: Uint8Array): ReceivedMessage | undefined {
  try {
    const { type, uniqueMessageId, message } = getDecodedPayload('schema.WSMessage', bytes);
    if (!isLoaded(type)) {
      return undefined;
    }
    const data = getDecodedPayload(PROTO_TYPE[type], message);
    return { type, uniqueId: uniqueMessageId, data } as ReceivedMessage;
  } catch (error) {
    crashReports.captureException(error, { from: 'lobbySocket' });
    return undefined;
  }
}
