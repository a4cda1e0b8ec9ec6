import { backToLobby } from '@app/navigation/actions';
import { GAME_TABLE_ACTIONS, MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { gameLifetime } from '@app/store/table/currentGame';
import { EM_UI_EVENTS, GLOBAL_EM_TYPE, uiEventEmitter } from '@platform/core/eventBus';
import { sendAction } from '@platform/core/store';
import { closeConnection } from './protocol/actions';
import { handleSoundOnEnd } from './sounds/startup';

type LeaveDialog = typeof GAME_TABLE_MODAL.FORFEIT | typeof GAME_TABLE_MODAL.LEADERBOARD_FORFEIT;

/** They stand where the result would, and one of them leads straight into the next game. */
const ENDINGS: readonly string[] = [
  GAME_TABLE_MODAL.MATCH_CANCELLED_NETWORK,
  GAME_TABLE_MODAL.NO_INTERNET,
];

/** Asks before a game is given up. One that has ended can't be any more: its result is coming. */
export function askToLeave(dialog: LeaveDialog = GAME_TABLE_MODAL.FORFEIT): void {
  const { gameTable, gameTableModal } = rootStore.getState();
  const isOver = Object.keys(gameTable.gameResult).length > 0;
  if (!isOver || ENDINGS.includes(gameTableModal.name)) {
    updateGameTableModal(dialog);
  }
}

/** Ends the connection by a `CLOSE_TYPE` code and forgets the game and its search. */
export function clearTable(closeCode: number): void {
  sendAction(MATCH_MAKING_ACTIONS.CLEAR_GAME_STATE);
  closeConnection(closeCode);
  gameLifetime.end();
  sendAction(GAME_TABLE_ACTIONS.CLEAR_STORE);
  updateGameTableModal(GAME_TABLE_MODAL.NONE);
  uiEventEmitter.emit(EM_UI_EVENTS.GLOBAL, { type: GLOBAL_EM_TYPE.RELEASE_LOCK });
}

/** The one way from the table back to the lobby: nothing of the game stays behind. */
export function CloseConnectionAndNavigateToLobby(closeCode: number, isLeaderboard: boolean): void {
  handleSoundOnEnd();
  clearTable(closeCode);
  backToLobby({ tab: isLeaderboard ? 'TWO' : 'ONE' });
}
