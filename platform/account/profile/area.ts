import type { Area } from '@platform/core/area';

declare module '@platform/core/routes' {
  interface RouteParams {
    /** Opened from the menu, which closes when the player goes on to play. */
    MyProfile: { onPressPlayGame: () => void } | undefined;
  }
}

export const profile: Area = {
  screens: {
    MyProfile: () => import('./MyProfile'),
    UpdateProfile: () => import('./UpdateProfile'),
    AddEmail: () => import('./AddEmail'),
    DeleteAccount: () => import('./DeleteAccount'),
  },
};
