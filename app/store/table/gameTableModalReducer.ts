/*
 * Keeps the dialog of the game table. An update makes the payload itself the new state, without
 * copying or merging it, so `info` of the previous dialog never carries over; clearing restores
 * the shared initial object.
 */
import type { SentAction } from '@platform/core/store';
import { GAME_TABLE_ACTIONS } from '../actions';
import { GAME_TABLE_MODAL } from '../dialogKinds';
import type { GameTableModalState } from './types';

const initialGameTableModal: GameTableModalState = {
  name: GAME_TABLE_MODAL.NONE,
  info: {},
};

export function gameTableModalReducer(
  state: GameTableModalState = initialGameTableModal,
  action: SentAction,
): GameTableModalState {
  switch (action.type) {
    case GAME_TABLE_ACTIONS.UPDATE_MODAL:
      return action.payload;
    case GAME_TABLE_ACTIONS.CLEAR_MODAL:
      return initialGameTableModal;
    default:
      return state;
  }
}
