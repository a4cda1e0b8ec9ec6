import { createEventChannel } from '@device/tools/eventChannel';

/** Names of the events on the bus. Those of the table are grouped, but carry their bare names. */
export const EM_UI_EVENTS = {
  GAME_TABLE: {
    START_COUNTDOWN: 'START_COUNTDOWN',
    GAME_ANIMATION: 'GAME_ANIMATION',
    PAWN_HOME: 'PAWN_HOME',
    TOOL_TIPS: 'TOOL_TIPS',
    EMOJIS: 'EMOJIS',
    VIBRATE: 'VIBRATE',
    PAWN_ANIMATION_ENDED: 'PAWN_ANIMATION_ENDED',
    PLUS_POINTS: 'PLUS_POINTS',
    TOAST: 'TOAST',
    SUPERBOOST: 'SUPERBOOST',
    AUTO_ROLL_ENABLED: 'AUTO_ROLL_ENABLED',
    NETWORK_TOAST: 'NETWORK_TOAST',
    PING_STRENGTH: 'PING_STRENGTH',
    CASA: 'CASA',
    EXTRA_MOVE: 'EXTRA_MOVE',
  },
  NETINFO: 'NETINFO',
  NETWORK: 'NETWORK',
  GLOBAL: 'GLOBAL',
  SCREEN_CHANGE: 'SCREEN_CHANGE',
  NETWORK_MODAL: 'NETWORK_MODAL',
  MATCHMAKING_TOAST: 'MATCHMAKING_TOAST',
  LOBBY_REFRESH: 'LOBBY_REFRESH',
  LEADERBOARD_FLOATING_TILE: 'LEADERBOARD_FLOATING_TILE',
  ON_LOBBY_FIRST_CONNECTION: 'ON_LOBBY_FIRST_CONNECTION',
  ON_LOBBY_RECONNECTION: 'ON_LOBBY_RECONNECTION',
  ON_LOBBY_CONNECTION_LOST: 'ON_LOBBY_CONNECTION_LOST',
  IN_APP_NOTIFICATION: 'IN_APP_NOTIFICATION',
} as const;

/** Kinds of the `GLOBAL` event: keep the screen on, or silence the table and let it sleep. */
export const GLOBAL_EM_TYPE = {
  ACQUIRE_LOCK: 'ACQUIRE_LOCK',
  RELEASE_LOCK: 'RELEASE_LOCK',
} as const;

/**
 * What listeners of each event receive; `undefined` stands for events without a payload. An event's
 * owner declares it: `declare module '@platform/core/eventBus' { interface UiEventPayloads { … } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners fill it
export interface UiEventPayloads {}

/** More listeners than this under one name are most likely never removed. */
const EXPECTED_LISTENERS = 45;

export const uiEventEmitter = createEventChannel<UiEventPayloads>(EXPECTED_LISTENERS);
