import type { GameSelectResponse } from '@app/protocol/lobby/httpSchema';
import { dispatchAction } from '@platform/core/store';
import { LOBBY_ACTIONS } from './actions';
import { apiSucceeded } from './apiActions';
import { handleTemplateStatusTimeout, statusesOf } from './templateStatus';

/**
 * Replaces the lobby's battles. Status texts on their cards are removed after their display time.
 */
export function storeBattleList(reply: GameSelectResponse): void {
  dispatchAction(apiSucceeded(LOBBY_ACTIONS.FETCH_GAME_DETAIL, reply));
  handleTemplateStatusTimeout(statusesOf(reply.battleTileList));
}
