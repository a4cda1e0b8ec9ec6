import { Bootstrap, type InitProps } from './Bootstrap';
import { EVENT_CONSTANTS } from './events';
import { findWorkflow } from './findWorkflow';
import { navigate } from './sdkNavigation';
import type { EventParameters, NavigationCallbacks } from './types';

/** The identity check as the app around it uses it. */
export const OstraComplianceSDK = {
  /** Only saves time later: an invocation starts what isn't running. */
  async initializeOstraSDK(initProps: InitProps): Promise<void> {
    if (!Bootstrap.isInitialized()) {
      await Bootstrap.initialize(initProps);
    }
  },

  /** Opens the screens that the event asks for, if any, and if the user still wants them by then. */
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

  /** Ends the signed-in user's check. */
  terminateSdk: () => Bootstrap.terminateSdk(),
};
