export const ActionTypes = {
  UPDATE_DIALOG_STATE: 'UPDATE_DIALOG_STATE',
  CLOSE_DIALOG: 'CLOSE_DIALOG',
} as const;

/**
 * Data that each dialog is opened with, by its `PlatformModalType`. The dialog's file or its
 * `area.ts` adds the entry:
 * `declare module '@platform/core/actions/dialog' { interface Dialogs { … } }`.
 */
export interface Dialogs {
  NONE: object | undefined;
}

export type DialogKind = keyof Dialogs;
export type DataOf<Kind extends DialogKind> = Dialogs[Kind];

export interface DialogState {
  type: DialogKind;
  data?: object;
}

type Opening<Kind extends DialogKind> = { type: Kind } & (undefined extends DataOf<Kind>
  ? { data?: DataOf<Kind> }
  : { data: DataOf<Kind> });

export function updateDialogState<Kind extends DialogKind>(dialogState: Opening<Kind>) {
  return { type: ActionTypes.UPDATE_DIALOG_STATE, dialogState: dialogState as DialogState };
}

export function closeDialog() {
  return { type: ActionTypes.CLOSE_DIALOG };
}
