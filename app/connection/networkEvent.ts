import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute } from '@app/navigation/actions';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import type { NETWORK } from './vocabulary';

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    NETWORK: { type: keyof typeof NETWORK; from: string };
  }
}

/**
 * Reports a change of the connection to the lobby or to the table, but only while the player waits
 * for a game to be found or loaded.
 */
export function emitNetworkEvent(type: keyof typeof NETWORK, from: string): void {
  if (gameTableVariables.OnGameTableLoader || isRoute(ROUTE_NAMES.GameSearch)) {
    uiEventEmitter.emit(EM_UI_EVENTS.NETWORK, { type, from });
  }
}
