import type { Area } from '@platform/core/area';
import type { CodeScreenParams } from './loginState';
import { watchAuthSagas } from './sessionWorkers';

declare module '@platform/core/routes' {
  interface RouteParams {
    OTPVerification: CodeScreenParams;
    ReferralCode: { fromTruecaller?: boolean; referralAutoApplied?: boolean };
  }
}

export const login: Area = {
  screens: {
    Login: () => import('./LoginScreen'),
    OTPVerification: () => import('./OTPScreen'),
    ReferralCode: () => import('./referralCode/ReferralCode'),
  },
  workers: [watchAuthSagas],
};
