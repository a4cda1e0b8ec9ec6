import type { EventContext } from '@app/config/analytics';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { phone } from '@app/store/phone';
import { gameTableVariables } from '@app/store/table/gameTableVariables';

/**
 * Returns values that analytics adds to events. Not in `analytics.ts`, because the imported modules
 * need that file themselves.
 */
export function getEventContext(): EventContext {
  return {
    codePushVersion: phone.CodePushVersion ?? null,
    lobbyP99: lobbyHolder.lobbyConnection?.getP99(),
    gameTableP99: gameTableVariables.GameTableWebsocketManager?.getP99(),
  };
}
