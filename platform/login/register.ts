/*
 * Registers the three sign-in screens with dynamic imports, which run only when `load` is called.
 */
import { LoginRoutes } from '@platform/core/routes';
import { screens } from '@platform/core/screenRegister';

screens.add(LoginRoutes.LOGIN, { load: () => import('./LoginScreen') });
screens.add(LoginRoutes.OTP, { load: () => import('./OTPScreen') });
screens.add(LoginRoutes.REFERRAL_CODE, { load: () => import('./ReferralStep') });
