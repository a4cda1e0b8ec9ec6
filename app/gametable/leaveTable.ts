import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { backToLobby } from '@app/navigation/actions';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { markResultSeen } from '@app/server/forfeitedGame';
import { GAME_TABLE_ACTIONS, MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { gameLifetime } from '@app/store/table/currentGame';
import { hasResult } from '@app/store/table/gameTableReducer';
import { sendAction } from '@platform/core/store';
import { closeConnection } from './protocol/actions';
import { handleSoundOnEnd } from './stopSounds';

type LeaveDialog = typeof GAME_TABLE_MODAL.FORFEIT | typeof GAME_TABLE_MODAL.LEADERBOARD_FORFEIT;

/** They stand where the result would, and one of them leads straight into the next game. */
const ENDINGS: readonly string[] = [
  GAME_TABLE_MODAL.MATCH_CANCELLED_NETWORK,
  GAME_TABLE_MODAL.NO_INTERNET,
];

/** Asks before a game is given up. One that has ended can't be any more: its result is coming. */
export function openLeaveDialog(dialog: LeaveDialog = GAME_TABLE_MODAL.FORFEIT): void {
  const state = rootStore.getState();
  if (!hasResult(state) || ENDINGS.includes(state.gameTableModal.name)) {
    updateGameTableModal(dialog);
  }
}

/** Ends the connection and forgets the game and its search. */
export function clearTable(): void {
  const state = rootStore.getState();
  const { battleURL } = state.gameSearch.gameState;
  if (battleURL && hasResult(state)) {
    markResultSeen(battleURL);
  }
  sendAction(MATCH_MAKING_ACTIONS.CLEAR_GAME_STATE);
  closeConnection(CLOSE_TYPE.NO_RECONN);
  gameLifetime.end();
  sendAction(GAME_TABLE_ACTIONS.CLEAR_STORE);
  updateGameTableModal(GAME_TABLE_MODAL.NONE);
}

/** The one way from the table back to the lobby: nothing of the game stays behind. */
export function CloseConnectionAndNavigateToLobby(): void {
  const { battleType } = rootStore.getState().gameSearch.gameState;
  handleSoundOnEnd();
  clearTable();
  backToLobby({ tab: battleType === BATTLE_TYPE.LEADERBOARD ? 'TWO' : 'ONE' });
}
