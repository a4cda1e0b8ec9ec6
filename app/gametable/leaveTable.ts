import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { backToLobby } from '@app/navigation/actions';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { GAME_TABLE_ACTIONS, MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { type RootState, rootStore } from '@app/store/rootStore';
import { gameLifetime } from '@app/store/table/currentGame';
import { sendAction } from '@platform/core/store';
import { closeConnection } from './protocol/actions';
import { handleSoundOnEnd } from './stopSounds';

type LeaveDialog = typeof GAME_TABLE_MODAL.FORFEIT | typeof GAME_TABLE_MODAL.LEADERBOARD_FORFEIT;

/** Dialogs that replace the result screen. If the player closes one of them, the result appears. */
const RESULT_DIALOGS: readonly string[] = [
  GAME_TABLE_MODAL.MATCH_CANCELLED_NETWORK,
  GAME_TABLE_MODAL.NO_INTERNET,
];

/**
 * Returns whether the server has sent this player's own result. Only then another screen follows, even if
 * the game is over.
 */
function hasOwnResult({ gameTable: { gameResult, userInfo } }: RootState): boolean {
  return Boolean(gameResult.endGameInfo?.[userInfo.playerId ?? 0]?.resultType);
}

/**
 * Asks whether to forfeit the game. After its end, closes the dialog that replaces the result screen, which
 * also stops the countdown to the next search. Does nothing if the result screen is open or about to open.
 */
export function openLeaveDialog(dialog: LeaveDialog = GAME_TABLE_MODAL.FORFEIT): void {
  const state = rootStore.getState();
  if (RESULT_DIALOGS.includes(state.gameTableModal.name)) {
    updateGameTableModal(GAME_TABLE_MODAL.NONE);
  } else if (!hasOwnResult(state)) {
    updateGameTableModal(dialog);
  }
}

/** Closes the table's connection, and clears the state of the game and of its search. */
export function clearTable(): void {
  sendAction(MATCH_MAKING_ACTIONS.CLEAR_GAME_STATE);
  closeConnection(CLOSE_TYPE.NO_RECONN);
  gameLifetime.end();
  sendAction(GAME_TABLE_ACTIONS.CLEAR_STORE);
  updateGameTableModal(GAME_TABLE_MODAL.NONE);
}

/** Clears the table and opens the lobby. Use only this to return to the lobby from the table. */
export function CloseConnectionAndNavigateToLobby(): void {
  const { battleType } = rootStore.getState().gameSearch.gameState;
  handleSoundOnEnd();
  clearTable();
  backToLobby({ tab: battleType === BATTLE_TYPE.LEADERBOARD ? 'TWO' : 'ONE' });
}
