import type { ModalType } from '@app/config/constants';
import type { GAME_TABLE_MODAL } from '@app/gametable/protocol/vocabulary';
import { sendAction } from '@platform/core/store';
import { GAME_TABLE_ACTIONS, GLOBAL_ACTIONS } from './actions';

type GameTableModal = (typeof GAME_TABLE_MODAL)[keyof typeof GAME_TABLE_MODAL];

/** Opens a dialog of the lobby in place of the one that is open; "NONE" closes it. */
export function updateDialogAction(name: ModalType, info?: object): void {
  sendAction(GLOBAL_ACTIONS.UPDATE_MODAL, { name, info });
}

/** The same for the dialogs of the table. */
export function updateGameTableModal(name: GameTableModal, info?: object | string) {
  return sendAction(GAME_TABLE_ACTIONS.UPDATE_MODAL, { name, info });
}
