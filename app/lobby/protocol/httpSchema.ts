/*
 * Describes the protobuf messages of the lobby's HTTP calls as one constant and derives the record
 * types from it, so that a change to the wire layout reaches the types as well. A field is a pair
 * of wire number and type name: a trailing `[]` marks a list, and a name that is no scalar refers
 * to an entry of `enums` or `messages`. Protobuf sends the number and not the name, so a new
 * number for a field breaks the exchange with a peer that still has the old one. Payloads travel
 * as bytes inside `QRLMessage`, and therefore decoding takes two steps.
 */
import { BATTLE_REWARD_TYPE, WALLET_TYPE } from '@app/gametable/protocol/vocabulary';
import type { Descriptor, RecordOf } from '@device/protobuf';
import {
  BATTLE_RESULT_TYPE,
  BATTLE_TYPE,
  CONTEST_STATUS,
  CONTEST_TYPE,
  GAME_TYPE,
  NodeMessageType,
  UPSELL_EVENT_TYPE,
  USER_COHORT,
} from './vocabulary';

/**
 * The envelope of the lobby's binary HTTP calls and what it carries. `TemplateUpdate` and
 * `ContestDetail` number their fields otherwise than their namesakes on the lobby socket.
 */
export const httpSchema = {
  'QX.ProtocolMessage': {
    enums: {
      BATTLE_RESULT_TYPE,
      BATTLE_REWARD_TYPE,
      BATTLE_TYPE,
      CONTEST_STATUS,
      CONTEST_TYPE,
      DEVICE_TYPE: { ANDROID: 0, IOS: 1, WINDOWS: 2 },
      GAME_TYPE,
      MONEY_TYPE: { TOKEN: 0, CASH: 1 },
      MessageType: NodeMessageType,
      SEARCH_TIME_ORDER: { ASCENDING: 1, DESCENDING: 2 },
      UPSELL_EVENT_TYPE,
      USER_COHORT,
      WALLET_TYPE,
    },
    messages: {
      QRLMessage: {
        reqHeader: [1, 'QRLRequestHeader'],
        resHeader: [2, 'QRLResponseHeader'],
        messageType: [3, 'MessageType'],
        eventSpecificData: [4, 'bytes'],
      },
      QRLRequestHeader: {
        version: [1, 'string'],
        correlationId: [2, 'string'],
        timestamp: [3, 'string'],
        details: [4, 'DeviceDetails'],
      },
      DeviceDetails: {
        deviceType: [1, 'DEVICE_TYPE'],
        deviceID: [2, 'string'],
        deviceModel: [3, 'string'],
        deviceVersion: [4, 'string'],
        appVersion: [5, 'string'],
        isFreeApp: [6, 'bool'],
      },
      QRLResponseHeader: {
        version: [1, 'string'],
        correlationId: [2, 'string'],
        timestamp: [3, 'string'],
        isError: [4, 'bool'],
        error: [5, 'string'],
        blockStatusData: [7, 'BlockStatusResponse'],
        errorsData: [8, 'QRLError[]'],
      },
      BlockStatusResponse: {
        isJoinContestBlocked: [1, 'bool'],
        showJoinContestKyc: [2, 'bool'],
        showPaymentProof: [3, 'bool'],
      },
      QRLError: { code: [1, 'int32'], message: [2, 'string'], data: [3, 'QRLErrorData'] },
      QRLErrorData: { isMandatory: [1, 'bool'], message: [2, 'string'] },
      GameSelectRequest: { gameID: [1, 'int32'], gameType: [2, 'GAME_TYPE'] },
      GameSelectResponse: {
        gameID: [1, 'int32'],
        gameType: [2, 'GAME_TYPE'],
        battleTileList: [4, 'BattleTile[]'],
        joinedStatusList: [5, 'int32[]'],
        myGameUpdate: [6, 'int32'],
        battleToDisplayInMins: [7, 'float'],
        bundleInfo: [8, 'BundleInfo'],
        howToPlay: [9, 'HowToPlay'],
        hasVariants: [10, 'bool'],
        children: [11, 'Variants[]'],
        hideTab: [12, 'bool'],
        userCohort: [13, 'USER_COHORT'],
      },
      BundleInfo: { url: [1, 'string'], version: [2, 'int32'], crc: [3, 'string'] },
      HowToPlay: { mode: [1, 'string'], pages: [2, 'string[]'], videoLink: [3, 'string'] },
      Variants: {
        gameId: [1, 'int32'],
        howToPlay: [2, 'HowToPlay'],
        type: [3, 'string'],
        details: [4, 'VariantDetails'],
        bundleInfo: [5, 'BundleInfo'],
        gameTabs: [6, 'VariantTabs[]'],
      },
      VariantDetails: {
        description: [1, 'string'],
        icon: [2, 'string'],
        color: [3, 'string'],
        background: [4, 'string[]'],
        fullIcon: [5, 'string'],
      },
      VariantTabs: {
        name: [1, 'string'],
        image: [2, 'string'],
        value: [3, 'int32'],
        key: [4, 'string'],
      },
      BattleTile: {
        battleID: [1, 'int32'],
        gameID: [2, 'int32'],
        gameIcon: [3, 'string'],
        winnerPrizeType: [4, 'MONEY_TYPE'],
        winnerPrizeAmount: [5, 'float'],
        runnerPrizeType: [6, 'MONEY_TYPE'],
        runnerPrizeAmount: [7, 'float'],
        participants: [8, 'int32'],
        entryType: [9, 'MONEY_TYPE'],
        entryValue: [10, 'int32'],
        bonusAllowed: [11, 'float'],
        freeBattlesRemaining: [12, 'int32'],
        freeBattleTTL: [13, 'int32'],
        startTime: [14, 'string'],
        endTime: [15, 'string'],
        currentTime: [16, 'string'],
        promotionMessage: [17, 'string'],
        isScheduled: [18, 'bool'],
        winnerCount: [19, 'int32'],
        prizeBreakup: [20, 'PrizeBreakup[]'],
        numberOfPlayers: [21, 'int32'],
        freePrizeBreakupImage: [22, 'string'],
        scheduledData: [23, 'ScheduledData'],
        walletType: [24, 'WALLET_TYPE'],
        walletApplied: [25, 'float'],
        battleRewardType: [26, 'BATTLE_REWARD_TYPE'],
        showCurrencyUsageModal: [27, 'bool'],
        showCurrencyUsageModalOnUpsell: [28, 'bool'],
        isInsufficientFund: [29, 'bool'],
        addCashRequired: [30, 'float'],
        upsellType: [31, 'string'],
        upsellText: [32, 'string'],
        tags: [33, 'Tag[]'],
        allUsersRequiredToStart: [34, 'bool'],
        searchTimeout: [35, 'int32'],
        searchTimeOrder: [36, 'SEARCH_TIME_ORDER'],
        freeBattleGlobalLimitExpired: [37, 'bool'],
        templateUpdate: [38, 'TemplateUpdate'],
        battleType: [39, 'BATTLE_TYPE'],
        contestDetails: [40, 'ContestDetail'],
        showIntro: [41, 'bool'],
        isRecommended: [42, 'bool'],
        imageUri: [43, 'string'],
        showGamesLeftCount: [44, 'bool'],
      },
      PrizeBreakup: { players: [1, 'int32'], prizeBreakupTile: [2, 'PrizeBreakupTile[]'] },
      PrizeBreakupTile: { rank: [1, 'int32'], prize: [2, 'string'] },
      ScheduledData: {
        tag: [1, 'string'],
        tagBg: [2, 'string'],
        eventName: [3, 'string'],
        eventNameBg: [4, 'string[]'],
        eventDesc: [5, 'string'],
      },
      Tag: {
        type: [1, 'int32'],
        name: [2, 'string'],
        bgColor: [3, 'string'],
        textSize: [4, 'int32'],
        textColor: [5, 'string'],
      },
      TemplateUpdate: { field: [1, 'string'], value: [2, 'string'], displayTime: [3, 'int32'] },
      ContestDetail: {
        text: [1, 'string'],
        startTime: [2, 'string'],
        endTime: [3, 'string'],
        status: [4, 'CONTEST_STATUS'],
        isUserJoined: [5, 'bool'],
        type: [7, 'CONTEST_TYPE'],
      },
      UpsellRequest: {
        gameID: [1, 'int32'],
        templateId: [2, 'string'],
        gameType: [3, 'GAME_TYPE'],
        resultType: [4, 'BATTLE_RESULT_TYPE'],
        winAmount: [5, 'float'],
        upsellEventType: [6, 'UPSELL_EVENT_TYPE'],
      },
      UpsellResponse: {
        battleTileList: [1, 'BattleTile[]'],
        firstWithdrawalAllowed: [2, 'bool'],
        userCohort: [3, 'USER_COHORT'],
      },
      Player: {
        playerID: [1, 'int32'],
        picture: [2, 'string'],
        name: [3, 'string'],
        referralCode: [4, 'string'],
        mobileNum: [5, 'string'],
        payTMMobileNum: [6, 'string'],
        email: [7, 'string'],
      },
      JoinRequest: { id: [1, 'int32'], gameType: [2, 'GAME_TYPE'], promoCode: [3, 'string'] },
      JoinResponse: { user: [1, 'Player'] },
      BattleJoinResponseErrorData: {
        message: [1, 'string'],
        templateId: [2, 'string'],
        gameId: [3, 'int32'],
      },
      LeaveBattle: { gameID: [1, 'int32'] },
      AllGamesContent: {
        bannerURLList: [1, 'string[]'],
        leagueGameList: [2, 'int32[]'],
        battleGameList: [3, 'int32[]'],
        gameContent: [4, 'GameSelectResponse'],
        battleInfoList: [5, 'BattleInfo[]'],
      },
      BattleInfo: {
        onlinePlayerCount: [1, 'int32'],
        gameId: [2, 'int32'],
        minEntryFee: [3, 'float'],
        maxEntryFee: [4, 'float'],
        isPopular: [5, 'bool'],
      },
      MyGamesContent: {
        myBattleTileList: [2, 'BattleTile[]'],
        finishedBattleTileList: [4, 'FinishedBattleTile[]'],
        myGameUpdate: [5, 'int32'],
        finishedGames: [6, 'FinishedGames[]'],
      },
      FinishedBattleTile: {
        battleID: [1, 'int32'],
        gameID: [2, 'int32'],
        gameName: [3, 'string'],
        gameIcon: [4, 'string'],
        timeStamp: [5, 'string'],
        resultType: [6, 'BATTLE_RESULT_TYPE'],
        userWinType: [7, 'MONEY_TYPE'],
        userWinValue: [8, 'float'],
        entryFee: [9, 'float'],
      },
      FinishedGames: {
        id: [1, 'string'],
        gameId: [2, 'int32'],
        duration: [3, 'Duration'],
        winType: [4, 'MONEY_TYPE'],
        winAmount: [5, 'int32'],
        gameType: [6, 'GAME_TYPE'],
        gameName: [7, 'string'],
        gameIcon: [8, 'string'],
        metaData: [9, 'string'],
        entryType: [10, 'MONEY_TYPE'],
      },
      Duration: { startTime: [1, 'string'], endTime: [2, 'string'] },
      Rank: { rankRange: [1, 'string'], value: [2, 'string'] },
      Participant: { actual: [1, 'int32'], total: [2, 'int32'] },
      Offer: { id: [1, 'int32'], tileValue: [2, 'int32'], rewardValue: [3, 'int32'] },
      ConstantProtoBufVersion: { protoBufVersion: [1, 'string'] },
    },
  },
} as const satisfies Descriptor;

