/*
 * Describes the lobby socket's messages as data, and derives TypeScript types from the same
 * constant, so a changed field changes its type too. Each field is a pair of its protobuf number
 * and its type, where `[]` marks a list and other names refer to an enum or message of this
 * schema. The number identifies a field in the bytes, so renaming a field is harmless to the
 * server, but renumbering it is not. Gaps are allowed: `WSMessage` has no field 2. `as const`
 * keeps the literal names and types from which `RecordOf` works, while `satisfies` checks the
 * structure.
 */
import type { Descriptor, Draft, RecordOf } from '@device/network/protobuf';
import {
  BATTLE_REWARD_TYPE,
  BATTLE_TYPE,
  CONTEST_STATUS,
  CONTEST_TYPE,
  MATCH_STATUS,
  MessageType,
  RematchState,
} from './vocabulary';

/**
 * Messages of the lobby's WebSocket connection, in both directions. `WSMessage` is the envelope,
 * and its `message` contains one of the others. Times that are strings contain milliseconds since
 * 1970.
 */
export const lobbySchema = {
  schema: {
    enums: {
      AckMode: { NOT_REQ: 0, SYNC: 1, ASYNC: 2 },
      BATTLE_REWARD_TYPE,
      BATTLE_TYPE,
      CONTEST_STATUS,
      CONTEST_TYPE,
      MATCH_STATUS,
      MessageGroup: { CASUAL_MATCHMAKING: 0, WALLET_UPDATE: 1, CASUAL_TOURNAMENT: 2 },
      MessageType: {
        ...MessageType,
        LOBBY_PROMO_CARDS_REQUEST: 25,
        LOBBY_PROMO_CARDS_RESPONSE: 26,
      },
      PopupType: { USER_ACTION_POPUP: 0, TOAST: 1 },
      RematchState,
    },
    messages: {
      WSMessage: {
        uniqueMessageId: [1, 'string'],
        type: [3, 'MessageType'],
        message: [4, 'bytes'],
        msgGroup: [5, 'MessageGroup'],
        meta: [6, 'WSMessageMeta'],
      },
      WSMessageMeta: {
        bundleVersion: [1, 'string'],
        appVersion: [2, 'string'],
        appType: [3, 'string'],
      },
      PingRequest: { currentEpochTime: [1, 'int64'] },
      PingResponse: { requestMessageEpochTime: [1, 'int64'], serverEpochTime: [2, 'int64'] },
      OnlineCountResponse: { onlinePlayerCount: [1, 'int32'] },
      BattleMatchStatus: {
        status: [1, 'MATCH_STATUS'],
        selfUserId: [2, 'int32'],
        players: [3, 'BattlePlayer[]'],
        battleURL: [5, 'string'],
        battleTemplate: [7, 'BattleTemplateInfo'],
        message: [8, 'Popup'],
        ttlForRematch: [9, 'int32'],
        isRunning: [10, 'bool'],
        isPartnerGame: [11, 'bool'],
        globalRematchState: [12, 'RematchState'],
        contestDetails: [13, 'ContestDetail'],
        endTs: [14, 'string'],
        battleType: [15, 'BATTLE_TYPE'],
        leaderboardInfo: [16, 'LeaderboardInfo'],
      },
      BattlePlayer: {
        userId: [1, 'int32'],
        displayName: [2, 'string'],
        profileUrl: [3, 'string'],
        rematchState: [4, 'RematchState'],
        matchesLeft: [5, 'int32'],
        totalMatches: [6, 'int32'],
      },
      Popup: { type: [1, 'PopupType'], message: [2, 'string'], iconUrl: [3, 'string'] },
      BattleTemplateInfo: {
        entryFee: [1, 'float'],
        winningAmount: [2, 'float'],
        bonusAllowed: [3, 'float'],
        gameId: [4, 'int32'],
        gameName: [5, 'string'],
        templateId: [6, 'string'],
        iconUrl: [7, 'string'],
        parentGameId: [8, 'int32'],
        numberOfPlayers: [9, 'int32'],
        battleRewardType: [10, 'BATTLE_REWARD_TYPE'],
        cancellationDelay: [11, 'int32'],
        emojisEnabled: [12, 'bool'],
        allUsersRequiredToStart: [13, 'bool'],
      },
      TemplateTilesUpdate: { templateUpdate: [1, 'TemplateUpdate[]'] },
      TemplateUpdate: {
        templateId: [1, 'string'],
        field: [2, 'string'],
        value: [3, 'string'],
        displayTime: [4, 'int32'],
      },
      TournamentTilesUpdate: { templateUpdate: [1, 'TournamentTemplateUpdate[]'] },
      TournamentTemplateUpdate: {
        tournamentId: [1, 'string'],
        field: [2, 'string'],
        value: [3, 'string'],
        displayTime: [4, 'int32'],
      },
      ContestUpdate: { templateId: [1, 'string'], contestDetails: [2, 'ContestDetail?'] },
      ContestDetail: {
        text: [1, 'string'],
        startTime: [2, 'string'],
        endTime: [3, 'string'],
        status: [4, 'CONTEST_STATUS'],
        isUserJoined: [5, 'bool'],
        playerCount: [6, 'int32'],
        type: [7, 'CONTEST_TYPE'],
      },
      ContestFloatingTile: { templateId: [1, 'string'] },
      ContestMatchmakingUpdate: { playerCount: [1, 'int32'] },
      ContestCommsStatus: { commsActive: [1, 'bool'] },
      LeaderboardNotification: { leaderboardInfo: [1, 'LeaderboardInfo[]'] },
      LeaderboardTournamentInfoUpdate: { leaderboardInfo: [1, 'LeaderboardInfo'] },
      LeaderboardInfo: {
        tournamentId: [1, 'int64'],
        status: [2, 'int32'],
        tag: [3, 'string[]'],
        prizePool: [4, 'double'],
        scheduleInfo: [5, 'LeaderboardScheduleInfo'],
        desc: [6, 'LeaderboardDesc'],
        battleRewardType: [7, 'BATTLE_REWARD_TYPE'],
      },
      LeaderboardScheduleInfo: {
        preRegistrationOpenTime: [1, 'string'],
        preRegistrationEndTime: [2, 'string'],
        leaderboardStartTime: [3, 'string'],
        leaderboardEndTime: [4, 'string'],
      },
      LeaderboardDesc: {
        name: [1, 'string'],
        tournamentImage: [2, 'string'],
        tournamentBannerImage: [3, 'string'],
      },
      LeaderboardEndGameRanksInfo: {
        userJoinedId: [1, 'string'],
        endGameLeaderboardRanks: [2, 'PlayerRank[]'],
      },
      PlayerRank: {
        userJoinedId: [1, 'string'],
        userId: [2, 'string'],
        rank: [3, 'int64'],
        previousRank: [4, 'int64'],
        score: [5, 'int32'],
        winningAmount: [6, 'double'],
        isInWinningZone: [7, 'bool'],
        userMeta: [8, 'UserMeta'],
      },
      UserMeta: {
        name: [1, 'string'],
        img: [2, 'string'],
        joinCount: [3, 'int32'],
        tournamentId: [4, 'int64'],
        battleId: [5, 'int32'],
      },
      InAppNotificationRequest: { requestType: [1, 'string'], notificationType: [2, 'string[]'] },
      InAppNotificationResponse: { notificationType: [1, 'string'], meta: [2, 'NotificationMeta'] },
      NotificationMeta: { LeaderboardWinner: [1, 'LeaderboardWinnerMeta'] },
      LeaderboardWinnerMeta: {
        playerRank: [1, 'PlayerRank'],
        userTotalRewards: [2, 'double'],
        tournamentMeta: [3, 'LeaderboardTournamentMeta'],
      },
      LeaderboardTournamentMeta: {
        bannerImage: [1, 'string'],
        battleRewardType: [2, 'BATTLE_REWARD_TYPE'],
      },
      Subscription: { msgGroup: [1, 'MessageGroup'], subscribe: [2, 'bool'] },
      ReconnectRequest: { subscriptions: [1, 'Subscription[]'] },
      RematchRequest: { rematchState: [1, 'RematchState'] },
      LeaderboardUserMeta: { name: [1, 'string'] },
    },
  },
} as const satisfies Descriptor;

