import { Backdrop } from '@device/dialogs/Backdrop';
import { ModalWindow } from '@device/dialogs/ModalWindow';
import { MovingView } from '@device/views/MovingView';
import type { ViewAnimation, ViewKeyframe } from '@device/views/viewAnimation';
import { normalize, SCREEN_HEIGHT } from '@platform/core/screen';
import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { CloseButton } from './CloseIcon';
import { COLORS } from './colors';
import { usePopupController, withWrap } from './popups';

const enter = (from: ViewKeyframe, to: ViewKeyframe): ViewAnimation => ({
  keyframes: { from, to },
  duration: 250,
  easing: 'ease-out',
});
const ENTRIES = {
  slideInUp: enter(
    { transform: [{ translateY: SCREEN_HEIGHT }] },
    { transform: [{ translateY: 0 }] },
  ),
  fadeIn: enter({ opacity: 0 }, { opacity: 1 }),
  zoomIn: enter({ transform: [{ scale: 0 }] }, { transform: [{ scale: 1 }] }),
};

interface BottomSheetProps {
  /** Called after a press on the back button, on the backdrop or on the close icon. */
  onDismiss?: () => void;
  /** Ignores the back button and the backdrop, so that only the close icon calls `onDismiss`. */
  handleBackPress?: boolean;
  closable?: boolean;
  /** Layout for a window that is wider than it is high. */
  landscape?: boolean;
  /** Style of the sheet itself. */
  style?: StyleProp<ViewStyle>;
  /** Style of the area that covers the whole window. */
  customStyles?: StyleProp<ViewStyle>;
  animationIn?: keyof typeof ENTRIES;
  children?: ReactNode;
}

function Sheet({
  onDismiss,
  handleBackPress,
  closable,
  landscape,
  style,
  customStyles,
  animationIn = 'slideInUp',
  children,
}: BottomSheetProps) {
  const { isAllowed } = usePopupController();
  const leave = handleBackPress ? undefined : onDismiss;
  return (
    <ModalWindow visible={isAllowed} onBack={leave}>
      <MovingView movement={ENTRIES.fadeIn} style={StyleSheet.absoluteFill}>
        <Backdrop onPress={leave} style={styles.backdrop} />
      </MovingView>
      <KeyboardAvoidingView behavior="padding" style={[styles.window, customStyles]}>
        <MovingView movement={ENTRIES[animationIn]} style={styles.shrinking}>
          {closable && (
            <View style={landscape ? styles.landscapeClose : styles.close}>
              <CloseButton onPress={onDismiss} />
            </View>
          )}
          <View style={[styles.shrinking, styles.sheet, landscape && styles.landscape, style]}>
            <ScrollView keyboardShouldPersistTaps="handled">{children}</ScrollView>
          </View>
        </MovingView>
      </KeyboardAvoidingView>
    </ModalWindow>
  );
}

/**
 * Dialog at the bottom of the screen. It is as high as its content, and scrolls if the window is
 * too low.
 */
export const BottomSheet = withWrap(Sheet);

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: COLORS.modalBackdrop },
  window: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  shrinking: { flexShrink: 1 },
  sheet: {
    borderTopLeftRadius: normalize(6),
    borderTopRightRadius: normalize(6),
    backgroundColor: '#E2E6ED',
  },
  landscape: { alignSelf: 'center', width: normalize(360) },
  close: { alignSelf: 'flex-end', marginRight: normalize(16), marginBottom: normalize(14) },
  landscapeClose: {
    position: 'absolute',
    zIndex: 1,
    top: normalize(75),
    right: normalize(7),
  },
});
