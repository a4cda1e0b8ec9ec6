import { Backdrop } from '@device/dialogs/Backdrop';
import { ModalWindow } from '@device/dialogs/ModalWindow';
import { SCREEN_HEIGHT } from '@platform/core/screen';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseButton } from './CloseIcon';
import { PopupWrap, usePopupController } from './popups';
import { withTiming } from './withTiming';

interface CustomModalProps {
  isDisplay?: boolean;
  /** Milliseconds for sliding in or out. The backdrop takes 300 ms longer. */
  animationDuration?: number;
  /** Called when the user closes the dialog, or after `autoCloseTimeout`. */
  onDone?: () => void;
  alignAt?: 'center' | 'bottom' | 'top';
  isShowCloseButton?: boolean;
  isAutoClose?: boolean;
  /** Milliseconds from the end of the slide to the automatic closing. */
  autoCloseTimeout?: number;
  /** The content starts at the top of the window instead of below the status bar. */
  hasNotStatusBarHeightFix?: boolean;
  /** Replaces the default style of the container. */
  customContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const BACKDROP_LAG_MS = 300;
const BACKDROP_OPACITY = 0.6;

/** Dialog that slides up from below the screen, and back down when it closes. */
export function CustomModal({ isDisplay = false, ...frame }: CustomModalProps) {
  const { animationDuration = 1000 } = frame;
  const [isOpen, setIsOpen] = useState(isDisplay);
  if (isDisplay && !isOpen) {
    setIsOpen(true);
  }
  // Closes the window after the exit animation. Uses a timer, because a hidden browser window
  // doesn't report the end of an animation.
  useEffect(() => {
    if (isDisplay) {
      return;
    }
    const closeTimer = setTimeout(() => setIsOpen(false), animationDuration + BACKDROP_LAG_MS);
    return () => clearTimeout(closeTimer);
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
    backdrop.set(withTiming(target, { duration: animationDuration + BACKDROP_LAG_MS }));
  }, [slide, backdrop, isDisplay, animationDuration]);

  const done = useEffectEvent(() => onDone?.());
  useEffect(() => {
    if (!isDisplay || !isAutoClose) {
      return;
    }
    const timer = setTimeout(() => done(), animationDuration + autoCloseTimeout);
    return () => clearTimeout(timer);
  }, [isDisplay, isAutoClose, animationDuration, autoCloseTimeout]);

  // The lower edge of a dialog at the bottom has to stay on the screen.
  const restingTop = hasNotStatusBarHeightFix || alignAt === 'bottom' ? 0 : top;
  const backdropStyle = useAnimatedStyle(() => ({ opacity: backdrop.get() * BACKDROP_OPACITY }));
  const slideStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: restingTop + (1 - slide.get()) * (SCREEN_HEIGHT - restingTop) }],
  }));
  return (
    <ModalWindow visible={isAllowed} onBack={onDone}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, backdropStyle]} />
      <Backdrop onPress={onDone} />
      <Animated.View
        // Lets taps beside the content reach the backdrop. This has to be a property: browsers
        // ignore it in the style of an animated view.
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
