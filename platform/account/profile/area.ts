import type { Area } from '@platform/core/area';

declare module '@platform/core/routes' {
  interface RouteParams {
    /** `onPressPlayGame` opens the lobby. Called by the button "Play Games". */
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
