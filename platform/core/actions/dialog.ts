import type { PlatformModalType } from '../constants';

export const ActionTypes = {
  UPDATE_DIALOG_STATE: 'UPDATE_DIALOG_STATE',
  CLOSE_DIALOG: 'CLOSE_DIALOG',
} as const;

export interface DialogState {
  type: PlatformModalType;
  /** Becomes the properties of the dialog. */
  data?: object;
}

export function updateDialogState(dialogState: DialogState) {
  return { type: ActionTypes.UPDATE_DIALOG_STATE, dialogState };
}

export function closeDialog() {
  return { type: ActionTypes.CLOSE_DIALOG };
}
