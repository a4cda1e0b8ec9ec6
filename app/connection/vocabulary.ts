import { twoWay } from '@platform/core/enumeration';

/** Close codes of both sockets. */
export const CLOSE_TYPE = twoWay({
  CUSTOM_CLOSE: 1020,
  /** Final: the connection is cleaned up and never reopened. */
  NO_RECONN: 1030,
  APP_STATE_CHANGE: 1050,
  /** A connection that is still not open when the connect watchdog fires. */
  AUTO_RECONN: 1060,
  CONSECUTIVE_PING_MISS: 1070,
  INTERNET_UNREACHABLE: 1080,
  CUSTOM_RECONN: 1090,
});

/** A standard code: the server refuses whoever is behind this address, today and tomorrow. */
export const REFUSED = 1008;

export const SOCKET_TYPE = {
  GAME_TABLE: 'GAME_TABLE',
  GAME_LOBBY: 'GAME_LOBBY',
} as const;

/** Network events of the sockets: listeners treat every kind but `STABLE` as "reconnecting". */
export const NETWORK = {
  PING_MISS: 'PING_MISS',
  SOCKET_DISCONNECTION: 'SOCKET_DISCONNECTION',
  STABLE: 'STABLE',
} as const;
