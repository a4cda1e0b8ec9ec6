import { MessageType } from '@app/protocol/lobby/vocabulary';
import { lobbyHolder } from '@app/store/lobbyConnection';

/**
 * Requests the status of the player's search or game. The reply is a `BATTLE_MATCH_STATUS` message.
 * Does nothing without a connection, because each new connection requests the status anyway.
 */
export function requestStatus(): void {
  lobbyHolder.lobbyConnection?.sendMessage(MessageType.RECONN);
}
