import { Bootstrap, type InitProps } from './Bootstrap';
import { EVENT_CONSTANTS } from './events';
import { findWorkflow } from './findWorkflow';
import { navigate } from './sdkNavigation';
import type { EventParameters, NavigationCallbacks } from './types';

/**
 * The KYC SDK's interface for the app. The app starts the SDK after sign-in, and calls `invoke`
 * when the user wants to do something that may require a verified identity.
 */
export const OstraComplianceSDK = {
  /** Optional: `invoke` starts the SDK if necessary, but then takes longer. */
  async initializeOstraSDK(initProps: InitProps): Promise<void> {
    if (!Bootstrap.isInitialized()) {
      await Bootstrap.initialize(initProps);
    }
  },

  /**
   * Fetches the workflow for an event, and opens its first screen. Calls `onComplete` if there is
   * nothing to verify, and `onAbort` if the gateway refuses or the SDK can't be started. Does
   * nothing if a server didn't reply, or if `shouldContinue` returns false by then.
   */
  async invoke(
    event: string,
    eventParams: EventParameters,
    navigationCallbacks: NavigationCallbacks,
    initProps: InitProps,
    shouldContinue = () => true,
  ): Promise<void> {
    const found = await findWorkflow({ event, eventParams, navigationCallbacks, initProps });
    if (!shouldContinue()) {
      return;
    }
    switch (found?.outcome) {
      case 'complete':
        return navigationCallbacks.onComplete();
      case 'abort':
        return navigationCallbacks.onAbort();
      case 'open':
        return navigate(found.screen);
    }
  },

  eventHandler: Bootstrap.eventHandler,
  EVENT_CONSTANTS,

  /** Clears the user's data. Call this at sign-out. */
  terminateSdk: () => Bootstrap.terminateSdk(),
};
