import { GLOBAL_ACTIONS } from '../actions';
import type { ModalType } from '../dialogKinds';
import { MODAL_TYPE } from '../dialogKinds';

export interface ModalState {
  name: ModalType;
  /** The dialog's parameters. */
  info?: object;
}

const initialState: ModalState = { name: MODAL_TYPE.NONE, info: {} };

export function modalReducer(
  state: ModalState = initialState,
  action:
    | { type: typeof GLOBAL_ACTIONS.UPDATE_MODAL; payload: ModalState }
    | { type: typeof GLOBAL_ACTIONS.CLEAR_MODAL | typeof GLOBAL_ACTIONS.CLEAR_APP },
): ModalState {
  switch (action.type) {
    case GLOBAL_ACTIONS.UPDATE_MODAL:
      return { ...action.payload };
    case GLOBAL_ACTIONS.CLEAR_MODAL:
    case GLOBAL_ACTIONS.CLEAR_APP:
      return initialState;
    default:
      return state;
  }
}
