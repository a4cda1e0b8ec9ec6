/*
 * Describes the messages of the table socket as data, from which both the codec and the TypeScript
 * types are made, so the two can't disagree. Each field is a pair of its protobuf number and its
 * type. A type of the same namespace goes by its bare name, one of another namespace needs a
 * prefix, as in `baseMessage.GameObject[]`. The number identifies the field in the bytes and must
 * stay as the server knows it. `frames.ts` passes data through the codec in two layers: the
 * envelope, and inside it the bytes of the message that the type number selects.
 */
import { createCodec, type Descriptor, type RecordOf } from '@device/network/protobuf';
import { BATTLE_RESULT_TYPE, ChatMessageType, PLAYER_STATE } from './vocabulary';

/**
 * Messages of the WebSocket connection to a game table: `c2s` from the client to the server, `s2c`
 * from the server to the client. `baseMessage` has the envelope and parts that both directions use.
 * All values in a `map` are strings, which may contain numbers, booleans or JSON.
 */
export const gameTableProtoSchema = {
  c2s: {
    enums: {},
    messages: {
      GameObjectsSyncClientToServer: { gameObject: [1, 'baseMessage.GameObject[]'] },
      InvokeAction: {
        uniqueActionId: [1, 'int32'],
        actionName: [2, 'string'],
        actionSpecificData: [3, 'string'],
        timeElapsed: [4, 'int32'],
        turnId: [5, 'int32'],
      },
      ClientNotificationToServer: { message: [1, 'string'] },
      ForceRelayPositionRequest: { gameObjectIds: [1, 'string[]'] },
      ValidatePositionAndRelay: {
        gameObjects: [1, 'baseMessage.GameObjectTransformSync[]'],
        turnId: [2, 'int32'],
      },
      DestroyGameObject: { gameObjectIds: [1, 'string[]'], timeElapsed: [2, 'int32'] },
      ForfeitGame: {},
      TurnHandOver: { timeElapsed: [1, 'int32'], turnId: [2, 'int32'] },
      PingRequest: { currentEpochTime: [1, 'int64'], timeElapsed: [2, 'int32'] },
      ChatSend: {
        type: [1, 'baseMessage.ChatMessageType'],
        msg: [2, 'string'],
        toPlayerId: [3, 'int64'],
      },
      ClientAction: {
        name: [1, 'string'],
        source: [2, 'baseMessage.ActionSourceObject'],
        data: [3, 'map'],
      },
      ForfeitTimerAction: { actionId: [1, 'int32'] },
    },
  },
  baseMessage: {
    enums: {
      AckMode: { NOT_REQ: 0, SYNC: 1, ASYNC: 2 },
      ChatMessageType,
      PlayerState: PLAYER_STATE,
    },
    messages: {
      WSMessage: {
        uniqueMessageId: [1, 'string'],
        ackMode: [2, 'AckMode'],
        type: [3, 'int32'],
        message: [4, 'bytes'],
      },
      ObjectTransform: { position: [1, 'Vector'] },
      Vector: { x: [1, 'float'], y: [2, 'float'], z: [3, 'float'] },
      GameObject: {
        owner: [1, 'int32'],
        id: [2, 'string'],
        version: [3, 'int32'],
        objectTransform: [4, 'ObjectTransform'],
        timeElapsed: [6, 'int32'],
        type: [7, 'string'],
        syncVars: [9, 'map'],
        servVars: [10, 'map'],
      },
      BattlePlayer: {
        playerId: [1, 'int32'],
        picture: [2, 'string'],
        name: [3, 'string'],
        score: [4, 'int32'],
        servVars: [5, 'map'],
        isMaster: [6, 'bool'],
        syncVars: [7, 'map'],
        playerState: [8, 'PlayerState'],
      },
      GameObjectTransformSync: {
        id: [1, 'string'],
        owner: [2, 'int32'],
        timeElapsed: [3, 'int32'],
        version: [4, 'int32'],
        type: [5, 'string'],
        position: [6, 'Vector'],
        message: [8, 'string'],
        props: [9, 'map'],
      },
      ActionSourceObject: { id: [1, 'string'], position: [3, 'Vector'] },
      UserForfeitAction: {
        message: [1, 'string'],
        actionId: [2, 'int32'],
        highlight: [3, 'bool'],
        showTimerAnimation: [4, 'bool'],
      },
    },
  },
  s2c: {
    enums: {
      AckStatus: { NA: 0, SUCCESS: 1, ERRORED: 2 },
      BATTLE_RESULT_TYPE,
      BattleTypes: { H2H: 0, TOURNAMENT: 1 },
      PrizeTypes: { CASH: 0, BONUS: 1, CHIPS: 2 },
    },
    messages: {
      Acknowledment: {
        uniqueMessageId: [1, 'string'],
        ackMode: [2, 'baseMessage.AckMode'],
        ackStatus: [3, 'AckStatus'],
      },
      SyncStartGame: { startTime: [1, 'int64'], startDelay: [2, 'int32'] },
      GamePlayerInfo: { playerId: [1, 'int32'], players: [2, 'baseMessage.BattlePlayer[]'] },
      GameState: {
        gameState: [1, 'int32'],
        playerInfo: [2, 'GamePlayerInfo'],
        gameObject: [3, 'baseMessage.GameObject[]'],
        turnInfo: [4, 'TurnInfo'],
        gameResult: [5, 'GameResult'],
        endGameInfo: [6, 'string'],
        servVars: [7, 'map'],
        timeLeftToEnd: [8, 'int32'],
        totalDuration: [9, 'int32'],
        timeElapsed: [10, 'int32'],
        leagueInfo: [11, 'LeagueInfo'],
        initSettings: [12, 'map'],
        clientSavedState: [13, 'map'],
        gameConfig: [14, 'map'],
        tournamentInfo: [15, 'TournamentInfo'],
        battleType: [16, 'BattleTypes'],
        forfeitTimer: [17, 'ForfeitTimer'],
      },
      LeagueInfo: {
        highScore: [1, 'int32'],
        cashEarned: [2, 'float'],
        targetScore: [3, 'int32'],
        targetPrize: [4, 'float'],
        leagueId: [5, 'int32'],
      },
      GameObjectsRelayServerToClient: { gameObject: [1, 'baseMessage.GameObject[]'] },
      PrizeBucket: {
        cash: [1, 'float'],
        bonus: [2, 'float'],
        chips: [3, 'float'],
        prizeTypes: [4, 'PrizeTypes[]'],
      },
      EndPlayerInfo: {
        playerId: [1, 'int32'],
        resultType: [2, 'BATTLE_RESULT_TYPE'],
        winAmount: [3, 'float'],
        score: [4, 'int32'],
        winCount: [5, 'int32'],
        bucket: [6, 'PrizeBucket'],
        sufficientBalance: [7, 'bool'],
        position: [8, 'int32'],
        userBalance: [9, 'float'],
        remainingFreeGameCount: [10, 'int32'],
        bonusBalance: [11, 'float'],
        showReinvest: [12, 'bool'],
        dcsAmount: [13, 'float'],
        gameEndSubType: [14, 'int32'],
        infoMessage: [15, 'string'],
        previousBattles: [16, 'int64[]'],
        bonusPoints: [17, 'int32'],
      },
      EndLeagueInfo: {
        score: [1, 'int32'],
        highestScore: [2, 'int32'],
        prizeAmount: [3, 'float'],
        leagueEndTime: [4, 'int32'],
        bucket: [5, 'PrizeBucket'],
      },
      NextMatchInfo: {
        currentTemplateInfo: [1, 'TemplateInfo'],
        higherTemplateInfo: [2, 'TemplateInfo'],
      },
      TemplateInfo: {
        templateId: [1, 'int32'],
        entryValue: [2, 'float'],
        winningAmount: [3, 'float'],
      },
      EndTournamentInfo: { playerInfo: [1, 'EndTournamentPlayerInfo[]'] },
      TournamentInfo: {
        id: [1, 'int64'],
        name: [2, 'string'],
        prizePool: [3, 'float'],
        roundName: [4, 'string'],
        totalRounds: [5, 'int32'],
        currentRoundNo: [6, 'int32'],
        nextRoundDelay: [7, 'int32'],
        nextRoundName: [8, 'string'],
      },
      EndTournamentPlayerInfo: {
        playerId: [1, 'int32'],
        isQualifies: [2, 'bool'],
        isFinalWinner: [3, 'bool'],
      },
      LeaderboardInfo: { tournamentId: [1, 'int64'], usersInfo: [2, 'UserLeaderboardInfo[]'] },
      UserLeaderboardInfo: { userId: [1, 'int64'], CASA: [2, 'bool'], userJoinedId: [3, 'string'] },
      GameResult: {
        endGameInfo: [1, 'EndPlayerInfo[]'],
        rematchAllowed: [2, 'int32'],
        rematchFee: [3, 'float'],
        endLeagueInfo: [4, 'EndLeagueInfo'],
        message: [5, 'string'],
        nextMatchInfo: [6, 'NextMatchInfo'],
        endTournamentInfo: [7, 'EndTournamentInfo'],
        showReInvestModal: [8, 'bool'],
        showReInvestConfirmationModal: [9, 'bool'],
        leaderboardInfo: [10, 'LeaderboardInfo'],
      },
      scoreInfo: {
        playerId: [1, 'int32'],
        score: [2, 'int32'],
        scoreMessage: [3, 'string'],
        targetScore: [4, 'int32'],
        targetPrize: [5, 'float'],
      },
      EndGame: { endGameInfo: [1, 'string'] },
      TurnInfo: {
        playerId: [1, 'int32'],
        turnTime: [2, 'int32'],
        ownedGameObjects: [3, 'string[]'],
        message: [4, 'string'],
        totalTurnTime: [5, 'int32'],
        turnId: [6, 'int32'],
        extraTime: [7, 'int32'],
        serverTS: [8, 'int64'],
      },
      ClientNotificationRelay: { fromPlayerId: [1, 'int32'], message: [2, 'string'] },
      ForcedPositionUpdate: { gameObjects: [1, 'baseMessage.GameObjectTransformSync[]'] },
      ServerSpawnOrder: {
        spawns: [1, 'baseMessage.GameObject[]'],
        isImmediate: [2, 'bool'],
        name: [3, 'string'],
      },
      GameStateServerVarUpdate: { servVars: [1, 'map'], timeElapsed: [2, 'int32'] },
      PlayerServVarUpdate: { playerId: [1, 'int32'], servVars: [2, 'map'] },
      PlayerSyncVarUpdate: { playerId: [1, 'int32'], syncVars: [2, 'map'] },
      GameObjectServVarUpdate: { gameObjects: [1, 'GameObjectServVarObject[]'] },
      GameObjectServVarObject: { id: [1, 'string'], servVars: [3, 'map'] },
      GameInitSettingsUpdate: { data: [1, 'map'] },
      PingResponse: { requestMessageEpochTime: [1, 'int64'], serverEpochTime: [2, 'int64'] },
      DestroyGameObject: { gameObjectIds: [1, 'string[]'], isImmediate: [2, 'bool'] },
      ChatReceive: {
        type: [1, 'baseMessage.ChatMessageType'],
        msg: [2, 'string'],
        fromPlayerId: [3, 'int64'],
      },
      ClientActionRelay: {
        sourcePlayerId: [1, 'int32'],
        name: [2, 'string'],
        source: [3, 'baseMessage.ActionSourceObject'],
        data: [4, 'map'],
      },
      GameTip: {
        message: [1, 'string'],
        style: [2, 'string'],
        duration: [3, 'int32'],
        isImmediate: [4, 'bool'],
      },
      ServerAction: {
        eventName: [1, 'string'],
        playerId: [2, 'int32'],
        eventSpecificData: [3, 'string'],
      },
      PlayerGameEnded: { playerId: [1, 'int32'], state: [2, 'baseMessage.PlayerState'] },
      ForfeitTimer: {
        playerId: [1, 'int32'],
        timer: [2, 'int32'],
        forfeitActions: [3, 'baseMessage.UserForfeitAction[]'],
        isInWinningZone: [4, 'bool'],
      },
    },
  },
} as const satisfies Descriptor;

