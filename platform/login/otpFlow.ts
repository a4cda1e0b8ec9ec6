import { isIos } from '@device/phone/platform';
import { onVerificationSms } from '@device/signIn/smsReader';
import { createStateHolder } from '@device/tools/stateHolder';
import { getNavigation } from '@platform/core/navigation';
import { onDataEvent } from '@platform/core/serverData';
import { getPlatformState } from '@platform/core/store';
import { debouncedFuntion } from '@platform/core/utils/presses';
import { sendCTEvent } from '@platform/services/analytics/events';
import { Keyboard } from 'react-native';
import { AuthenticationEventsCT, trackAuthentication } from './events';
import { finishLogin } from './finishLogin';
import { requestOTP } from './loginApi';
import type { CodeScreenParams } from './loginState';
import { NetInfoLogger } from './NetInfoLogger';
import { type CodeBoxes, codeInMessage, emptyCode, isComplete } from './oneTimeCode';
import type { SignIn } from './signIn';

const SUBMIT_GUARD_MS = 500;

export interface OTPState {
  code: CodeBoxes;
  canVerify: boolean;
  isBusy: boolean;
  /** Error message below the code. Empty if there is none. */
  problem: string;
}

const initialState: OTPState = { code: emptyCode, canVerify: false, isBusy: false, problem: '' };

/** Creates the state and actions of the screen for the one-time password. */
export function createOTPFlow(signIn: SignIn, params: CodeScreenParams) {
  const state = createStateHolder(initialState);
  const { get, update } = state;
  const { mobile, phoneAutoRead, haveReferral, referralAutoApplied, isInvitationPending } = params;
  let isSignedIn = false;
  /**
   * The latest submission. Its code is not sent again before the reply, because the server accepts
   * each code only once and counts the attempts. `code` is empty when it may be sent again.
   */
  let latest = { code: '' };

  function endWaiting(): void {
    latest.code = '';
    update({ isBusy: false });
  }

  function trackingDetails() {
    const { autoAppliedReferralCode, truecallerFlag } = getPlatformState().authStore;
    return {
      haveReferralCode: haveReferral,
      referralAutoApplied,
      referralCode: autoAppliedReferralCode,
      truecallerPresent: truecallerFlag,
      isPhoneAutoRead: phoneAutoRead,
    };
  }

  const submit = debouncedFuntion(async (isOTPAutoRead: boolean): Promise<void> => {
    const otp = get().code.join('');
    if (isSignedIn || otp === latest.code) {
      return;
    }
    const submission = { code: otp };
    latest = submission;
    Keyboard.dismiss();
    update({ isBusy: true, problem: '' });
    const inviteCode = getPlatformState().authStore.autoAppliedReferralCode;
    const outcome = await signIn
      .verifyOTP({
        otp,
        isOTPAutoRead,
        isPhoneAutoRead: phoneAutoRead,
        phoneNumber: mobile,
        inviteCode,
        haveReferralCode: haveReferral,
        referralAutoApplied,
      })
      .finally(() => latest === submission && endWaiting());
    if (outcome.success) {
      isSignedIn = true;
      // The checkbox is also ticked while the code of an invitation is being checked.
      const hasInvitation = isInvitationPending && inviteCode;
      finishLogin(haveReferral && !hasInvitation, outcome.user.isNewToBrand);
    } else if (latest === submission && get().code.join('') === otp) {
      update({ problem: outcome.message });
    }
  }, SUBMIT_GUARD_MS);

  /**
   * Saves the entered code. A complete code that was read from an SMS or pasted is submitted
   * automatically.
   */
  function enterCode(code: CodeBoxes, isAutoRead = false): void {
    const canVerify = isComplete(code);
    update({ code, problem: '', canVerify });
    if (isAutoRead && canVerify) {
      void submit(true);
    }
  }

  return {
    state,
    enterCode,
    verify: () => void submit(false),

    /** Reads the code from the SMS when it arrives, until the returned function is called. */
    start(): () => void {
      const details = { ...NetInfoLogger.getCurrentStatus(), ...trackingDetails() };
      trackAuthentication('MPF_OTP_ENTRY_PAGE_LOAD', details);
      sendCTEvent(AuthenticationEventsCT.OTP_ENTRY_PAGE, details);
      // A request from before the connection was lost may never get a reply.
      const stopListening = onDataEvent(['online'], endWaiting);
      if (isIos()) {
        return stopListening;
      }
      const stopReading = onVerificationSms((text) => {
        const code = codeInMessage(text);
        // The code screen stays open below the one for the referral code. Another SMS would sign
        // the player in again and close that screen.
        if (code && !isSignedIn) {
          enterCode(code, true);
        }
      });
      return () => {
        stopListening();
        stopReading();
      };
    },

    edit(): void {
      sendCTEvent(AuthenticationEventsCT.EDIT_PHONE_NUMBER, trackingDetails());
      getNavigation()?.goBack();
    },

    async resend(): Promise<void> {
      if (!mobile) {
        getNavigation()?.goBack();
        return;
      }
      trackAuthentication('MPF_RESEND_OTP', {
        ...NetInfoLogger.getCurrentStatus(),
        ...trackingDetails(),
      });
      // The next SMS may contain the same code.
      latest.code = '';
      update({ isBusy: true, problem: '' });
      const result = await requestOTP(mobile, phoneAutoRead).finally(() =>
        update({ isBusy: false }),
      );
      if (result.success) {
        sendCTEvent(AuthenticationEventsCT.RESEND_OTP_SUCCESS, {
          haveReferralCode: haveReferral,
          referralAutoApplied,
          isPhoneAutoRead: phoneAutoRead,
        });
      } else {
        update({ problem: result.message });
      }
    },
  };
}
