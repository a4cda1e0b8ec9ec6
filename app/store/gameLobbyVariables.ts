import { combineAccessors } from './combineAccessors';
import { lobbyHolder } from './lobbyConnection';
import { phone, setCodePushVersion } from './phone';
import { playerMemory, storedMemory } from './playerMemory';

/**
 * All values outside the Redux store that the lobby, the search and the table share, in one object.
 * The app itself uses the parts, so that each value can be followed to its definition.
 */
export const gameLobbyVariables = combineAccessors(phone, lobbyHolder, playerMemory, storedMemory, {
  setCodePushVersion,
});
