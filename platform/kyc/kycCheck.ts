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

const FAILED = 'Something went wrong. Please retry';

/** These go only with events up to the end of a check. */
const ostraSDKGenericProperties = ['ostraSDKExpBucket', 'ostraSDKExpPresence'];

/** As other calls of the app are told. */
const SESSION_ENDED = { status: { errors: [{ code: STATUS_CODE.UNAUTHORIZED }] } };

/** For a session of the app; the kit's maker knows the app by the two numbers. */
const initPropsFor = (clientToken: string) => ({
  tenantId: 6,
  subOrgId: 6,
  clientToken,
  onSessionEnd: () => reactToServerCode(SESSION_ENDED, clientToken),
  brandName: 'VD',
  emitUserEvent: true,
  env: KivoraPlatform.getUrls().IS_PROD_ENV ? 'Prod' : 'Stage',
});

/** Starts the identity kit ahead of its first use; if that fails, its first use starts it. */
export function initOstrSDK(): void {
  trackAnalyticsEvent(EventCategory.KYC, KycEvents.MPF_OSTRA_KYC_SDK_APP_START);
  withSdk((sdk, sessionId) => sdk.initializeOstraSDK(initPropsFor(sessionId))).catch(noop);
}

/**
 * Has the player verify something that he asked for: in the kit, or on the page before it. Over as
 * soon as there is something to see.
 */
export async function verifyIdentity(
  event: string,
  eventParams: EventParameters,
  page: { name: string; params?: object },
): Promise<void> {
  const isThere = createOnScreenCheck();
  const isKnown = await ensureGroupLoaded();
  if (!isThere()) {
    return;
  }
  if (!isKnown) {
    showToastMessage(FAILED);
  } else if (isOstraFlowEnabled(true)) {
    await initOstraKycCheck(event, eventParams);
  } else {
    openRoute(page.name, page.params);
  }
}

/** "Verify KYC", wherever it stands; `params` are for players without the kit. */
export function openKyc(params?: object): Promise<void> {
  const rules: EventParameters = { FLOW: { value: 'KYC', type: 'STRING' } };
  const page = { name: PlatformRoutes.KYC_UPDATE, params };
  return verifyIdentity(`${getEnabledOstraFlow()}KYC`, rules, page);
}

let cancelLatest: () => void = noop;

/** At a sign-out: nothing answers a search that has begun before. */
export const cancelKycSearch = () => cancelLatest();

/**
 * Lets the player verify what `event` asks for, if anything. Then, or when he leaves, he is back
 * where he was, and one of the two functions is called, unless he has gone elsewhere by himself.
 * Over as soon as he sees what to do, or that it can't be done now, or has gone back.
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
  const isThere = createOnScreenCheck();
  let isCalledOff = false;
  let isComplete = false;
  function end(tell: () => void): void {
    closeKycSdk();
    updateUserData();
    if (isThere()) {
      tell();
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

  const tellFailure = () => {
    if (!isComplete && !isCalledOff && isThere()) {
      showToastMessage(FAILED);
    }
  };

  // Until there is something to see, going back calls it off, whatever else it does.
  let back = { remove: noop };
  const calledOff = new Promise<void>((done) => {
    const callOff = () => {
      isCalledOff = true;
      done();
      return false;
    };
    back = onHardwareBack(callOff);
    cancelLatest = callOff;
  });

  const search = withSdk(async (sdk, sessionId) => {
    if (isCalledOff) {
      return;
    }
    const initProps = initPropsFor(sessionId);
    if (withPopUp) {
      const data = { event, eventParams, navigationCallbacks, initProps, onFailure: tellFailure };
      dispatchAction(updateDialogState({ type: PlatformModalType.OSTRA_KYC_MODAL, data }));
    } else {
      const shouldContinue = () => !isCalledOff;
      await sdk.invoke(event, eventParams, navigationCallbacks, initProps, shouldContinue);
      // Unless a screen has opened, or all is well already.
      tellFailure();
    }
  }).catch(() => {
    navigationCallbacks.onAbort();
    tellFailure();
  });
  return Promise.race([search, calledOff]).finally(back.remove);
}

function closeKycSdk(): void {
  const app = getNavigation()?.getRootState();
  if (app?.routes[app.index]?.name === PlatformRoutes.COMPLIANCE_SDK) {
    getNavigation()?.dispatch({ ...StackActions.pop(), target: app.key });
  }
}

/** The player may be verified now, or less than before. */
function updateUserData(): void {
  dispatchAction(fetchHamburgerProfileDataAction());
  dispatchAction(fetchProfileDataAction());
  removeGenericProperties(ostraSDKGenericProperties);
}