/**
 * Finds a message's record type by its short name: `Message<'Tag'>` stands for `RecordOf<typeof
 * httpSchema, 'QX.ProtocolMessage.Tag'>`. The names come from the schema's own keys, so a misspelt
 * or removed message fails to compile here. The schema has to stay `as const`, because the field
 * numbers and type names are read from its literal types. The interfaces that follow add no
 * members; a new field belongs in the schema.
 */
type Message<Name extends keyof (typeof httpSchema)['QX.ProtocolMessage']['messages']> = RecordOf<
  typeof httpSchema,
  `QX.ProtocolMessage.${Name}`
>;
/**
 * Has room for both directions, with the request header at 1 and the response header at 2.
 * `eventSpecificData` is opaque at this level: it needs a second decode, with the message that
 * fits `messageType`.
 */
export interface QRLMessage extends Message<'QRLMessage'> {}
/**
 * Shares numbers 1 to 3 with the response header, but 4 is `details` here and `isError` there, so
 * the two can't stand in for each other.
 */
export interface QRLRequestHeader extends Message<'QRLRequestHeader'> {}
/**
 * Zero is a real `deviceType`, namely `ANDROID`, so a truthiness test would take an Android device
 * for one without a type.
 */
export interface DeviceDetails extends Message<'DeviceDetails'> {}
/**
 * Number 6 is skipped, between `error` at 5 and `blockStatusData` at 7. A new field is best
 * numbered from 9 up, as a peer could know 6 in another sense.
 */