/**
 * Takes full names, and the prefix matters: field 2 of `DestroyGameObject` is `timeElapsed` in
 * `c2s` but `isImmediate` in `s2c`. Sending takes two calls: for type 4, `c2s.InvokeAction` is
 * encoded first, and its bytes become the `message` field of `baseMessage.WSMessage`.
 */
export const gameTableCodec = createCodec(gameTableProtoSchema);

/**
 * Turns a short name into the full one that `RecordOf` needs, so `Shared<'Vector'>` reads
 * `baseMessage.Vector`. A name that the namespace doesn't have fails to compile.
 */
type Shared<Name extends keyof (typeof gameTableProtoSchema)['baseMessage']['messages']> = RecordOf<
  typeof gameTableProtoSchema,
  `baseMessage.${Name}`
>;
/**
 * A protobuf `float` has 32 bits, so 0.1 arrives as about 0.1000000015. Compare coordinates with a
 * tolerance.
 */
export interface Vector extends Shared<'Vector'> {}
/**
 * The position lies one level down, in `objectTransform.position`, whereas
 * `GameObjectTransformSync` has `position` directly. `syncVars` and `servVars` contain strings, so
 * parse a value before testing it: both '0' and 'false' are truthy.
 */
export interface GameObject extends Shared<'GameObject'> {}
/**
 * Reaches the client through `GameState.playerInfo.players`; the `playerId` beside that list is a
 * separate field of `GamePlayerInfo`. The lobby's type of the same name has other fields and can't
 * stand in for this one.
 */
