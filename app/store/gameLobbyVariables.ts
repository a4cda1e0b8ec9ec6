import { combineAccessors } from './combineAccessors';
import { lobbyHolder } from './lobbyConnection';
import { phone, setCodePushVersion } from './phone';
import { playerMemory, storedMemory } from './playerMemory';

export type { LobbyConnection } from './lobbyConnection';

/** Values outside the Redux store that the lobby, the search and the table share. */
export const gameLobbyVariables = combineAccessors(phone, lobbyHolder, playerMemory, storedMemory, {
  setCodePushVersion,
});
