import type { LazyComponent } from '@platform/core/lazyComponents';
import { sendAction } from '@platform/core/store';
import { GAME_TABLE_ACTIONS, GLOBAL_ACTIONS } from './actions';
import type { GAME_TABLE_MODAL, MODAL_TYPE } from './dialogKinds';

/**
 * What each dialog of the lobby is opened with, by its `MODAL_TYPE`. The dialog's owner declares
 * it: `declare module '@app/store/dialogs' { interface LobbyDialogs { … } }`.
 */
export interface LobbyDialogs {
  [MODAL_TYPE.NONE]: object | undefined;
}

/** The same for the dialogs over the table, by their `GAME_TABLE_MODAL`. */
export interface TableDialogs {
  [GAME_TABLE_MODAL.NONE]: object | undefined;
}

export interface LobbyDialogProps<Kind extends keyof LobbyDialogs = keyof LobbyDialogs> {
  /** What the opener stored with the kind. */
  info: LobbyDialogs[Kind];
  onClose: () => void;
}

export interface TableDialogProps<Kind extends keyof TableDialogs = keyof TableDialogs> {
  info: TableDialogs[Kind];
  onClose: () => void;
}

/**
 * `ignored`: only the dialog's own buttons close it. `leavesSearch`: the search behind it is over, and
 * the press leaves that as well, or its radar would turn for ever.
 */
type BackRule = 'ignored' | 'leavesSearch';

declare module '@platform/core/area' {
  interface Area {
    /** Above every screen, one at a time. */
    lobbyDialogs?: {
      readonly [Kind in keyof LobbyDialogs]?: LazyComponent<LobbyDialogProps<Kind>>;
    };
    /** What the back button does with them, for those that it doesn't just close. */
    lobbyDialogsOnBack?: { readonly [Kind in keyof LobbyDialogs]?: BackRule };
    /** Over the table. */
    tableDialogs?: {
      readonly [Kind in keyof TableDialogs]?: LazyComponent<TableDialogProps<Kind>>;
    };
  }
}

type WithInfo<Info> = undefined extends Info
  ? [info?: Info]
  : Partial<Info> extends Info
    ? [info?: Info]
    : [info: Info];

/** Opens a dialog of the lobby in place of the one that is open; "NONE" closes it. */
export function updateDialogAction<Kind extends keyof LobbyDialogs>(
  name: Kind,
  ...[info]: WithInfo<LobbyDialogs[Kind]>
): void {
  sendAction(GLOBAL_ACTIONS.UPDATE_MODAL, { name, info });
}

/** The same for the dialogs of the table. */
export function updateGameTableModal<Kind extends keyof TableDialogs>(
  name: Kind,
  ...[info]: WithInfo<TableDialogs[Kind]>
): void {
  sendAction(GAME_TABLE_ACTIONS.UPDATE_MODAL, { name, info });
}
