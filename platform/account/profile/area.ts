import type { Area } from '@platform/core/area';

declare module '@platform/core/routes' {
  interface RouteParams {
    /** `onPressPlayGame` is called by the button for playing, and leads back to the lobby. */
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
