import { createStateHolder } from '@device/tools/stateHolder';
import { languagesJson } from '@platform/config/languages';
import { loginFinished } from '@platform/core/actions/auth';
import type { ReferralStep } from '@platform/core/records';
import { isAccepted } from '@platform/core/reply';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { sendCTEvent } from '@platform/services/analytics/events';
import { Keyboard } from 'react-native';
import {
  AuthenticationEventsCT,
  trackAuthentication,
  trackAuthenticationInBothServices,
} from '../events';
import { sendReferralCode, verifyReferralCode } from '../loginApi';

const MAX_CODE_LENGTH = 15;

export interface ReferralCodeState {
  code: string;
  /** The server has accepted the code, so it can't be changed any more. */
  referralCodeApplied: boolean;
  buttonLoader: boolean;
  /** Empty if there is no error. */
  errorMessage: string;
}

const initialState: ReferralCodeState = {
  code: '',
  referralCodeApplied: false,
  buttonLoader: false,
  errorMessage: '',
};

/**
 * Creates the state and actions of the screen for the referral code. A code is first checked, then
 * linked to the account with a second press. Linking and skipping both complete the sign-in.
 */
export function createReferralCodeFlow({
  fromTruecaller,
  referralAutoApplied = false,
}: ReferralStep) {
  const { autoAppliedReferralCode, truecallerFlag, userId } = getPlatformState().authStore;
  const common = {
    signupMethod: fromTruecaller ? 'Truecaller' : 'OTP',
    haveReferralCode: !referralAutoApplied,
  };
  const details = { ...common, truecallerPresent: truecallerFlag };
  const state = createStateHolder({
    ...initialState,
    ...(referralAutoApplied && { code: autoAppliedReferralCode, referralCodeApplied: true }),
  });
  const { get, update } = state;
  let hasFinished = false;

  /**
   * Completes the sign-in, but only once: the server's reply can arrive after the player has
   * pressed "Skip".
   */
  function finish(): void {
    if (!hasFinished) {
      hasFinished = true;
      dispatchAction(loginFinished());
    }
  }

  async function checkCode(referralCode: string): Promise<void> {
    const entered = { ...details, referralCode };
    trackAuthenticationInBothServices('REFERRAL_CODE_ENTERED', entered);
    Keyboard.dismiss();
    const { success, message } = await verifyReferralCode(referralCode);
    // The player may have corrected the code in the meantime.
    if (get().code === referralCode) {
      update(success ? { referralCodeApplied: true } : { errorMessage: message });
    }
    const outcome = {
      ...entered,
      referralCodeSuccess: success,
      ...(!success && { error: message }),
    };
    trackAuthenticationInBothServices('REFERRAL_CODE_STATUS', outcome);
  }

  async function linkCode(referral_code: string): Promise<void> {
    const { mobileNumber = '' } = getPlatformState().profileStore;
    const result = await sendReferralCode(mobileNumber, userId, referral_code);
    if (!isAccepted(result)) {
      update({ errorMessage: languagesJson.getValue('errorMessage', 'errorTryAgain') });
      return;
    }
    const { success = false, msg } = result.body.data?.body ?? {};
    const outcome = {
      ...details,
      userId,
      referral_code,
      referralCodeSuccess: success,
      ...(msg && { message: msg }),
      success,
    };
    trackAuthentication('MPF_REFERRAL_CONTINUE', outcome);
    sendCTEvent(AuthenticationEventsCT.REFERRAL_CODE_CONTINUE, outcome);
    if (!success && msg) {
      showToastMessage(msg);
    }
    finish();
  }

  return {
    state,

    start(): void {
      const opened = { ...details, referralAutoApplied };
      trackAuthenticationInBothServices('REFERRAL_CODE_PAGE_LOAD', opened);
    },

    enter(code: string): void {
      // A code copied from an invitation may have blanks or asterisks around it.
      const entered = code.replace(/[\s*]/g, '').slice(0, MAX_CODE_LENGTH).toUpperCase();
      update({ code: entered, errorMessage: '' });
    },

    /** Checks the code or, if that was done before, links it to the new account. */
    async submit(): Promise<void> {
      const { code, buttonLoader, referralCodeApplied } = get();
      if (!code || buttonLoader) {
        return;
      }
      update({ buttonLoader: true, errorMessage: '' });
      await (referralCodeApplied ? linkCode(code) : checkCode(code)).finally(() =>
        update({ buttonLoader: false }),
      );
    },

    skip(): void {
      const skipped = { ...common, userId, truecallerFlag };
      trackAuthenticationInBothServices('REFERRAL_CODE_SKIP', skipped);
      finish();
    },
  };
}

export type ReferralCodeFlow = ReturnType<typeof createReferralCodeFlow>;
