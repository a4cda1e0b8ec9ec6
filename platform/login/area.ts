import type { Area } from '@platform/core/area';
import type { CodeScreenParams } from './loginState';
import { watchAuthSagas } from './sessionWorkers';

declare module '@platform/core/routes' {
  interface RouteParams {
    OTPVerification: CodeScreenParams;
    ReferralCode: { fromTruecaller?: boolean; referralAutoApplied?: boolean };
  }
}

/** The pages for address checks lie outside this app. */
declare module '@platform/core/routes' {
  interface RouteParams {
    AddressVerification: { page: string };
    InstantVerificationMethods: { isRewardUser: boolean; bonusAmount: number; userId: string };
  }
}

export const login: Area = {
  dialogs: {
    BANNED_ADDRESS_DOCUMENT: () => import('./location/BannedAddressDocModal'),
    INSTANT_ADDRESS_VERIFICATION: () => import('./location/InstantVerificationLanding'),
  },
  screens: {
    Login: () => import('./LoginScreen'),
    OTPVerification: () => import('./OTPScreen'),
    ReferralCode: () => import('./referralCode/ReferralCode'),
  },
  workers: [watchAuthSagas],
};
