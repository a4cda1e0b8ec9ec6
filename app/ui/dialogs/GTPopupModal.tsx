import { PopupWrap } from '@platform/ui/popups';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Column } from '../layout';
import { DEFAULT_GAME_TABLE_THEME } from '../theme';
import { ModalLayer } from './ModalLayer';
import { sheetEdge } from './sheetEdge';

interface GTPopupModalProps {
  children?: ReactNode;
  isVisible?: boolean;
  style?: StyleProp<ViewStyle>;
  columnStyle?: StyleProp<ViewStyle>;
  backdropOpacity?: number;
  onBackdropPress?: () => void;
  /** Of several popups the highest is seen. */
  priority?: number;
}

/** The sheet on which the table's dialogs are drawn. */
export function GTPopupModal({
  children,
  isVisible,
  style,
  columnStyle,
  backdropOpacity = 0.5,
  onBackdropPress,
  priority,
}: GTPopupModalProps) {
  return (
    <PopupWrap visible={isVisible} priority={priority}>
      <ModalLayer backdropOpacity={backdropOpacity} onBackdropPress={onBackdropPress} style={style}>
        <Column fillWidth style={[styles.sheet, columnStyle]}>
          {children}
        </Column>
      </ModalLayer>
    </PopupWrap>
  );
}

const styles = StyleSheet.create({
  sheet: {
    ...sheetEdge,
    alignSelf: 'flex-end',
    backgroundColor: DEFAULT_GAME_TABLE_THEME.bottomUpModal.bg,
  },
});
