import { combineAccessors } from './combineAccessors';
import { lobbyHolder } from './lobbyConnection';
import { phone, setCodePushVersion } from './phone';
import { playerMemory, storedMemory } from './playerMemory';

export type { LobbyConnection } from './lobbyConnection';

/** What the lobby, the search and the table share outside the store. */
export const gameLobbyVariables = combineAccessors(phone, lobbyHolder, playerMemory, storedMemory, {
  setCodePushVersion,
});
