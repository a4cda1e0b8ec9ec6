import { createEventChannel } from '@device/tools/eventChannel';

/**
 * Names of the events. Those of the game table are grouped here, but their values have no prefix.
 */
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
  ON_LOBBY_CONNECTION_LOST: 'ON_LOBBY_CONNECTION_LOST',
  IN_APP_NOTIFICATION: 'IN_APP_NOTIFICATION',
} as const;

/**
 * Values of `type` in the `GLOBAL` event. The first keeps the screen on. The second lets it turn
 * off again, and stops the sounds of the game table.
 */
export const GLOBAL_EM_TYPE = {
  ACQUIRE_LOCK: 'ACQUIRE_LOCK',
  RELEASE_LOCK: 'RELEASE_LOCK',
} as const;

/**
 * Payload of each event, or undefined if it has none. The file that defines an event adds the
 * entry: `declare module '@platform/core/eventBus' { interface UiEventPayloads { … } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners fill it
export interface UiEventPayloads {}

/**
 * Logs a warning if one event has more listeners than this, because some are probably never
 * removed.
 */
const EXPECTED_LISTENERS = 45;

export const uiEventEmitter = createEventChannel<UiEventPayloads>(EXPECTED_LISTENERS);
