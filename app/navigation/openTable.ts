import { ROUTE_NAMES } from '@app/config/routes';
import { END_GAME_ACTIONS, GAME_TABLE_ACTIONS } from '@app/store/actions';
import { GAME_TABLE_MODAL, type LOADER_ITEM } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { gameTableGetterSetters } from '@app/store/table/gameTableGetterSetters';
import { closeDialog } from '@platform/core/actions/dialog';
import { dispatchAction, sendAction } from '@platform/core/store';
import { resetToScreen } from './actions';
import type { MatchmakingParams } from './matchmakingParams';

/** Opens the table for a new game, and removes the data of the previous one. */
export function openGameTable(
  matchmakingParams: MatchmakingParams,
  loader: keyof typeof LOADER_ITEM,
): void {
  sendAction(END_GAME_ACTIONS.CLEAR_END_GAME_REDUCER);
  sendAction(GAME_TABLE_ACTIONS.CLEAR_STORE);
  // Close a dialog that a link or banner may just have opened: it would cover the game.
  dispatchAction(closeDialog());
  gameTableGetterSetters.PawnKilledAnimationQueue = [];
  resetToScreen(ROUTE_NAMES.GameTable, { matchmakingParams });
  updateGameTableModal(GAME_TABLE_MODAL.LOADER, loader);
}
