import { MessageType } from '@app/protocol/lobby/vocabulary';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';

/** The answer comes as a status of the player's search; a new connection asks by itself. */
export function requestStatus(): void {
  gameLobbyVariables.lobbyConnection?.sendMessage(MessageType.RECONN);
}
