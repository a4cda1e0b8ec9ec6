/*
 * Reads the version and both P99 values afresh on each call, so the result is a snapshot. Without
 * a connection a P99 is undefined, while a missing version becomes null.
 */
import type { EventContext } from './analytics';
import { gameTableVariables } from './gametable/state/gameTableVariables';
import { gameLobbyVariables } from './lobby/gameLobbyVariables';

/** Apart from `analytics.ts`, which these modules import themselves. */
export function getEventContext(): EventContext {
  return {
    codePushVersion: gameLobbyVariables.CodePushVersion ?? null,
    lobbyP99: gameLobbyVariables.lobbyConnection?.getP99(),
    gameTableP99: gameTableVariables.GameTableWebsocketManager?.getP99(),
  };
}
