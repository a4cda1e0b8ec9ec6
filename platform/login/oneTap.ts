import { getDeviceInfo } from '@device/phone/deviceInfo';
import { oneTapSignIn } from '@device/signIn/oneTapSignIn';
import type { StateHolder } from '@device/tools/stateHolder';
import { setTruecallerFlag } from '@platform/core/actions/auth';
import { TRUECALLER_ERROR } from '@platform/core/constants';
import { navigate } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { LoginRoutes } from '@platform/core/routes';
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

const BUTTON_DELAY = 500;

/**
 * Sign-in by an app on the phone that knows its user. Where it fails, nothing is said: the user
 * goes on with the phone's own number or types one.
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
      reportProof();
      await validate(proof);
    } catch (error) {
      fallBack(error);
    } finally {
      update({ isValidating: false });
    }
  }

  function reportProof(): void {
    trackAuthentication('MPF_TRUECALLER_RESPONSE', { status: 'success', errorMessage: 'NA' });
    sendCTEvent(AuthenticationEventsCT.TRUECALLER_RESPONSE, {
      verificationStatus: 'success',
      error: 'NA',
    });
    const details = { ...NetInfoLogger.getCurrentStatus(), ...outline('trueCallerPresent') };
    trackAuthentication('MPF_TRUECALLER_CONTINUE', details);
    sendCTEvent(AuthenticationEventsCT.CLICK_TC_CONTINUE, details);
  }

  // The spelling of `referralAutoAplied` is that of the reports that read it.
  function outline(presence: 'trueCallerPresent' | 'truecallerPresent') {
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
        reportValidation('failure', result.message);
        offerOtherWays();
      }
      return;
    }
    reportValidation('success', 'NA');
    const now = get();
    finishLogin(now.haveReferral || now.referralAutoApplied, result.user.isNewToBrand, () =>
      navigate(LoginRoutes.REFERRAL_CODE, {
        fromTruecaller: true,
        referralAutoApplied: now.referralAutoApplied,
      }),
    );
  }

  function reportValidation(status: 'success' | 'failure', errorMessage: string): void {
    trackAuthentication('MPF_TRUECALLER_API_RESPONSE', { status, errorMessage });
  }

  function fallBack(error: unknown): void {
    reportFailure(error instanceof Error ? error.message : String(error));
    offerOtherWays();
  }

  function reportFailure(message: string): void {
    switch (message) {
      case TRUECALLER_ERROR.notUsable:
        sendCTEvent(AuthenticationEventsCT.TRUECALLER_STATUS_CHECK, { trueCallerInstalled: false });
        return;
      case TRUECALLER_ERROR.userDenied:
      case TRUECALLER_ERROR.other:
        trackAuthenticationInBothServices('TRUECALLER_SKIP', outline('truecallerPresent'));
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
    setTimeout(() => update({ oneTapEnabled: true }), BUTTON_DELAY);
  }

  return { offer, signIn, clear: oneTapSignIn.clear };
}
