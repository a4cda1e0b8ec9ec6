/*
 * Takes the root node from the store and has `dynamicItemView` draw the tree below it. A
 * description serves one opening: unmounting clears it, and an empty store closes the dialog.
 */
import type { LobbyDialogProps } from '@app/store/dialogs';
import { useAppSelector } from '@app/store/rootStore';
import { ModalContainer } from '@app/ui/dialogs/ModalContainer';
import { COLORS } from '@app/ui/theme';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { clearDynamicInfoData } from './dynamicInfo';
import { dynamicItemView } from './dynamicItemView';
import type { DynamicNode } from './nodes';

/**
 * Bottom sheet with content that the server describes. `getDynamicComponentJson` has to load the
 * description before each opening.
 */
export default function DynamicViewModal({ onClose }: LobbyDialogProps<'DYNAMIC_VIEW_MODAL'>) {
  const root = useAppSelector(({ dynamicInfo }) => dynamicInfo.data as DynamicNode | null);
  const isEmpty = !root;
  // Closing changes state outside this component, so it waits for an effect instead of happening
  // during the render.
  useEffect(() => {
    if (isEmpty) {
      onClose();
    }
  }, [isEmpty, onClose]);
  // The returned function is the cleanup and runs at unmount, so the next opening cannot begin
  // with the old content.
  useEffect(() => clearDynamicInfoData, []);
  return root ? (
    <ModalContainer
      hasClose
      isAbsolute={false}
      onClose={onClose}
      containerStyle={[styles.sheet, root.style]}
    >
      {dynamicItemView({ item: root, index: 0 })}
    </ModalContainer>
  ) : null;
}

const styles = StyleSheet.create({ sheet: { backgroundColor: COLORS.White } });
