/*
 * Logs every network event while the screen is mounted, but sends analytics only when the link
 * turns from stable to unstable or back.
 */
import { mixpanelEvent } from '@app/analytics';
import { MixpanelEvents } from '@app/analyticsEvents';
import { Logger } from '@app/gametable/protocol/battleLog';
import { NETWORK } from '@app/gametable/protocol/vocabulary';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { useEffect } from 'react';

/** Reports each change of the link during a search. */
export function useNetworkReports(): void {
  useEffect(() => {
    let isUnstable = false;
    // The function that `on` returns serves as the effect's cleanup and ends the subscription on
    // unmount.
    return uiEventEmitter.on(EM_UI_EVENTS.NETWORK, ({ type, from }) => {
      Logger.write('GAME TABLE NETWORK ::', type, from);
      // Two different unstable types in a row send one event, and the return to stable sends a
      // second.
      if ((type !== NETWORK.STABLE) !== isUnstable) {
        isUnstable = !isUnstable;
        mixpanelEvent(MixpanelEvents.MPF_NETWORK_DEV, { type, from });
      }
    });
  }, []);
}
