import { ModalWindow } from '@device/dialogs/ModalWindow';
import { type ReactNode, useContext, useEffect, useEffectEvent } from 'react';
import {
  type ImageSourcePropType,
  KeyboardAvoidingView,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import Animated, { FadeIn, SlideInDown } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import { Icon } from './Icon';

export interface BaseModalProps {
  /** Controlled by the parent: the dialog doesn't close itself, it only calls `onClose`. */
  visible?: boolean;
  /** Called by the close icon and the phone's back button. */
  onClose?: () => void;
  /** Called each time the dialog has opened. */
  onOpen?: () => void;
  /** Default "bottomsheet". */
  type?: 'bottomsheet' | 'fullscreen';
  /** Null hides the close icon. */
  closeBtnSrc?: ImageSourcePropType | null;
  /** Default "slide": the dialog slides in from below. */
  animationType?: 'slide' | 'none';
  /** Applies to the scrollable content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * A bottom sheet or a full-screen page above everything else. A tap beside the sheet doesn't close
 * it.
 */
export function BaseModal({ visible = false, ...frame }: BaseModalProps) {
  return visible ? <Frame {...frame} /> : null;
}

const SLIDE_MS = 250;

function Frame({
  onClose,
  onOpen,
  type = 'bottomsheet',
  closeBtnSrc,
  animationType = 'slide',
  style,
  children,
}: Omit<BaseModalProps, 'visible'>) {
  const { colors, icons } = useTheme();
  const insets = useContext(SafeAreaInsetsContext);
  const notifyOpened = useEffectEvent(() => onOpen?.());
  useEffect(() => notifyOpened(), []);

  const isPage = type === 'fullscreen';
  const slides = animationType === 'slide';
  return (
    <ModalWindow onBack={onClose}>
      <Animated.View
        entering={slides ? FadeIn.duration(SLIDE_MS) : undefined}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      />
      <KeyboardAvoidingView
        behavior="padding"
        style={[styles.window, isPage && { paddingTop: insets?.top }]}
      >
        <Animated.View
          entering={slides ? SlideInDown.duration(SLIDE_MS) : undefined}
          style={isPage ? styles.page : styles.sheet}
        >
          <ScrollView
            contentContainerStyle={[
              isPage && styles.filling,
              { backgroundColor: colors.cardBackground },
              style,
            ]}
            keyboardShouldPersistTaps="handled"
          >
            {children}
          </ScrollView>
          {closeBtnSrc !== null && (
            <Icon
              accessibilityLabel="Close"
              onPress={() => onClose?.()}
              src={closeBtnSrc ?? icons.modalCloseButton}
              style={styles.close}
              variant="s"
            />
          )}
        </Animated.View>
      </KeyboardAvoidingView>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0,0,0,0.6)' },
  window: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: responsivePX(16),
    borderTopRightRadius: responsivePX(16),
  },
  page: { flex: 1 },
  filling: { flexGrow: 1 },
  // The padding makes the whole corner react to taps.
  close: { position: 'absolute', top: 0, right: 0, padding: responsivePX(16) },
});