export interface QRLResponseHeader extends Message<'QRLResponseHeader'> {}
/**
 * Sits in the response header and not in `eventSpecificData`, so it is there as soon as the
 * envelope has been decoded.
 */
export interface BlockStatusResponse extends Message<'BlockStatusResponse'> {}
/**
 * Comes as a list in `errorsData`, next to the header's single `error` text, so one response can
 * report several errors.
 */
export interface QRLError extends Message<'QRLError'> {}
/**
 * Its `message` is a field apart from `QRLError.message` one level up; code that shows a text has
 * to choose between them.
 */
export interface QRLErrorData extends Message<'QRLErrorData'> {}
/**
 * Spells the key `gameID`, whereas `Variants` and `BattleInfo` in the same schema spell it
 * `gameId`. Copying between them needs a rename.
 */
export interface GameSelectRequest extends Message<'GameSelectRequest'> {}
/**
 * Number 3 is not used. The message also travels nested, as `gameContent` of `AllGamesContent`, so
 * a change to it affects both payloads.
 */
export interface GameSelectResponse extends Message<'GameSelectResponse'> {}
/**
 * Prize amounts are 32-bit floats: 0.1 comes back as 0.10000000149011612, so round before
 * comparing or showing them. `entryValue` is an `int32` and can't carry a fraction. The three
 * times are strings and need converting before any arithmetic.
 */
