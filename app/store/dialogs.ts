import type { LazyComponent } from '@platform/core/lazyComponents';
import { sendAction } from '@platform/core/store';
import { GAME_TABLE_ACTIONS, GLOBAL_ACTIONS } from './actions';
import type { GAME_TABLE_MODAL, MODAL_TYPE } from './dialogKinds';

/**
 * Parameters of each lobby dialog, by `MODAL_TYPE`. To add a dialog:
 * 1. Add its name to `MODAL_TYPE` in `dialogKinds.ts`.
 * 2. Add its parameters in the `area.ts` of the area that owns it:
 *    `declare module '@app/store/dialogs' { interface LobbyDialogs { … } }`.
 * 3. Add its component to `lobbyDialogs` in the same file.
 * 4. Open it with `updateDialogAction`.
 */
export interface LobbyDialogs {
  [MODAL_TYPE.NONE]: object | undefined;
}

/** Parameters of each dialog of the game table, by `GAME_TABLE_MODAL`. */
export interface TableDialogs {
  [GAME_TABLE_MODAL.NONE]: object | undefined;
}

export interface LobbyDialogProps<Kind extends keyof LobbyDialogs = keyof LobbyDialogs> {
  /** The parameters with which the dialog was opened. */
  info: LobbyDialogs[Kind];
  onClose: () => void;
}

export interface TableDialogProps<Kind extends keyof TableDialogs = keyof TableDialogs> {
  info: TableDialogs[Kind];
  onClose: () => void;
}

/**
 * What the back button does. `ignored`: nothing, so only the dialog's own buttons close it.
 * `leavesSearch`: it closes the dialog and the search screen behind it, because the search has
 * ended.
 */
type BackRule = 'ignored' | 'leavesSearch';

declare module '@platform/core/area' {
  interface Area {
    /** Dialogs that can open above every screen, one at a time. */
    lobbyDialogs?: {
      readonly [Kind in keyof LobbyDialogs]?: LazyComponent<LobbyDialogProps<Kind>>;
    };
    /** Lobby dialogs that the back button doesn't simply close. */
    lobbyDialogsOnBack?: { readonly [Kind in keyof LobbyDialogs]?: BackRule };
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

/** Opens a lobby dialog instead of the one that is open, if any. "NONE" only closes that one. */
export function updateDialogAction<Kind extends keyof LobbyDialogs>(
  name: Kind,
  ...[info]: WithInfo<LobbyDialogs[Kind]>
): void {
  sendAction(GLOBAL_ACTIONS.UPDATE_MODAL, { name, info });
}

/** Like `updateDialogAction`, for the dialogs of the game table. */
export function updateGameTableModal<Kind extends keyof TableDialogs>(
  name: Kind,
  ...[info]: WithInfo<TableDialogs[Kind]>
): void {
  sendAction(GAME_TABLE_ACTIONS.UPDATE_MODAL, { name, info });
}
