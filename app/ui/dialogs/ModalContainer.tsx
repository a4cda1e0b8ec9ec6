import { PopupWrap } from '@platform/ui/popups';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Close } from '../Close';
import { Row } from '../layout';
import { DEFAULT_LOBBY_THEME, type ModalAnimation } from '../theme';
import { ModalLayer } from './ModalLayer';
import { sheetEdge } from './sheetEdge';

export interface ModalContainerProps {
  children?: ReactNode;
  isVisible?: boolean;
  /** Of several popups the highest is seen. */
  priority?: number;
  hasClose?: boolean;
  /** The close button is pinned to the corner; otherwise it stands above the sheet. */
  isAbsolute?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  onClose?: () => void;
  animationIn?: ModalAnimation;
  backdropOpacity?: number;
  onBackdropPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The sheet that most dialogs of the lobby are drawn on. */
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
  return (
    <PopupWrap visible={isVisible} priority={priority}>
      <ModalLayer backdropOpacity={backdropOpacity} {...layer}>
        {hasClose && (
          <Row contentGravity="flex-end">
            <Close isAbsolute={isAbsolute} onPress={onClose} />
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
