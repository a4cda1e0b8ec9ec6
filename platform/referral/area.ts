import type { Area } from '@platform/core/area';

declare module '@platform/core/routes' {
  interface RouteParams {
    InviteFriends: {
      /** False where a header stands above the screen already. */
      headerShown?: boolean;
    };
  }
}

export const referral: Area = {
  screens: { InviteFriends: () => import('./ReferralContainer') },
};
