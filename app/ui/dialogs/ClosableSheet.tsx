import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { GTPopupModal } from './GTPopupModal';
import { SheetClose } from './SheetClose';

interface Props {
  onClose: () => void;
  /** While false, the close button is hidden, and a press outside the sheet does nothing. */
  isClosable?: boolean;
  sheetStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Bottom sheet with a close button above its corner. */
export function ClosableSheet({ onClose, isClosable = true, sheetStyle, children }: Props) {
  return (
    <GTPopupModal
      backdropOpacity={0.85}
      onBackdropPress={isClosable ? onClose : undefined}
      columnStyle={[styles.sheet, sheetStyle]}
    >
      {isClosable && <SheetClose label="Close dialog" onPress={onClose} />}
      {children}
    </GTPopupModal>
  );
}

const styles = StyleSheet.create({ sheet: { padding: normalize(24) } });
