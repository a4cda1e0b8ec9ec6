import { createRegister } from '@platform/core/createRegister';
import type { ComponentType } from 'react';

export interface LobbyDialogProps<Info = object> {
  /** What the opener stored with the kind. */
  info: Info;
  onClose: () => void;
}

interface LobbyDialogRegister {
  add<Info>(kind: string, dialog: ComponentType<LobbyDialogProps<Info>>): void;
  get(kind: string): ComponentType<LobbyDialogProps> | undefined;
}

/** The dialogs that lie above every screen, by their `MODAL_TYPE`; each area adds its own. */
export const lobbyDialogs = createRegister<
  ComponentType<LobbyDialogProps>
>() as LobbyDialogRegister;
