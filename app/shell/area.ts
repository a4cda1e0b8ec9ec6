/*
 * Describes the shell's widget, screen and dialog as import functions, so that creating this
 * object doesn't yet load their modules.
 */
import type { Area } from '@platform/core/area';

/**
 * Merges GameDetails into the platform's route types.
 */
declare module '@platform/core/routes' {
  interface RouteParams {
    /** Home screen: the drawer with the tabs inside. */
    GameDetails: { screen: 'BottomScreenNavigator'; params: { screen: string; params?: object } };
  }
}

export const shell: Area = {
  widgets: { reducedMotion: () => import('./containers/ReducedMotion') },
  screens: { GameDetails: () => import('./home/HomeScreenDrawer') },
  dialogs: { APP_SHUT_DOWN: () => import('@app/ui/AppShutDown') },
};
