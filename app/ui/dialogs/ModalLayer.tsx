import { type ReactNode, useEffect } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  FadeOut,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { MODAL_ANIMATION_IN, type ModalAnimation } from '../theme';

export interface ModalLayerProps {
  children?: ReactNode;
  backdropOpacity: number;
  onBackdropPress?: () => void;
  animationIn?: ModalAnimation;
  style?: StyleProp<ViewStyle>;
}

const ENTRY_MS = 250;
const EXIT_MS = 150;

/** Dims what is behind and carries a dialog; touches on the dialog never reach what is behind. */
export function ModalLayer({
  children,
  backdropOpacity,
  onBackdropPress,
  animationIn = MODAL_ANIMATION_IN,
  style,
}: ModalLayerProps) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(1, { duration: ENTRY_MS }));
  }, [progress]);
  const { from, to } = animationIn;
  const arriving = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 1], [from.opacity, to.opacity]),
    transform: [{ scale: interpolate(progress.get(), [0, 1], [from.scale, to.scale]) }],
  }));
  const backdrop = [styles.backdrop, { opacity: backdropOpacity }];
  return (
    <Animated.View exiting={FadeOut.duration(EXIT_MS)} style={styles.layer}>
      {onBackdropPress ? (
        <Pressable accessibilityLabel="Close" onPress={onBackdropPress} style={backdrop} />
      ) : (
        <View style={backdrop} />
      )}
      <Animated.View accessibilityViewIsModal style={[styles.content, arriving]}>
        <View style={[styles.fill, style]}>{children}</View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 100 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: '#000000' },
  content: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  fill: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
});
