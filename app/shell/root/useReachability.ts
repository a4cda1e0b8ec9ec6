import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { onReachability } from '@device/network/reachability';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { useEffect } from 'react';

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    NETINFO: { isReachable: boolean };
  }
}

/**
 * Tells the app whether the internet can be reached. When the network is lost, the lobby socket
 * doesn't notice. So this hook closes it, and the lobby connection opens a new one.
 */
export function useReachability(): void {
  useEffect(() => {
    let wasReachable = true;
    return onReachability((isReachable) => {
      uiEventEmitter.emit(EM_UI_EVENTS.NETINFO, { isReachable: isReachable === true });
      if (wasReachable && !isReachable) {
        lobbyHolder.lobbyConnection?.close(CLOSE_TYPE.INTERNET_UNREACHABLE);
      }
      wasReachable = isReachable === true;
    });
  }, []);
}
