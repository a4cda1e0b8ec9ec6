/** The app's own keys of the remote configuration, beside the platform's. */
export const remoteConfigTypes = {
  RARA_APP_CONFIG: 'rara_app_config',
  FTUX_CONFIG: 'ftux_config',
  LEADERBOARD_TOURNAMENT_CONFIG: 'leaderboard_tournament_config',
  GAME_TABS: 'game_tabs',
} as const;
