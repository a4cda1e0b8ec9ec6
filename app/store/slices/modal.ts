/*
 * Keeps the name and parameters of one dialog in the store. An update replaces both, and clearing
 * the dialog or the whole app restores the shared initial state.
 */
import type { SentAction } from '@platform/core/store';
import { GLOBAL_ACTIONS } from '../actions';
import { MODAL_TYPE, type ModalType } from '../dialogKinds';

export interface ModalState {
  name: ModalType;
  /** The dialog's parameters. */
  info?: object;
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    UPDATE_MODAL: ModalState;
    CLEAR_MODAL: undefined;
  }
}

const initialState: ModalState = { name: MODAL_TYPE.NONE, info: {} };

export function modalReducer(state: ModalState = initialState, action: SentAction): ModalState {
  switch (action.type) {
    case GLOBAL_ACTIONS.UPDATE_MODAL:
      // Nothing is merged, so an update without `info` drops that of the previous dialog.
      return { ...action.payload };
    case GLOBAL_ACTIONS.CLEAR_MODAL:
    case GLOBAL_ACTIONS.CLEAR_APP:
      return initialState;
    default:
      return state;
  }
}
