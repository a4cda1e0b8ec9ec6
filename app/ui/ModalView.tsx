/*
 * Lays a backdrop and a sheet at the bottom over the screen's content. Visibility is up to the
 * caller: when it ends, the component returns null, and the exit animations play on the views
 * being removed.
 */
import { Backdrop } from '@device/dialogs/Backdrop';
import { useDialogFocus } from '@device/dialogs/DialogBackground';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut, SlideInDown, SlideOutDown } from 'react-native-reanimated';
import { COLORS } from './theme';

interface ModalViewProps {
  isVisible?: boolean;
  backdropColor?: string;
  backdropOpacity?: number;
  onBackdropPress?: () => void;
  /** Tells screen readers what a press on the backdrop does. "Close" by default. */
  backdropLabel?: string;
  /**
   * Affects the sheet's own slide only; the backdrop still fades in and the whole layer still
   * fades out.
   */
  disableSlideAnimation?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  rootStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Shared by all the animations, so that the sheet has finished sliding when the layer has faded.
 */
const SHEET_MS = 250;

/** A dialog inside a screen, above the screen's other content. */
export function ModalView({
  isVisible = true,
  backdropColor = COLORS.Black,
  backdropOpacity = 0.7,
  onBackdropPress,
  backdropLabel,
  disableSlideAnimation = false,
  containerStyle,
  rootStyle,
  children,
}: ModalViewProps) {
  // Must stay above the early return, because React needs the same hooks in the same order on
  // every render.
  const layer = useDialogFocus(isVisible);
  if (!isVisible) {
    return null;
  }
  // The backdrop has no exit animation of its own, as it fades with this layer. Its entrance fade
  // is on a wrapper, which leaves the backdrop's own opacity, 0.7 by default, untouched.
  return (
    <Animated.View
      ref={layer}
      role="dialog"
      exiting={FadeOut.duration(SHEET_MS)}
      style={[styles.layer, rootStyle]}
    >
      <Animated.View entering={FadeIn.duration(SHEET_MS)} style={StyleSheet.absoluteFill}>
        <Backdrop
          label={backdropLabel}
          onPress={onBackdropPress}
          style={{ flex: 1, backgroundColor: backdropColor, opacity: backdropOpacity }}
        />
      </Animated.View>
      <Animated.View
        entering={disableSlideAnimation ? undefined : SlideInDown.duration(SHEET_MS)}
        exiting={disableSlideAnimation ? undefined : SlideOutDown.duration(SHEET_MS)}
        style={[styles.content, containerStyle]}
      >
        {children}
      </Animated.View>
    </Animated.View>
  );
}

/**
 * `content` is fixed to the bottom edge and grows upwards with its children.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', zIndex: 10 },
  content: { position: 'absolute', bottom: 0, width: '100%' },
});
