/*
 * Gives `ModalContainer` the background of the default game table theme and a lighter default
 * backdrop, and passes the other props on.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DEFAULT_GAME_TABLE_THEME } from '../theme';
import { ModalContainer, type ModalContainerProps } from './ModalContainer';

interface GTPopupModalProps extends Omit<ModalContainerProps, 'containerStyle'> {
  /**
   * Replaces `containerStyle` in the props. It is applied after the sheet's own style, so it can
   * override the background.
   */
  columnStyle?: StyleProp<ViewStyle>;
}

/** Bottom sheet in the colours of the game table. */
export function GTPopupModal({ columnStyle, backdropOpacity = 0.5, ...frame }: GTPopupModalProps) {
  return (
    <ModalContainer
      {...frame}
      backdropOpacity={backdropOpacity}
      containerStyle={[styles.sheet, columnStyle]}
    />
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: DEFAULT_GAME_TABLE_THEME.bottomUpModal.bg },
});
