import type { EventContext } from '@app/config/analytics';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { gameTableVariables } from '@app/store/table/gameTableVariables';

/**
 * Returns values that analytics adds to events. Not in `analytics.ts`, because the imported modules
 * need that file themselves.
 */
export function getEventContext(): EventContext {
  return {
    codePushVersion: gameLobbyVariables.CodePushVersion ?? null,
    lobbyP99: gameLobbyVariables.lobbyConnection?.getP99(),
    gameTableP99: gameTableVariables.GameTableWebsocketManager?.getP99(),
  };
}
