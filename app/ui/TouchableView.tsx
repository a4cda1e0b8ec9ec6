import { type ReactNode, useEffect, useRef } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

export interface TouchableViewProps extends Omit<PressableProps, 'style' | 'children'> {
  /** How much of the content is left to see while it is pressed. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const PRESS_MS = 100;
const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** Dims its content while pressed. */
export function TouchableView({
  activeOpacity = 0.5,
  style,
  onPressIn,
  onPressOut,
  ...rest
}: TouchableViewProps) {
  const resting = Number(StyleSheet.flatten(style)?.opacity ?? 1);
  const opacity = useRef(new Animated.Value(resting)).current;
  const fadeTo = (toValue: number) =>
    Animated.timing(opacity, { toValue, duration: PRESS_MS, useNativeDriver: true }).start();
  useEffect(() => opacity.setValue(resting), [opacity, resting]);
  return (
    <AnimatedPressable
      accessibilityRole="button"
      {...rest}
      onPressIn={(event: GestureResponderEvent) => {
        fadeTo(activeOpacity);
        onPressIn?.(event);
      }}
      onPressOut={(event: GestureResponderEvent) => {
        fadeTo(resting);
        onPressOut?.(event);
      }}
      style={[style, { opacity }]}
    />
  );
}
