import type { PlatformModalType } from '@platform/core/constants';
import { createRegister } from '@platform/core/createRegister';
import type { ComponentType } from 'react';

export interface DialogProps {
  /** Closes whichever dialog is open when it is called. */
  onClose: () => void;
  /** What the opener stored with the kind. */
  data: object;
}

interface DialogRegister {
  add<Data>(
    kind: PlatformModalType,
    dialog: ComponentType<{ onClose: () => void; data: Data }>,
  ): void;
  get(kind: string): ComponentType<DialogProps> | undefined;
}

/**
 * The dialogs that the platform's host can show. Each area adds its own; the opener and the dialog
 * agree on the data by the kind.
 */
export const platformDialogs = createRegister<ComponentType<DialogProps>>() as DialogRegister;
