/*
 * Holds the one dialog that is open, as a type plus its data. An update action overwrites both
 * together, and a sign-out restores the initial state, so no data of the former player stays
 * behind.
 */
import { actionTypes, type SessionResult } from '../actions/auth';
import {
  ActionTypes,
  type closeDialog,
  type DialogState,
  type updateDialogState,
} from '../actions/dialog';
import { PlatformModalType } from '../constants';

const initialState: DialogState = { type: PlatformModalType.NONE, data: undefined };

/** The dialog that `PlatformDialogHost` shows. A new dialog replaces it. */
export function dialogReducer(
  state: DialogState = initialState,
  action: ReturnType<typeof updateDialogState | typeof closeDialog> | SessionResult,
): DialogState {
  switch (action.type) {
    case ActionTypes.UPDATE_DIALOG_STATE: {
      const { type, data } = action.dialogState;
      return { ...state, type, data };
    }
    case actionTypes.LOGOUT_USER_SUCCEEDED:
      return initialState;
    // `data` keeps its last value here; the next update or a sign-out replaces it.
    case ActionTypes.CLOSE_DIALOG:
      return { ...state, type: PlatformModalType.NONE };
    default:
      return state;
  }
}
