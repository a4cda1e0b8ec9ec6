import { ModalWindow } from '@device/dialogs/ModalWindow';
import { SCREEN_HEIGHT } from '@platform/core/screen';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseButton } from './CloseIcon';
import { PopupWrap, usePopupController } from './popups';
import { withTiming } from './withTiming';

interface CustomModalProps {
  isDisplay?: boolean;
  /** Of the slide, in ms; the backdrop takes 300 longer. */
  animationDuration?: number;
  /** The user closes it, or its time is over. */
  onDone?: () => void;
  alignAt?: 'center' | 'bottom' | 'top';
  isShowCloseButton?: boolean;
  isAutoClose?: boolean;
  /** After the slide, in ms. */
  autoCloseTimeout?: number;
  hasNotStatusBarHeightFix?: boolean;
  /** Takes the place of the container's own style. */
  customContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const BACKDROP_LAG = 300;
const BACKDROP_OPACITY = 0.6;

/** A dialog that slides up from below the screen, and back down when it closes. */
export function CustomModal({ isDisplay = false, ...frame }: CustomModalProps) {
  const { animationDuration = 1000 } = frame;
  const [isOpen, setIsOpen] = useState(isDisplay);
  if (isDisplay && !isOpen) {
    setIsOpen(true);
  }
  // A timer rather than the animation's end, which doesn't come in a hidden window.
  useEffect(() => {
    if (isDisplay) {
      return;
    }
    const end = setTimeout(() => setIsOpen(false), animationDuration + BACKDROP_LAG);
    return () => clearTimeout(end);
  }, [isDisplay, animationDuration]);

  return (
    <PopupWrap visible={isOpen}>
      <Frame {...frame} isDisplay={isDisplay} />
    </PopupWrap>
  );
}

function Frame({
  isDisplay,
  animationDuration = 1000,
  onDone,
  alignAt,
  isShowCloseButton,
  isAutoClose,
  autoCloseTimeout = 1500,
  hasNotStatusBarHeightFix,
  customContainerStyle = styles.container,
  children,
}: CustomModalProps) {
  const { isAllowed } = usePopupController();
  const { top } = useSafeAreaInsets();
  const slide = useSharedValue(0);
  const backdrop = useSharedValue(0);
  useEffect(() => {
    const target = isDisplay ? 1 : 0;
    const easing = isDisplay ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic);
    slide.set(withTiming(target, { duration: animationDuration, easing }));
    backdrop.set(withTiming(target, { duration: animationDuration + BACKDROP_LAG }));
  }, [slide, backdrop, isDisplay, animationDuration]);

  const done = useEffectEvent(() => onDone?.());
  useEffect(() => {
    if (!isDisplay || !isAutoClose) {
      return;
    }
    const timer = setTimeout(() => done(), animationDuration + autoCloseTimeout);
    return () => clearTimeout(timer);
  }, [isDisplay, isAutoClose, animationDuration, autoCloseTimeout]);

  const restingTop = hasNotStatusBarHeightFix ? 0 : top;
  const backdropStyle = useAnimatedStyle(() => ({ opacity: backdrop.get() * BACKDROP_OPACITY }));
  const slideStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: restingTop + (1 - slide.get()) * (SCREEN_HEIGHT - restingTop) }],
  }));
  return (
    <ModalWindow visible={isAllowed} onBack={onDone}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, backdropStyle]} />
      <Pressable
        accessibilityLabel="Close"
        onPress={onDone}
        style={StyleSheet.absoluteFill}
        tabIndex={-1}
      />
      <Animated.View
        // Touches beside the content reach the backdrop; in the style, browsers drop it from what moves.
        pointerEvents="box-none"
        style={[customContainerStyle, alignAt && styles[alignAt], slideStyle]}
      >
        <View>
          {isShowCloseButton && (
            <View style={styles.closeRow}>
              <CloseButton onPress={onDone} />
            </View>
          )}
          {children}
        </View>
      </Animated.View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: '#000000' },
  container: { ...StyleSheet.absoluteFill },
  center: { alignItems: 'center', justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  top: { justifyContent: 'flex-start' },
  closeRow: { alignSelf: 'flex-end', marginBottom: 17, marginRight: 16 },
});
