/*
 * Builds the usual lobby sheet from three layers: `PopupWrap` gets the visibility and the
 * priority, `ModalLayer` the background and the animation, and the innermost view draws the sheet.
 * Props that the container doesn't take out itself, such as `animationIn`, `onBackdropPress` and
 * `style`, go on to `ModalLayer` unchanged.
 */
import { normalize } from '@platform/core/screen';
import { PopupWrap } from '@platform/ui/popups';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Close } from '../Close';
import { Row } from '../layout';
import { DEFAULT_LOBBY_THEME, type ModalAnimation } from '../theme';
import { ModalLayer } from './ModalLayer';
import { sheetEdge } from './sheetEdge';

export interface ModalContainerProps {
  children?: ReactNode;
  isVisible?: boolean;
  /** Of several open dialogs, only those with the highest priority are visible. */
  priority?: number;
  hasClose?: boolean;
  /** Puts the close button into the screen's upper right corner instead of above the sheet. */
  isAbsolute?: boolean;
  /**
   * Style of the sheet itself. It comes after the default one, so it can replace the background or
   * the edge. `style` instead reaches the box around the sheet, which fills the screen.
   */
  containerStyle?: StyleProp<ViewStyle>;
  onClose?: () => void;
  animationIn?: ModalAnimation;
  backdropOpacity?: number;
  onBackdropPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Bottom sheet above a dimmed background. */
export function ModalContainer({
  children,
  isVisible,
  priority,
  hasClose = false,
  isAbsolute = true,
  containerStyle,
  onClose,
  backdropOpacity = 0.85,
  ...layer
}: ModalContainerProps) {
  // Keeps the close button 16 design units below the status bar or notch.
  const { top } = useSafeAreaInsets();
  return (
    <PopupWrap visible={isVisible} priority={priority}>
      <ModalLayer backdropOpacity={backdropOpacity} {...layer}>
        {hasClose && (
          <Row contentGravity="flex-end">
            <Close
              isAbsolute={isAbsolute}
              absolutePosition={{ top: top + normalize(16) }}
              onPress={onClose}
            />
          </Row>
        )}
        <View style={[styles.sheet, containerStyle]}>{children}</View>
      </ModalLayer>
    </PopupWrap>
  );
}

const styles = StyleSheet.create({
  sheet: {
    ...sheetEdge,
    backgroundColor: DEFAULT_LOBBY_THEME.modal.bg,
  },
});