export interface BattlePlayer extends Shared<'BattlePlayer'> {}

/**
 * The counterpart of `Shared` for messages from the server. It rejects names from the other
 * direction: `FromServer<'ChatSend'>` doesn't compile, because `ChatSend` exists only in `c2s`.
 */
type FromServer<Name extends keyof (typeof gameTableProtoSchema)['s2c']['messages']> = RecordOf<
  typeof gameTableProtoSchema,
  `s2c.${Name}`
>;
/**
 * The schema gives types but no units, so find out the units of `startTime` and `startDelay`
 * before adding them.
 */
export interface SyncStartGame extends FromServer<'SyncStartGame'> {}
/**
 * Combines parts that also arrive as messages of their own, among them `TurnInfo`, `GameResult`
 * and `ForfeitTimer`, so code that handles such a part should work for both sources. `gameState`
 * is a plain int32, so the compiler doesn't limit it to `GAME_STATES_ENUM`; a running game has 20.
 */
export interface GameState extends FromServer<'GameState'> {}
/**
 * An entry of `GameResult.endGameInfo`, to be found by `playerId`. Its `resultType` is a number
 * that `WIN_TYPE_STRING` can translate. The amounts are 32-bit floats, so round them before
 * display or comparison.
 */
export interface EndPlayerInfo extends FromServer<'EndPlayerInfo'> {}
/**
 * Comes in `GameResult.leaderboardInfo`. It shares its name with a lobby type, but apart from
 * `tournamentId` the fields differ, so check which of the two a file imports.
 */
