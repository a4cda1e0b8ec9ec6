import { MODAL_TYPE, type ModalType } from '@app/config/constants';
import { GLOBAL_ACTIONS } from '../actions';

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
