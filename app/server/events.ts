/** Names of product analytics events. Don't correct the irregular ones: existing reports use them. */
export const MixpanelEvents = {
  CASUAL_BATTLE_SEARCH_START: 'MPF_CASUAL_BATTLE_SEARCH_START',
  CASUAL_BATTLE_JOIN_API_DEV: 'MPF_CASUAL_BATTLE_JOIN_API_DEV',
  CASUAL_BATTLE_LEAVE_API_DEV: 'MPF_CASUAL_BATTLE_LEAVE_API_DEV',
  CASUAL_BATTLE_RECONN: 'MPF_CASUAL_BATTLE_WS_RECONN',
  SKIPPING_STATUS_UPDATE: 'MPF_SKIPPING_STATUS_UPDATE',
  NAVIGATION_TO_GAME_TABLE_DISABLED: 'MPF_NAVIGATION_TO_GAME_TABLE_DISABLED',
  LOBBY_SOCKET_CONNECTED: 'LOBBY_SOCKET_CONNECTED_DEV',
  LOBBY_SOCKET_DISCONNECTED: 'LOBBY_SOCKET_DISCONNECTED_DEV',
  LOBBY_SOCKET_ERROR: 'MPF_LOBBY_SOCKET_ERROR',
  LB_START_MATCH_API_DEV: 'LB_START_MATCH_API_DEV',
  LEADERBOARD_DETAIL_API: 'MPF_LEADERBOARD_DETAIL_API',
  GAME_BLOCK_MODAL_SHOWN: 'MPF_GAME_BLOCK_MODAL_SHOWN',
} as const;

/** Names of events for the engagement service, which sends campaign messages. */
export const CleverTapEvents = {
  CASUAL_BATTLE_SEARCH: 'CT_CASUAL_BATTLE_SEARCH',
  GAME_BLOCK_MODAL_SHOWN: 'CT_GAME_BLOCK_MODAL_SHOWN',
} as const;

declare module '@app/config/analytics' {
  interface ProductEvents {
    server: typeof MixpanelEvents;
  }
  interface EngagementEvents {
    server: typeof CleverTapEvents;
  }
}
