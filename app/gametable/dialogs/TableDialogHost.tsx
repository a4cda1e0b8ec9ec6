import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { type TableDialogProps, updateGameTableModal } from '@app/store/dialogs';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { useDialogComponent } from '@app/ui/dialogs/useDialogComponent';
import { countNewScreen } from '@platform/core/dialogQueue';
import { useLazyComponent } from '@platform/core/lazyComponents';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { MixpanelEvents } from '../events';
import { LOGS_TYPE } from '../vocabulary';

export function TableDialogHost() {
  const { name: type, info } = useAppSelector(({ gameTableModal }) => gameTableModal);
  const component = useDialogComponent<TableDialogProps>('tableDialogs', type);
  useEffect(() => {
    mixpanelEvent(MixpanelEvents.GAME_TABLE_MODAL, { type });
    Logger.write(LOGS_TYPE.GT_MODAL, type, 'INFO', info);
  }, [type, info]);

  // Blocks taps for a moment when one dialog replaces another, for example because the opponent leaves
  // while the settings are open. The player's next tap was meant for the old dialog.
  // biome-ignore lint/correctness/useExhaustiveDependencies(type): each dialog counts
  useEffect(countNewScreen, [type]);

  // Checks the type, because a dialog may call this late, when the next dialog is already open.
  const close = useCallback(() => {
    if (rootStore.getState().gameTableModal.name === type) {
      updateGameTableModal(GAME_TABLE_MODAL.NONE);
    }
  }, [type]);
  const Dialog = useLazyComponent(component);
  if (!Dialog) {
    return null;
  }
  return (
    <View style={styles.layer}>
      <Dialog info={info as TableDialogProps['info']} onClose={close} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 200, pointerEvents: 'box-none' },
});