/**
 * Looks up a message by its short name and adds the `schema.` prefix that `RecordOf` expects:
 * `Message<'Popup'>` reads `schema.Popup`. The constraint on `Name` makes a misspelled or removed
 * message a compile error here, not a failure at run time.
 */
type Message<Name extends keyof (typeof lobbySchema)['schema']['messages']> = RecordOf<
  typeof lobbySchema,
  `schema.${Name}`
>;
/**
 * Has the same fields and numbers as the `PingResponse` of the table socket, but belongs to
 * another schema, so a change in one doesn't reach the other.
 */
export interface PingResponse extends Message<'PingResponse'> {}
/**
 * `selfUserId` tells which entry of `players` is the user, so look players up by id and don't rely
 * on their order. The rematch state exists twice: `globalRematchState` here, and `rematchState`
 * for each player.
 */
export interface BattleMatchStatus extends Message<'BattleMatchStatus'> {}
/**
 * Not the `BattlePlayer` of the table protocol: the id is called `userId` here and `playerId`
 * there, and the name is `displayName` here and `name` there.
 */
export interface BattlePlayer extends Message<'BattlePlayer'> {}
/**
 * Comes inside `BattleMatchStatus` and in `ContestUpdate`. `startTime` and `endTime` are strings,
 * so convert them before any arithmetic: '1000' + 500 gives '1000500', while Number('1000') + 500
 * gives 1500.
 */
export interface ContestDetail extends Message<'ContestDetail'> {}
/**
 * Comes alone in `BattleMatchStatus` and `LeaderboardTournamentInfoUpdate`, but as a list in
 * `LeaderboardNotification`, under the same field name `leaderboardInfo`. The `tournamentId` is an
 * int64 here and a string in `TournamentTemplateUpdate`, so bring both to one type before
 * comparing them.
 */
export interface LeaderboardInfo extends Message<'LeaderboardInfo'> {}
/**
 * Reached through `InAppNotificationResponse.meta.LeaderboardWinner`; that field name starts with
 * a capital letter, unlike its neighbours.
 */
export interface LeaderboardWinnerMeta extends Message<'LeaderboardWinnerMeta'> {}
/**
 * `userId` is a string here but an int32 in `BattlePlayer`: a strict comparison of the two is
 * false even for the same player, as in '7' === 7. `RankRecord` below is the variant for data that
 * may lack fields.
 */
export interface PlayerRank extends Message<'PlayerRank'> {}
/**
 * A player's rank in a league, from the lobby socket or from an API call. Fields may be missing.
 */
export type RankRecord = Draft<PlayerRank>;
