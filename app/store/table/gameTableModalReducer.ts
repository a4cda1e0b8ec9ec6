import { GAME_TABLE_MODAL } from '../dialogKinds';
import type { GameTableModalState } from './types';

const initialGameTableModal: GameTableModalState = {
  name: GAME_TABLE_MODAL.NONE,
  info: {},
};

export function gameTableModalReducer(
  state: GameTableModalState = initialGameTableModal,
  { type, payload }: { type: string; payload?: unknown },
): GameTableModalState {
  switch (type) {
    case 'GAME_TABLE_UPDATE_MODAL':
      return payload as GameTableModalState;
    case 'GAME_TABLE_CLEAR_MODAL':
      return initialGameTableModal;
    default:
      return state;
  }
}