export interface BattleTile extends Message<'BattleTile'> {}
/**
 * Belongs to one count of `players`; a tile holds a list of these. `prizeBreakupTile` is itself a
 * list in spite of its singular name.
 */
export interface PrizeBreakup extends Message<'PrizeBreakup'> {}
/**
 * `rank` is a number but `prize` is a string, so prizes can't be added up without parsing.
 */
export interface PrizeBreakupTile extends Message<'PrizeBreakupTile'> {}
/**
 * `eventNameBg` is a list of strings, while `tagBg` is a single one.
 */
export interface ScheduledData extends Message<'ScheduledData'> {}
/**
 * `textSize` is an `int32`, so a size such as 11.5 can't be sent.
 */
export interface Tag extends Message<'Tag'> {}
/**
 * `value` is a string whichever `field` it goes with, so the reader has to parse numbers and
 * flags.
 */
export interface TemplateUpdate extends Message<'TemplateUpdate'> {}
/**
 * Number 6 is skipped: `isUserJoined` has 5 and `type` has 7. Both times are strings, as in
 * `BattleTile`.
 */
export interface ContestDetail extends Message<'ContestDetail'> {}
/**
 * `templateId` is a string here, unlike the `int32` in `battleID` of a tile, so a strict
 * comparison of the two fails without conversion.
 */
export interface UpsellRequest extends Message<'UpsellRequest'> {}
/**
 * Carries the same `BattleTile` as `GameSelectResponse`, but its list has number 1 here and 4
 * there.
 */
export interface UpsellResponse extends Message<'UpsellResponse'> {}
