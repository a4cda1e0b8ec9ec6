/**
 * Signing in takes these steps:
 * 1. The player enters a phone number. On Android, the player can also pick one from the phone's
 *    list, or sign in through another app (`oneTap.ts`), which replaces steps 2 and 3.
 * 2. The server sends an SMS with a one-time password (`requestOTP`).
 * 3. The player types the password, or the app reads it from the SMS (`otpFlow.ts`).
 * 4. The server accepts the password, and the app saves the user (`signIn.ts`).
 * 5. New players who have a referral code enter it (`referralCode/`). For all others, the sign-in
 *    is complete (`finishLogin.ts`).
 */

import { isIos } from '@device/phone/platform';
import { getPhoneNumber } from '@device/signIn/phoneNumberHint';
import { createStateHolder } from '@device/tools/stateHolder';
import { languagesJson } from '@platform/config/languages';
import { autoApplyReferral } from '@platform/core/actions/auth';
import { navigate } from '@platform/core/navigation';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { LoginRoutes } from '@platform/core/routes';
import { onDataEvent } from '@platform/core/serverData';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { sendCTEvent } from '@platform/services/analytics/events';
import { Keyboard } from 'react-native';
import {
  AuthenticationEventsCT,
  trackAuthentication,
  trackAuthenticationInBothServices,
} from './events';
import { showLockedModal } from './lockedAccount';
import { requestOTP, verifyReferralCode } from './loginApi';
import { type CodeScreenParams, initialLoginState } from './loginState';
import { NetInfoLogger } from './NetInfoLogger';
import { createOneTap } from './oneTap';
import {
  enteredPhoneNumber,
  extract10DigitMobileNumber,
  isValidPhoneNumber,
  PHONE_NUMBER_LENGTH,
} from './phoneNumber';
import type { SignIn } from './signIn';

const invalidNumber = () => languagesJson.getValue('errorMessage', 'enterValidPhoneNumber');