export interface LeaderboardInfo extends FromServer<'LeaderboardInfo'> {}
/**
 * `userId` is an int64 here, while `EndPlayerInfo.playerId` is an int32 and the lobby's
 * `PlayerRank.userId` a string. Convert before matching entries across these types.
 */
export interface UserLeaderboardInfo extends FromServer<'UserLeaderboardInfo'> {}
/**
 * Arrives as message 12 or inside `GameState`. Its `endGameInfo` is a list of players, whereas the
 * field of the same name in `GameState` and `EndGame` is a string. Spelling differs too:
 * `showReInvestModal` here, `showReinvest` in `EndPlayerInfo`.
 */
export interface GameResult extends FromServer<'GameResult'> {}
/**
 * The message name starts with a small letter in the schema and in `PROTO_TYPE`, and the two must
 * match exactly, because the codec is called with `s2c.` plus that name. Only this type is
 * capitalised.
 */
export interface ScoreInfo extends FromServer<'scoreInfo'> {}
/**
 * `turnId` has the same name and type in `InvokeAction`, `TurnHandOver` and
 * `ValidatePositionAndRelay`, which tie a client message to a turn. `ownedGameObjects` contains
 * ids, not objects: look them up by `GameObject.id`.
 */
export interface TurnInfo extends FromServer<'TurnInfo'> {}
/**
 * Its entries have the same type as those the client sends in `ValidatePositionAndRelay`, so one
 * conversion from and to `position` can serve both. They carry `props`, but no `syncVars` or
 * `servVars`.
 */
export interface ForcedPositionUpdate extends FromServer<'ForcedPositionUpdate'> {}
/**
 * An entry has just an `id` and `servVars`, so it can't replace a `GameObject`: find the object by
 * id and update its variables.
 */
export interface GameObjectServVarUpdate extends FromServer<'GameObjectServVarUpdate'> {}
/**
 * Its fields match those of the lobby's `PingResponse`, so TypeScript accepts one for the other.
 * The requests differ: `PingRequest` has an additional `timeElapsed` here.
 */
export interface PingResponse extends FromServer<'PingResponse'> {}
/**
 * Mirrors `ChatSend`, but field 3 is the sender here and the recipient there. That id is an int64,
 * while `BattlePlayer.playerId` is an int32, so make sure both have one type before comparing
 * them.
 */
export interface ChatReceive extends FromServer<'ChatReceive'> {}
/**
 * `style` is a free string and not an enum, so code that chooses by it needs a fallback for
 * unknown values.
 */
export interface GameTip extends FromServer<'GameTip'> {}
/**
 * Each entry of `forfeitActions` has an `actionId`, and the client's `ForfeitTimerAction` consists
 * of a field of the same name and type: for an action with id 2 the payload is { actionId: 2 }.
 * The timer is also part of `GameState`.
 */
export interface ForfeitTimer extends FromServer<'ForfeitTimer'> {}

/**
 * Types for payloads of `encodeWSMessage`. That function accepts any object, so the compiler
 * doesn't notice a payload that doesn't fit its type number; declare the payload with one of these
 * types first.
 */
type FromClient<Name extends keyof (typeof gameTableProtoSchema)['c2s']['messages']> = RecordOf<
  typeof gameTableProtoSchema,
  `c2s.${Name}`
>;
/**
 * `uniqueActionId` and `actionName` describe the same action and must agree: 2 goes with
 * 'rolledDice', 1 with 'selectedPawn'. `actionSpecificData` is a string, so structured data must
 * be serialized before encoding.
 */
export interface InvokeAction extends FromClient<'InvokeAction'> {}
/**
 * `type` is a `ChatMessageType` value, and `toPlayerId` names the recipient. There is no field for
 * the sender.
 */
export interface ChatSend extends FromClient<'ChatSend'> {}
