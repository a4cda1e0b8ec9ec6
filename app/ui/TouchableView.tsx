/*
 * Pressable that dims by means of one animated value, which is 0 at rest and 1 while pressed. Each
 * press or release starts a short fade and then calls the caller's own handler.
 */
import { type ReactNode, useRef } from 'react';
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
  /** Opacity while the view is pressed. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const PRESS_MS = 100;
const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** View that can be pressed, and becomes dimmer while it is. */
export function TouchableView({
  activeOpacity = 0.5,
  style,
  onPressIn,
  onPressOut,
  ...rest
}: TouchableViewProps) {
  // The fade starts from the opacity of the style: a view with 0.8 goes from 0.8 to 0.5 and back,
  // not to 1.
  const normalOpacity = Number(StyleSheet.flatten(style)?.opacity ?? 1);
  // Kept in a ref, so that a render during a fade doesn't start again from 0.
  const pressed = useRef(new Animated.Value(0)).current;
  const fadeTo = (toValue: number) =>
    Animated.timing(pressed, { toValue, duration: PRESS_MS, useNativeDriver: true }).start();
  const opacity = pressed.interpolate({
    inputRange: [0, 1],
    outputRange: [normalOpacity, activeOpacity],
  });
  return (
    <AnimatedPressable
      accessibilityRole="button"
      {...rest}
      onPressIn={(event: GestureResponderEvent) => {
        fadeTo(1);
        onPressIn?.(event);
      }}
      onPressOut={(event: GestureResponderEvent) => {
        fadeTo(0);
        onPressOut?.(event);
      }}
      style={[style, { opacity }]}
    />
  );
}
