import { twoWay } from '@platform/core/enumeration';

/** Codes with which the connections to the lobby and to the table are closed. */
export const CLOSE_TYPE = twoWay({
  CUSTOM_CLOSE: 1020,
  /** No new connection may follow, for example because the player has opened the game elsewhere. */
  NO_RECONN: 1030,
  APP_STATE_CHANGE: 1050,
  /** The attempt to connect took too long. */
  AUTO_RECONN: 1060,
  CONSECUTIVE_PING_MISS: 1070,
  INTERNET_UNREACHABLE: 1080,
  CUSTOM_RECONN: 1090,
});

/** Standard close code: the server doesn't know this game or player, so don't try again. */
export const REFUSED_CODE = 1008;

export const SOCKET_TYPE = {
  GAME_TABLE: 'GAME_TABLE',
  GAME_LOBBY: 'GAME_LOBBY',
} as const;

/** States of a connection. `useNetworkTracking` treats all except `STABLE` as unstable. */
export const NETWORK = {
  PING_MISS: 'PING_MISS',
  SOCKET_DISCONNECTION: 'SOCKET_DISCONNECTION',
  STABLE: 'STABLE',
} as const;
