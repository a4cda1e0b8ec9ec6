/**
 * Keys of the remote configuration that belong to the game. `remoteConfigConstants` has the others.
 */
export const remoteConfigTypes = {
  RARA_APP_CONFIG: 'rara_app_config',
  FTUX_CONFIG: 'ftux_config',
  LEADERBOARD_TOURNAMENT_CONFIG: 'leaderboard_tournament_config',
  GAME_TABS: 'game_tabs',
} as const;