/** Creates the state and actions of the login screen. */
export function createLoginFlow(signIn: SignIn) {
  const state = createStateHolder(initialLoginState);
  /** Code of the latest invitation link. The sign-in sends only this one. */
  let latestInvitation = '';
  let stopListening = () => {};
  const { get, update } = state;
  const referralDetails = () => {
    const { haveReferral, referralAutoApplied } = get();
    return { haveReferral, referralAutoApplied };
  };

  /** Saves the typed number. An incomplete number is only an error when the player submits it. */
  function enterNumber(text: string): void {
    const phoneNumber = enteredPhoneNumber(text);
    const isValid = isValidPhoneNumber(phoneNumber);
    const isWrong = phoneNumber.length === PHONE_NUMBER_LENGTH && !isValid;
    update({ phoneNumber, problem: isWrong ? invalidNumber() : '' });
    if (isValid) {
      const { referralAutoApplied, showOneTap } = get();
      const { autoAppliedReferralCode } = getPlatformState().authStore;
      sendCTEvent(AuthenticationEventsCT.PHONE_NUMBER_ADDED, {
        referralCode: referralAutoApplied ? autoAppliedReferralCode : '',
        truecallerflag: showOneTap,
        referralAutoApplied,
      });
    }
  }

  async function submitNumber(mobile: string, isPhoneAutoRead: boolean): Promise<void> {
    const { tncAccepted, isRequesting } = get();
    if (!tncAccepted || isRequesting) {
      return;
    }
    Keyboard.dismiss();
    update({ isRequesting: true, problem: '' });
    trackSubmission(isPhoneAutoRead).catch(() => {});
    const result = await requestOTP(mobile, isPhoneAutoRead).finally(() =>
      update({ isRequesting: false }),
    );
    if (!result.success && showLockedModal(result)) {
      return;
    }
    sendCTEvent(AuthenticationEventsCT.PHONE_NUMBER_ENTERED_STATUS, {
      ...referralDetails(),
      success: result.success,
      isPhoneAutoRead,
      ...(!result.success && { error: result.message }),
    });
    if (result.success) {
      const params: CodeScreenParams = {
        mobile,
        phoneAutoRead: isPhoneAutoRead,
        ...referralDetails(),
        isInvitationPending: get().referralLoading,
      };
      navigate(LoginRoutes.OTP, params);
    } else {
      update({ problem: result.message });
    }
  }

  async function trackSubmission(isPhoneAutoRead: boolean): Promise<void> {
    const count = await AsyncStorageProvider.getPhoneFieldTryCount();
    const { haveReferral, referralAutoApplied } = referralDetails();
    const details = {
      referralAutoApplied,
      haveReferralCode: haveReferral,
      isPhoneAutoRead,
      count,
    };
    trackAuthentication('MPF_PHONE_NUMBER_ENTERED', {
      ...details,
      ...NetInfoLogger.getCurrentStatus(),
      truecallerFlag: get().showOneTap,
    });
    sendCTEvent(AuthenticationEventsCT.PHONE_NUMBER_ENTERED, details);
    sendCTEvent(AuthenticationEventsCT.LOGIN_INIT, details);
    void AsyncStorageProvider.setPhoneFieldTryCount(count + 1);
  }

  /**
   * Lets the player pick a phone number from the phone's list, and requests the one-time password
   * for it.
   */
  async function askForPhoneNumber(): Promise<void> {
    const phoneNumber = extract10DigitMobileNumber(await getPhoneNumber().catch(() => ''));
    if (phoneNumber) {
      enterNumber(phoneNumber);
    }
    if (isValidPhoneNumber(phoneNumber)) {
      await submitNumber(phoneNumber, true);
    }
  }

  const oneTap = createOneTap(signIn, state, askForPhoneNumber);

  return {
    state,
    enterNumber,

    async submit(): Promise<void> {
      const { phoneNumber } = get();
      if (isValidPhoneNumber(phoneNumber)) {
        await submitNumber(phoneNumber, false);
      } else {
        update({ problem: invalidNumber() });
      }
    },

    pressOneTap: () => oneTap.signIn(false),

    start(): void {
      trackAuthentication('MPF_PHONE_NUMBER_ENTRY_PAGE_LOAD', {
        referralAutoApplied: get().referralAutoApplied,
        truecallerPresent: getPlatformState().authStore.truecallerFlag,
      });
      sendCTEvent(AuthenticationEventsCT.ON_LOGIN_PAGE_LOADED);
      // A request from before the connection was lost may never get a reply.
      stopListening = onDataEvent(['online'], () => update({ isRequesting: false }));
      if (!isIos()) {
        void oneTap.offer();
      }
    },

    stop(): void {
      stopListening();
      oneTap.clear();
    },

    toggleReferral(): void {
      const { haveReferral, referralAutoApplied, showOneTap } = get();
      const details = { truecallerFlag: showOneTap, clickType: !haveReferral, referralAutoApplied };
      trackAuthenticationInBothServices('HAVE_REFERRAL_TICK', details);
      update({ haveReferral: !haveReferral });
    },

    /**
     * Checks the referral code of the invitation that opened the app. If the server refuses it, the
     * checkbox stays ticked, so that a new player can type another code later.
     */
    async applyInvitation(referralCode: string): Promise<void> {
      if (!referralCode) {
        return;
      }
      latestInvitation = referralCode;
      update({ referralLoading: true, haveReferral: true, referralAutoApplied: false });
      const { success, isRefused, message } = await verifyReferralCode(referralCode);
      if (latestInvitation !== referralCode) {
        return;
      }
      update({
        referralLoading: false,
        ...(success && { haveReferral: false, referralAutoApplied: true }),
      });
      if (!success) {
        showToastMessage(message);
      }
      if (isRefused && referralCode === getPlatformState().authStore.autoAppliedReferralCode) {
        // Otherwise the sign-in would send the code, and not ask a new player for another one. Each
        // start of the app would try the code again and show the same error.
        dispatchAction(autoApplyReferral(''));
      }
    },
  };
}

export type LoginFlow = ReturnType<typeof createLoginFlow>;
