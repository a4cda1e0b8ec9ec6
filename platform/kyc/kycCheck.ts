import { updateDialogState } from '@platform/core/actions/dialog';
import {
  fetchHamburgerProfileDataAction,
  fetchProfileDataAction,
  type KycExperiment,
} from '@platform/core/actions/profile';
import { PlatformModalType } from '@platform/core/constants';
import { getNavigation, openRoute } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { PlatformRoutes } from '@platform/core/routes';
import { dispatchAction, getPlatformState, noop } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { EventCategory, KycEvents } from '@platform/services/analytics/events';
import {
  removeGenericProperties,
  trackAnalyticsEvent,
} from '@platform/services/analytics/tracking';
import { StackActions } from '@react-navigation/native';
import { withSdk } from './sdk';
import { getEnabledOstraFlow, kycSettings } from './settings';

export { getEnabledOstraFlow } from './settings';

/** What a check is asked to verify, by name. */
export type KycRules = Record<string, { value: unknown; type: 'BOOLEAN' | 'INTEGER' | 'STRING' }>;

export const isOstraModalEnabled = (): boolean =>
  isOstraFlowEnabled() && Boolean(kycSettings().modalEnabled);

export const startsWithApp = (): boolean => Boolean(kycSettings().initOstraKycOnStart);

/** Whether the player belongs to those who see the identity kit, and not the pages before it. */
export function isOstraFlowEnabled(recordsExperiment = false): boolean {
  const { newKycFlow } = getPlatformState().profileStore.kycExpData;
  if (recordsExperiment) {
    initialEventsForKYC(newKycFlow);
  }
  return newKycFlow?.targetGroupName === 'newKycFlow_exp_cohort';
}

function initialEventsForKYC(experiment?: KycExperiment): void {
  const superProps = {
    ostraSDKExpPresence: experiment?.isUserPresent,
    ostraSDKFlow: kycSettings().parallelEnabledNew ? 'parallel' : 'sequential',
    ostraModalEnabled: kycSettings().modalEnabled,
    ...(experiment?.isUserPresent && { ostraSDKExpBucket: experiment.targetGroupName }),
  };
  const event = KycEvents.MPF_OSTRA_KYC_SDK_EXPERIMENT_INFO;
  trackAnalyticsEvent(EventCategory.KYC, event, {}, true, superProps);
}

/** These go only with events up to the end of a check. */
const ostraSDKGenericProperties = ['ostraSDKExpBucket', 'ostraSDKExpPresence'];

/** For a session of the app; the kit's maker knows the app by the two numbers. */
export const initPropsFor = (clientToken: string) => ({
  tenantId: 6,
  subOrgId: 6,
  clientToken,
  brandName: 'VD',
  emitUserEvent: true,
  env: KivoraPlatform.getUrls().IS_PROD_ENV ? 'Prod' : 'Stage',
});

/** Starts the identity kit ahead of its first use; if that fails, its first use starts it. */
export function initOstrSDK(): void {
  trackAnalyticsEvent(EventCategory.KYC, KycEvents.MPF_OSTRA_KYC_SDK_APP_START);
  withSdk((sdk, sessionId) => sdk.initializeOstraSDK(initPropsFor(sessionId))).catch(noop);
}

/** "Verify KYC", wherever it stands; `params` are for players without the kit. */
export function openKyc(params?: object): void {
  if (isOstraFlowEnabled(true)) {
    initOstraKycCheck(`${getEnabledOstraFlow()}KYC`, { FLOW: { value: 'KYC', type: 'STRING' } });
  } else {
    openRoute(PlatformRoutes.KYC_UPDATE, params);
  }
}

/**
 * Lets the player verify what `event` asks for, if anything. Then, or when he leaves, he is back
 * where he was, and one of the two functions is called, unless he has gone elsewhere by himself.
 */
export function initOstraKycCheck(
  event: string,
  eventParams: KycRules,
  withPopUp = false,
  onComplete: () => void = noop,
  onAbort: () => void = noop,
): void {
  const details = { event, eventParams, withPopUp };
  trackAnalyticsEvent(EventCategory.KYC, KycEvents.MPF_OSTRA_KYC_SDK_INIT, details);
  const beganAt = topRoute()?.key;
  const isThere = () => topRoute()?.key === beganAt;
  let isComplete = false;
  function end(tell: () => void): void {
    leaveKit();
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

  if (withPopUp) {
    const initProps = initPropsFor(getPlatformState().authStore.sessionId ?? '');
    const data = { event, eventParams, navigationCallbacks, initProps };
    dispatchAction(updateDialogState({ type: PlatformModalType.OSTRA_KYC_MODAL, data }));
    return;
  }
  void withSdk((sdk, sessionId) =>
    sdk.invoke(event, eventParams, navigationCallbacks, initPropsFor(sessionId)),
  )
    .catch(navigationCallbacks.onAbort)
    .then(() => {
      // No screen has opened, and nothing else has come of it.
      if (!isComplete && isThere()) {
        showToastMessage('Something went wrong. Please retry');
      }
    });
}

const topRoute = () => {
  const state = getNavigation()?.getRootState();
  return state?.routes[state.index];
};

function leaveKit(): void {
  if (topRoute()?.name === PlatformRoutes.COMPLIANCE_SDK) {
    getNavigation()?.dispatch({
      ...StackActions.pop(),
      target: getNavigation()?.getRootState()?.key,
    });
  }
}

/** The player may be verified now, or less than before. */
function updateUserData(): void {
  dispatchAction(fetchHamburgerProfileDataAction());
  dispatchAction(fetchProfileDataAction());
  removeGenericProperties(ostraSDKGenericProperties);
}
