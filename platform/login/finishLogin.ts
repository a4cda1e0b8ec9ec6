import { languagesJson } from '@platform/config/languages';
import { loginFinished } from '@platform/core/actions/auth';
import { dispatchAction } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';

/**
 * Where a user goes after a sign-in: new ones who have a referral code get to enter it, all others
 * are signed in.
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
