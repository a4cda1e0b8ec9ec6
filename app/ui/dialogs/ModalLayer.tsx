/*
 * Draws a dialog in layers: the dimmed background, an optional area that takes presses, and the
 * content on top. One shared value, `progress`, runs from 0 to 1 after mounting and drives both
 * the background and the content, so they stay in step. It never runs back: on removal, the whole
 * layer fades out as one.
 */
import { Backdrop } from '@device/dialogs/Backdrop';
import { useDialogFocus } from '@device/dialogs/DialogBackground';
import { SCREEN_HEIGHT } from '@platform/core/screen';
import { withTiming } from '@platform/ui/withTiming';
import { type ReactNode, useEffect } from 'react';
import {
  KeyboardAvoidingView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Easing,
  FadeOut,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import type { ModalAnimation } from '../theme';

export interface ModalLayerProps {
  children?: ReactNode;
  backdropOpacity: number;
  onBackdropPress?: () => void;
  /** Replaces the animation from the bottom of the screen. */
  animationIn?: ModalAnimation;
  style?: StyleProp<ViewStyle>;
}

const ENTRY_MS = 250;
const EXIT_MS = 150;

/** Covers the screen with a dimmed background, above which the dialog slides in from the bottom. */
export function ModalLayer({
  children,
  backdropOpacity,
  onBackdropPress,
  animationIn,
  style,
}: ModalLayerProps) {
  const layer = useDialogFocus();
  const progress = useSharedValue(0);
  // Starts only after the first render, so the first frame has progress 0, with the content still
  // below the screen or in its `from` state.
  useEffect(() => {
    progress.set(withTiming(1, { duration: ENTRY_MS, easing: Easing.out(Easing.cubic) }));
  }, [progress]);
  const entryStyle = useAnimatedStyle(() => {
    const progressNow = progress.get();
    if (!animationIn) {
      // Moves the content down by the part that is still missing: a full screen height at progress
      // 0, a quarter of it at 0.75, and nothing at 1.
      return { transform: [{ translateY: (1 - progressNow) * SCREEN_HEIGHT }] };
    }
    // With a scale from 0.8 to 1, for example, progress 0.5 gives 0.9. The content then doesn't
    // slide at all.
    const { from, to } = animationIn;
    return {
      opacity: interpolate(progressNow, [0, 1], [from.opacity, to.opacity]),
      transform: [{ scale: interpolate(progressNow, [0, 1], [from.scale, to.scale]) }],
    };
  });
  // Scales the dimming with the same progress: an opacity of 0.85 is at 0.425 halfway.
  const backdropStyle = useAnimatedStyle(() => ({ opacity: progress.get() * backdropOpacity }));
  return (
    <Animated.View
      ref={layer}
      role="dialog"
      exiting={FadeOut.duration(EXIT_MS)}
      style={styles.layer}
    >
      <Animated.View style={[styles.backdrop, backdropStyle]} />
      {onBackdropPress && <Backdrop onPress={onBackdropPress} />}
      <Animated.View
        // Not in `style`, because browsers ignore it there for animated views.
        pointerEvents="box-none"
        style={[StyleSheet.absoluteFill, entryStyle]}
      >
        <KeyboardAvoidingView behavior="padding" style={styles.clear}>
          <View style={[styles.fill, style]}>{children}</View>
        </KeyboardAvoidingView>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The content's wrappers cover the whole screen, above the `Backdrop`. With 'box-none' they let
 * presses beside the sheet through to it, while the sheet still gets its own.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 100 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: '#000000' },
  clear: { flex: 1, pointerEvents: 'box-none' },
  fill: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
});
