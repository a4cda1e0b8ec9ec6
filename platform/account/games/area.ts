/*
 * Registers the two screens of the finished games, each behind a function that imports it on
 * demand, and adds their parameters to the shared route types.
 */
import type { Area } from '@platform/core/area';
import type { GameRecord, GameTab } from './vocabulary';

declare module '@platform/core/routes' {
  interface RouteParams {
    MyGames: { headerShown?: boolean } | undefined;
    MyGamesDetails: {
      gameData: GameRecord;
      gameType: GameTab;
      /** Name of the kind of game, such as "Rara". */
      gameName: string;
    };
  }
}

export const myGames: Area = {
  screens: {
    MyGames: () => import('./MyGames'),
    MyGamesDetails: () => import('./GameDetails'),
  },
};
