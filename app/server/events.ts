/** Names as the product analytics knows them; its reports depend on the irregular ones. */
export const MixpanelEvents = {
  CASUAL_BATTLE_SEARCH_START: 'MPF_CASUAL_BATTLE_SEARCH_START',
  CASUAL_BATTLE_JOIN_API_DEV: 'MPF_CASUAL_BATTLE_JOIN_API_DEV',
  CASUAL_BATTLE_LEAVE_API_DEV: 'MPF_CASUAL_BATTLE_LEAVE_API_DEV',
  CASUAL_BATTLE_RECONN: 'MPF_CASUAL_BATTLE_WS_RECONN',
  SKIPPING_STATUS_UPDATE: 'MPF_SKIPPING_STATUS_UPDATE',
  LOBBY_SOCKET_CONNECTED: 'LOBBY_SOCKET_CONNECTED_DEV',
  LOBBY_SOCKET_DISCONNECTED: 'LOBBY_SOCKET_DISCONNECTED_DEV',
  LOBBY_SOCKET_ERROR: 'MPF_LOBBY_SOCKET_ERROR',
  LB_START_MATCH_API_DEV: 'LB_START_MATCH_API_DEV',
  LEADERBOARD_DETAIL_API: 'MPF_LEADERBOARD_DETAIL_API',
  GAME_BLOCK_MODAL_SHOWN: 'MPF_GAME_BLOCK_MODAL_SHOWN',
} as const;

/** Names as the engagement service knows them. */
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
