import type { GameSelectResponse } from '@app/protocol/lobby/httpSchema';
import { dispatchAction } from '@platform/core/store';
import { LOBBY_ACTIONS } from './actions';
import { apiSucceeded } from './apiActions';
import { handleTemplateStatusTimeout, statusesOf } from './templateStatus';

/** A new list takes the place of the old one; the texts on its cards go when their time is over. */
export function storeBattleList(reply: GameSelectResponse): void {
  dispatchAction(apiSucceeded(LOBBY_ACTIONS.FETCH_GAME_DETAIL, reply));
  handleTemplateStatusTimeout(statusesOf(reply.battleTileList));
}
