import { GAME_TABLE_MODAL, MODAL_TYPE } from '@app/store/dialogKinds';
import { findInAreas } from '@platform/core/area';
import { useOpenDialog } from '@platform/core/dialogQueue';
import type { LazyComponent } from '@platform/core/lazyComponents';
import { useEffect } from 'react';

const NO_DIALOG: readonly string[] = [MODAL_TYPE.NONE, GAME_TABLE_MODAL.NONE];

/**
 * Returns the component of the open dialog, if there is one. A dialog without a component isn't on
 * the screen, so it doesn't hold up dialogs that open automatically.
 */
export function useDialogComponent<Props>(
  dialogs: 'lobbyDialogs' | 'tableDialogs',
  kind: string,
): LazyComponent<Props> | undefined {
  const component = findInAreas(dialogs, kind) as LazyComponent<Props> | undefined;
  useOpenDialog(component !== undefined);
  useEffect(() => {
    if (__DEV__ && !component && !NO_DIALOG.includes(kind)) {
      console.error(`No area has a component for the dialog ${kind} in its ${dialogs}`);
    }
  }, [dialogs, kind, component]);
  return component;
}
