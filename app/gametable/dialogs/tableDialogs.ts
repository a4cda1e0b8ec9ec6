import { createRegister } from '@platform/core/createRegister';
import type { ComponentType } from 'react';
import type { GameTableModalState } from '../state/types';

export interface TableDialogProps {
  /** What the opener passed along. */
  info: GameTableModalState['info'];
  onClose: () => void;
}

/** The dialogs over the table by their `GAME_TABLE_MODAL` value; the host shows one at a time. */
export const tableDialogs = createRegister<ComponentType<TableDialogProps>>();
