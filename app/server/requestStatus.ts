import { MessageType } from '@app/protocol/lobby/vocabulary';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';

/**
 * Requests the status of the player's search or game. The reply is a `BATTLE_MATCH_STATUS` message.
 * Does nothing without a connection, because each new connection requests the status anyway.
 */
export function requestStatus(): void {
  gameLobbyVariables.lobbyConnection?.sendMessage(MessageType.RECONN);
}
