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
  /** Initial position of the top left corner. */
  x?: number;
  y?: number;
  /** Limits for the top left corner. Later changes of these values have no effect. */
  minX?: number;
  maxX?: number;
  minY?: number;
  maxY?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Minimum distance of a drag. Shorter movements count as taps on the content. */
const MIN_DRAG = normalize(10);

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

/** View that the player can drag within the given limits. It stays where the finger leaves it. */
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
    let lastPosition = { x, y };
    const position = new Animated.ValueXY(lastPosition);
    const positionFor = (finger: { dx: number; dy: number }) => ({
      x: clamp(lastPosition.x + finger.dx, minX, maxX),
      y: clamp(lastPosition.y + finger.dy, minY, maxY),
    });
    const endDrag = (finger: { dx: number; dy: number }) => {
      lastPosition = positionFor(finger);
      swallowClick();
    };
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
        !isDisabled.current && (Math.abs(dx) >= MIN_DRAG || Math.abs(dy) >= MIN_DRAG),
      onPanResponderMove: (_, finger) => position.setValue(positionFor(finger)),
      onPanResponderRelease: (_, finger) => endDrag(finger),
      onPanResponderTerminate: (_, finger) => endDrag(finger),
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
    // Prevents browsers from selecting text during a drag.
    userSelect: 'none',
  },
});
