import { languagesJson } from '@platform/config/languages';
import { loginFinished } from '@platform/core/actions/auth';
import { navigate } from '@platform/core/navigation';
import type { ReferralStep } from '@platform/core/records';
import { LoginRoutes } from '@platform/core/routes';
import { dispatchAction } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { saveReferralStep } from './unfinishedReferral';

/**
 * Continues after a successful sign-in: opens the screen for a referral code if a new user has one,
 * otherwise completes the sign-in.
 */
export function finishLogin(
  wantsReferral: boolean,
  isNewUser: boolean | undefined,
  step: ReferralStep = {},
): void {
  if (wantsReferral && isNewUser) {
    saveReferralStep(step);
    navigate(LoginRoutes.REFERRAL_CODE, step);
    return;
  }
  if (wantsReferral) {
    showToastMessage(languagesJson.getValue('errorMessage', 'cannotApplyReferral'));
  }
  dispatchAction(loginFinished());
}
