/*
 * Describes the sign-in area to the platform: screens that are loaded by dynamic import when first
 * needed, the worker for authentication, and the parameters that two routes take.
 */
import type { Area } from '@platform/core/area';
import type { ReferralStep } from '@platform/core/records';
import type { CodeScreenParams } from './loginState';
import { watchAuthSagas } from './sessionWorkers';

declare module '@platform/core/routes' {
  interface RouteParams {
    OTPVerification: CodeScreenParams;
    ReferralCode: ReferralStep;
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
