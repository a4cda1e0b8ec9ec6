import { mixpanelEvent } from '@app/config/analytics';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { useEffect } from 'react';
import { Logger } from './battleLog';
import { MixpanelEvents } from './events';
import { NETWORK } from './vocabulary';

/**
 * Tracks each change between a stable and an unstable connection, while a game is found and loaded.
 */
export function useNetworkTracking(): void {
  useEffect(() => {
    let isUnstable = false;
    return uiEventEmitter.on(EM_UI_EVENTS.NETWORK, ({ type, from }) => {
      Logger.write('GAME TABLE NETWORK ::', type, from);
      if ((type !== NETWORK.STABLE) !== isUnstable) {
        isUnstable = !isUnstable;
        mixpanelEvent(MixpanelEvents.MPF_NETWORK_DEV, { type, from });
      }
    });
  }, []);
}
