export const ROUTE_NAMES = {
  GameTable: 'GameTable',
  GameSearch: 'GameSearch',
  Leaderboard: 'Leaderboard',
  LeaderboardHowToPlay: 'LeaderboardHowToPlay',
  LeaderboardResult: 'LeaderboardResult',
  LeaderboardEndGame: 'LeaderboardEndGame',
  /** The drawer with the five tabs; the screen of a finished game is `PlatformRoutes.MY_GAMES_DETAILS`. */
  Home: 'GameDetails',
  Lobby: 'Lobby',
  BottomScreenNavigator: 'BottomScreenNavigator',
} as const;
