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
  /** Whoever shows it also hides it: `onClose` only says that the user wants it gone. */
  visible?: boolean;
  /** By the close icon and the phone's back button. */
  onClose?: () => void;
  /** Once it is on the screen. */
  onOpen?: () => void;
  /** Default "bottomsheet". */
  type?: 'bottomsheet' | 'fullscreen';
  /** Null leaves the close icon out. */
  closeBtnSrc?: ImageSourcePropType | null;
  /** Default "slide", from below. */
  animationType?: 'slide' | 'none';
  /** Of the area that holds the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A sheet from below or a whole page, above everything else. A touch beside it does nothing. */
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
  const tellOpening = useEffectEvent(() => onOpen?.());
  useEffect(() => tellOpening(), []);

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
  // Its whole corner can be touched.
  close: { position: 'absolute', top: 0, right: 0, padding: responsivePX(16) },
});
