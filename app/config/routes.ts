export const ROUTE_NAMES = {
  GameTable: 'GameTable',
  GameSearch: 'GameSearch',
  Leaderboard: 'Leaderboard',
  LeaderboardHowToPlay: 'LeaderboardHowToPlay',
  LeaderboardResult: 'LeaderboardResult',
  LeaderboardEndGame: 'LeaderboardEndGame',
  /**
   * Screen with the drawer and the five tabs. The details of a game are on another screen,
   * `PlatformRoutes.MY_GAMES_DETAILS`.
   */
  Home: 'GameDetails',
  Lobby: 'Lobby',
  BottomScreenNavigator: 'BottomScreenNavigator',
} as const;
