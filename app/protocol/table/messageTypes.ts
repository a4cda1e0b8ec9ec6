/*
 * Assigns a number to each message type of the table socket, and a schema name to each number
 * whose message has content. `frames.ts` uses the number in both directions: it looks the name up
 * in `PROTO_TYPE` and adds `c2s.` or `s2c.` to choose the message definition. A new type therefore
 * needs its number here, an entry in `PROTO_TYPE` and a definition in the schema.
 */
import { twoWay } from '@platform/core/enumeration';

/**
 * Shares one range of numbers with `SERVER_MSG_TYPE`: no number may be in both, because
 * `PROTO_TYPE` has a single entry for each. `DestroyGameObject` has 22 here and 35 there.
 */
export const CLIENT_MSG_TYPE = twoWay({
  PingRequest: 1,
  ClientReady: 2,
  GameObjectsSyncClientToServer: 3,
  InvokeAction: 4,
  TurnHandOver: 14,
  ClientNotificationToServer: 16,
  ForceRelayPositionRequest: 18,
  ValidatePositionAndRelay: 21,
  DestroyGameObject: 22,
  ForfeitGame: 26,
  ChatSend: 31,
  ClientAction: 33,
  ForfeitTimerAction: 49,
});

/**
 * These keys also name the entries of `ServerMessages`. A key may differ from the schema name,
 * since the number joins them: `GameStateServVarUpdate` is 23, and `PROTO_TYPE[23]` is
 * `GameStateServerVarUpdate`.
 */
export const SERVER_MSG_TYPE = twoWay({
  Acknowledment: 6,
  SyncStartGame: 7,
  TurnInfo: 8,
  GameObjectsRelayServerToClient: 9,
  scoreInfo: 10,
  EndGame: 11,
  GameResult: 12,
  GameState: 13,
  ClientNotificationRelay: 17,
  ForcedPositionUpdate: 19,
  ServerSpawnOrder: 20,
  GameStateServVarUpdate: 23,
  PlayerServVarUpdate: 24,
  GameObjectServVarUpdate: 25,
  PingResponse: 30,
  ChatReceive: 32,
  ClientActionRelay: 34,
  DestroyGameObject: 35,
  GameInitSettingsUpdate: 40,
  GameTip: 41,
  PlayerSyncVarUpdate: 44,
  ServerAction: 46,
  PlayerGameEnded: 47,
  ForfeitTimer: 48,
});

/**
 * Names in `tableSchema.ts` of all message types. `ClientReady` has none, because it has no
 * content.
 */
export const PROTO_TYPE = {
  1: 'PingRequest',
  3: 'GameObjectsSyncClientToServer',
  4: 'InvokeAction',
  6: 'Acknowledment',
  7: 'SyncStartGame',
  8: 'TurnInfo',
  9: 'GameObjectsRelayServerToClient',
  10: 'scoreInfo',
  11: 'EndGame',
  12: 'GameResult',
  13: 'GameState',
  14: 'TurnHandOver',
  16: 'ClientNotificationToServer',
  17: 'ClientNotificationRelay',
  18: 'ForceRelayPositionRequest',
  19: 'ForcedPositionUpdate',
  20: 'ServerSpawnOrder',
  21: 'ValidatePositionAndRelay',
  22: 'DestroyGameObject',
  23: 'GameStateServerVarUpdate',
  24: 'PlayerServVarUpdate',
  25: 'GameObjectServVarUpdate',
  26: 'ForfeitGame',
  30: 'PingResponse',
  31: 'ChatSend',
  32: 'ChatReceive',
  33: 'ClientAction',
  34: 'ClientActionRelay',
  35: 'DestroyGameObject',
  40: 'GameInitSettingsUpdate',
  41: 'GameTip',
  44: 'PlayerSyncVarUpdate',
  46: 'ServerAction',
  47: 'PlayerGameEnded',
  48: 'ForfeitTimer',
  49: 'ForfeitTimerAction',
} as const;

/** Values of `actionName` in `InvokeAction`. */
export const CLIENT_ACTION_TYPE = {
  DICE_ROLLED: 'rolledDice',
  PAWN_SELECTED: 'selectedPawn',
} as const;

/** Values of `uniqueActionId` in `InvokeAction`. */
export const UNIQUE_ACTION_ID = twoWay({ PAWN_SELECTED: 1, DICE_ROLLED: 2 });

/** Values of `gameState` in `GameState`. */
export const GAME_STATES_ENUM = twoWay({ INIT: 0, PENDING_START: 10, RUNNING: 20, FINISHED: 30 });
