/*
 * Splits its props between three nested layers: the wrapper gets visibility and priority, the
 * layer gets the backdrop and `style`, and the column gets the look of the sheet. It keeps no
 * state, so the caller decides when the popup is visible.
 */
import { Column } from '@app/ui/layout';
import { COLORS, DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { PopupWrap } from '@platform/ui/popups';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ModalLayer } from './ModalLayer';

interface GTPopupModalProps {
  children?: ReactNode;
  isVisible?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Applied after the sheet's own styles, so it can override the background or the corners, while
   * `style` goes to the layer around the sheet.
   */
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
    alignSelf: 'flex-end',
    backgroundColor: DEFAULT_GAME_TABLE_THEME.bottomUpModal.bg,
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    borderTopWidth: 1,
    borderColor: COLORS.purple7,
  },
});
