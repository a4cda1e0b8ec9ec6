import { languagesJson } from '@platform/config/languages';
import { loginFinished } from '@platform/core/actions/auth';
import { dispatchAction } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';

/**
 * Continues after a successful sign-in: opens the screen for a referral code if a new user has one,
 * otherwise completes the sign-in.
 */
export function finishLogin(
  wantsReferral: boolean,
  isNewUser: boolean | undefined,
  openReferralStep: () => void,
): void {
  if (wantsReferral && isNewUser) {
    openReferralStep();
    return;
  }
  if (wantsReferral) {
    showToastMessage(languagesJson.getValue('errorMessage', 'cannotApplyReferral'));
  }
  dispatchAction(loginFinished());
}
