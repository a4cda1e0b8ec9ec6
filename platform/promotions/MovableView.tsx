import { swallowClick } from '@device/views/swallowClick';
import { normalize, portraitHeight, portraitWidth } from '@platform/core/screen';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  PanResponder,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

interface MovableViewProps {
  /** Where the top-left corner is at first. */
  x?: number;
  y?: number;
  /** Limits of the top-left corner, taken when the view appears. */
  minX?: number;
  maxX?: number;
  minY?: number;
  maxY?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A shorter way of the finger is a tap, for what lies inside. */
const THRESHOLD = normalize(10);

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

/** Follows the finger within its limits, and rests where it is let go. */
export function MovableView({
  x = 0,
  y = 0,
  minX = 0,
  maxX = portraitWidth,
  minY = 0,
  maxY = portraitHeight,
  disabled = false,
  style,
  children,
}: MovableViewProps) {
  const isDisabled = useRef(disabled);
  useLayoutEffect(() => {
    isDisabled.current = disabled;
  }, [disabled]);

  const [{ position, handlers }] = useState(() => {
    let resting = { x, y };
    const position = new Animated.ValueXY(resting);
    const under = (finger: { dx: number; dy: number }) => ({
      x: clamp(resting.x + finger.dx, minX, maxX),
      y: clamp(resting.y + finger.dy, minY, maxY),
    });
    const rest = (finger: { dx: number; dy: number }) => {
      resting = under(finger);
      swallowClick();
    };
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
        !isDisabled.current && (Math.abs(dx) >= THRESHOLD || Math.abs(dy) >= THRESHOLD),
      onPanResponderMove: (_, finger) => position.setValue(under(finger)),
      onPanResponderRelease: (_, finger) => rest(finger),
      onPanResponderTerminate: (_, finger) => rest(finger),
    });
    return { position, handlers: panHandlers };
  });

  return (
    <Animated.View
      {...handlers}
      style={[styles.view, style, { transform: position.getTranslateTransform() }]}
    >
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  view: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: normalize(120),
    height: normalize(160),
    zIndex: 1,
    // In a browser a drag over text would select it instead.
    userSelect: 'none',
  },
});
