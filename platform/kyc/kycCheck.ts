import { onHardwareBack } from '@device/screen/hardwareBack';
import { createOnScreenCheck } from '@device/screen/navigation';
import type { EventParameters } from '@kyc/engine/types';
import { updateDialogState } from '@platform/core/actions/dialog';
import {
  fetchHamburgerProfileDataAction,
  fetchProfileDataAction,
} from '@platform/core/actions/profile';
import { PlatformModalType, STATUS_CODE } from '@platform/core/constants';
import { getNavigation, openRoute } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { PlatformRoutes } from '@platform/core/routes';
import { reactToServerCode } from '@platform/core/serverReactions';
import { dispatchAction, noop } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { EventCategory, KycEvents } from '@platform/services/analytics/events';
import {
  removeGenericProperties,
  trackAnalyticsEvent,
} from '@platform/services/analytics/tracking';
import { StackActions } from '@react-navigation/native';
import { ensureGroupLoaded, isOstraFlowEnabled } from './experiment';
import { withSdk } from './sdk';
import { getEnabledOstraFlow } from './settings';

const FAILURE_TEXT = 'Something went wrong. Please retry';

/** Properties that are sent with all analytics events until the check ends. */
const ostraSDKGenericProperties = ['ostraSDKExpBucket', 'ostraSDKExpPresence'];

/** Looks like a reply of the backend with this error code, and so has the same effect. */
const SESSION_ENDED = { status: { errors: [{ code: STATUS_CODE.UNAUTHORIZED }] } };

/**
 * Settings for starting the KYC SDK in this session. The two ids identify the app for the maker of
 * the SDK.
 */
const initPropsFor = (clientToken: string) => ({
  tenantId: 6,
  subOrgId: 6,
  clientToken,
  onSessionEnd: () => reactToServerCode(SESSION_ENDED, clientToken),
  brandName: 'VD',
  emitUserEvent: true,
  env: KivoraPlatform.getUrls().IS_PROD_ENV ? 'Prod' : 'Stage',
});

/**
 * Starts the KYC SDK in advance, so that the first check opens sooner. If this fails, that check
 * starts it.
 */
export function initOstrSDK(): void {
  trackAnalyticsEvent(EventCategory.KYC, KycEvents.MPF_OSTRA_KYC_SDK_APP_START);
  withSdk((sdk, sessionId) => sdk.initializeOstraSDK(initPropsFor(sessionId))).catch(noop);
}

/**
 * Opens an identity check that the player has asked for. Players who don't use the KYC SDK get the
 * older `page` instead. Resolves as soon as a screen or a message is visible.
 */
export async function verifyIdentity(
  event: string,
  eventParams: EventParameters,
  page: { name: string; params?: object },
): Promise<void> {
  const isOnScreen = createOnScreenCheck();
  const isKnown = await ensureGroupLoaded();
  if (!isOnScreen()) {
    return;
  }
  if (!isKnown) {
    showToastMessage(FAILURE_TEXT);
  } else if (isOstraFlowEnabled(true)) {
    await initOstraKycCheck(event, eventParams);
  } else {
    openRoute(page.name, page.params);
  }
}

/** Opens the check behind all "Verify KYC" buttons. `params` are for the older page. */
export function openKyc(params?: object): Promise<void> {
  const rules: EventParameters = { FLOW: { value: 'KYC', type: 'STRING' } };
  const page = { name: PlatformRoutes.KYC_UPDATE, params };
  return verifyIdentity(`${getEnabledOstraFlow()}KYC`, rules, page);
}

/**
 * Returns to the KYC SDK if it is open, and leaves its screens as they are, because a new check would
 * discard what the player has typed. Returns whether it is open.
 */
export function returnToKyc(): boolean {
  const name = PlatformRoutes.COMPLIANCE_SDK;
  const app = getNavigation()?.getRootState();
  if (!app?.routes.some((route) => route.name === name)) {
    return false;
  }
  // `merge` keeps the parameters, which contain the screen inside the SDK.
  openRoute(name, undefined, true);
  return true;
}

let cancelLatest: () => void = noop;

/**
 * Called at sign-out, and when another check starts. A check that is still loading then opens and
 * closes nothing.
 */
export const cancelKycSearch = () => cancelLatest();

/**
 * Starts the identity check that the server requires for `event`, if any. When the player has
 * finished or left the check, its screens close, and `onComplete` or `onAbort` is called. Neither
 * is called if the player has opened another screen of the app by then. Resolves as soon as a
 * screen or a message is visible, or the player has gone back.
 */
export function initOstraKycCheck(
  event: string,
  eventParams: EventParameters,
  withPopUp = false,
  onComplete: () => void = noop,
  onAbort: () => void = noop,
): Promise<void> {
  const details = { event, eventParams, withPopUp };
  trackAnalyticsEvent(EventCategory.KYC, KycEvents.MPF_OSTRA_KYC_SDK_INIT, details);
  cancelKycSearch();
  const isOnScreen = createOnScreenCheck();
  let isCancelled = false;
  let isComplete = false;
  function end(callback: () => void): void {
    closeKycSdk();
    updateUserData();
    if (isOnScreen()) {
      callback();
    }
  }
  const navigationCallbacks = {
    onComplete() {
      if (!isComplete) {
        isComplete = true;
        end(onComplete);
      }
    },
    onAbort: () => end(onAbort),
  };

  const showFailure = () => {
    if (!isComplete && !isCancelled && isOnScreen()) {
      showToastMessage(FAILURE_TEXT);
    }
  };

  // While the check is loading, the back button also cancels it. Returning false keeps the button's
  // usual effect.
  let backHandler = { remove: noop };
  const cancelled = new Promise<void>((done) => {
    const cancel = () => {
      isCancelled = true;
      done();
      return false;
    };
    backHandler = onHardwareBack(cancel);
    cancelLatest = cancel;
  });

  const start = withSdk(async (sdk, sessionId) => {
    if (isCancelled) {
      return;
    }
    const initProps = initPropsFor(sessionId);
    if (withPopUp) {
      const data = { event, eventParams, navigationCallbacks, initProps, onFailure: showFailure };
      dispatchAction(updateDialogState({ type: PlatformModalType.OSTRA_KYC_MODAL, data }));
    } else {
      const shouldContinue = () => !isCancelled;
      await sdk.invoke(event, eventParams, navigationCallbacks, initProps, shouldContinue);
      // Shows nothing if a screen has opened, or if there was nothing to verify.
      showFailure();
    }
  }).catch(() => {
    navigationCallbacks.onAbort();
    showFailure();
  });
  return Promise.race([start, cancelled]).finally(backHandler.remove);
}

function closeKycSdk(): void {
  const app = getNavigation()?.getRootState();
  if (app?.routes[app.index]?.name === PlatformRoutes.COMPLIANCE_SDK) {
    getNavigation()?.dispatch({ ...StackActions.pop(), target: app.key });
  }
}

/** The player's verification status may have changed in either direction. */
function updateUserData(): void {
  dispatchAction(fetchHamburgerProfileDataAction());
  dispatchAction(fetchProfileDataAction());
  removeGenericProperties(ostraSDKGenericProperties);
}
