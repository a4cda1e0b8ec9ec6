import { getDeviceInfo } from '@device/phone/deviceInfo';
import { oneTapSignIn } from '@device/signIn/oneTapSignIn';
import type { StateHolder } from '@device/tools/stateHolder';
import { setTruecallerFlag } from '@platform/core/actions/auth';
import { TRUECALLER_ERROR } from '@platform/core/constants';
import { KivoraPlatform } from '@platform/core/registry';
import { dispatchAction } from '@platform/core/store';
import { sendCTEvent } from '@platform/services/analytics/events';
import {
  AuthenticationEventsCT,
  trackAuthentication,
  trackAuthenticationInBothServices,
} from './events';
import { finishLogin } from './finishLogin';
import { showLockedModal } from './lockedAccount';
import type { LoginState } from './loginState';
import { NetInfoLogger } from './NetInfoLogger';
import type { SignIn } from './signIn';

const BUTTON_DELAY_MS = 500;

/**
 * Sign-in through another app on the phone in which the player is already signed in. It starts
 * automatically if such an app is available. After the first failure, calls `onFirstFailure`, which
 * offers the numbers in the phone's list, and enables the button for another attempt. Shows no
 * error, unless the account is locked or deleted.
 */
export function createOneTap(
  completion: SignIn,
  { get, update }: StateHolder<LoginState>,
  onFirstFailure: () => void,
) {
  let hasFailed = false;

  async function offer(): Promise<void> {
    try {
      await oneTapSignIn.initialize(KivoraPlatform.getLoginConfig().truecallerConfig);
      if (!(await oneTapSignIn.isUsable())) {
        throw new Error(TRUECALLER_ERROR.notUsable);
      }
    } catch (error) {
      fallBack(error);
      return;
    }
    update({ showOneTap: true });
    dispatchAction(setTruecallerFlag());
    trackAuthentication('MPF_TRUECALLER_PRESENT', { trueCallerFlag: true });
    sendCTEvent(AuthenticationEventsCT.TRUECALLER_PRESENT, { present: true });
    sendCTEvent(AuthenticationEventsCT.TRUECALLER_STATUS_CHECK, { trueCallerInstalled: true });
    await signIn(true);
  }

  async function signIn(autoOpened: boolean): Promise<void> {
    if (!autoOpened) {
      trackAuthenticationInBothServices('TRUECALLER_ONE_TAP_LOGIN_CLICK');
    }
    const { haveReferral, referralAutoApplied } = get();
    sendCTEvent(AuthenticationEventsCT.TRUECALLER_AUTH_POPUP, {
      haveReferral,
      referralAutoApplied,
      truecallerFlag: true,
      autoOpened,
    });
    try {
      const proof = await oneTapSignIn.authenticate();
      if (!proof.successful) {
        throw new Error(proof.error);
      }
      update({ isValidating: true });
      trackProof();
      await validate(proof);
    } catch (error) {
      fallBack(error);
    } finally {
      update({ isValidating: false });
    }
  }

  function trackProof(): void {
    trackAuthentication('MPF_TRUECALLER_RESPONSE', { status: 'success', errorMessage: 'NA' });
    sendCTEvent(AuthenticationEventsCT.TRUECALLER_RESPONSE, {
      verificationStatus: 'success',
      error: 'NA',
    });
    const details = { ...NetInfoLogger.getCurrentStatus(), ...detailsWith('trueCallerPresent') };
    trackAuthentication('MPF_TRUECALLER_CONTINUE', details);
    sendCTEvent(AuthenticationEventsCT.CLICK_TC_CONTINUE, details);
  }

  // The reports that read these events expect the spelling `referralAutoAplied`.
  function detailsWith(presence: 'trueCallerPresent' | 'truecallerPresent') {
    return {
      [presence]: true,
      referralAutoAplied: get().referralAutoApplied,
      uniqueId: getDeviceInfo().deviceId,
    };
  }

  async function validate(proof: object): Promise<void> {
    const { haveReferral, referralAutoApplied } = get();
    const result = await completion.verifyOneTap(proof, { haveReferral, referralAutoApplied });
    if (!result.success) {
      if (!showLockedModal(result)) {
        trackValidation('failure', result.message);
        offerOtherWays();
      }
      return;
    }
    trackValidation('success', 'NA');
    const now = get();
    finishLogin(now.haveReferral || now.referralAutoApplied, result.user.isNewToBrand, {
      fromTruecaller: true,
      referralAutoApplied: now.referralAutoApplied,
    });
  }

  function trackValidation(status: 'success' | 'failure', errorMessage: string): void {
    trackAuthentication('MPF_TRUECALLER_API_RESPONSE', { status, errorMessage });
  }

  function fallBack(error: unknown): void {
    trackFailure(error instanceof Error ? error.message : String(error));
    offerOtherWays();
  }

  function trackFailure(message: string): void {
    switch (message) {
      case TRUECALLER_ERROR.notUsable:
        sendCTEvent(AuthenticationEventsCT.TRUECALLER_STATUS_CHECK, { trueCallerInstalled: false });
        return;
      case TRUECALLER_ERROR.userDenied:
      case TRUECALLER_ERROR.other:
        trackAuthenticationInBothServices('TRUECALLER_SKIP', detailsWith('truecallerPresent'));
        return;
      default:
        trackAuthentication('MPF_TRUECALLER_RESPONSE', {
          status: 'failure',
          errorMessage: message,
        });
        sendCTEvent(AuthenticationEventsCT.TRUECALLER_RESPONSE, {
          verificationStatus: 'failure',
          error: message,
        });
    }
  }

  function offerOtherWays(): void {
    if (hasFailed) {
      return;
    }
    hasFailed = true;
    onFirstFailure();
    setTimeout(() => update({ oneTapEnabled: true }), BUTTON_DELAY_MS);
  }

  return { offer, signIn, clear: oneTapSignIn.clear };
}
