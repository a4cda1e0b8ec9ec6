import type { Area } from '@platform/core/area';

declare module '@platform/core/routes' {
  interface RouteParams {
    InviteFriends: {
      /** False if the screen is shown as a tab, because all tabs share one header. */
      headerShown?: boolean;
    };
  }
}

export const referral: Area = {
  screens: { InviteFriends: () => import('./ReferralContainer') },
};
