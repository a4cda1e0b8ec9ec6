/*
 * Draws a button that shrinks a little while it is held and springs back on release. Touches drive
 * a single animated value between 0 (released) and 1 (pressed), and the scale of the whole button
 * is derived from it. The colours come from `bouncyColors` by button type, and the caller's
 * `style` is applied last, so it wins.
 */
import { normalize } from '@platform/core/screen';
import { type ReactNode, useRef } from 'react';
import {
  type AccessibilityProps,
  Animated,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { BouncyButtonType, bouncyColors } from './buttonColors';
import { Row } from './layout';
import { TouchableView } from './TouchableView';

/**
 * The inherited accessibility props go to the touchable, not to the animated wrapper.
 */
interface BouncyButtonProps extends AccessibilityProps {
  children?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Has an effect only together with `disabled`, which by itself leaves the opacity of the box
   * unchanged.
   */
  fadeOnDisable?: boolean;
  buttonType?: BouncyButtonType;
  style?: StyleProp<ViewStyle>;
}

/**
 * The native driver can animate transforms such as this scale, but not layout properties such as
 * width.
 */
const SPRING = { speed: 50, bounciness: 10, useNativeDriver: true };

export function BouncyButton({
  children,
  onPress,
  disabled = false,
  fadeOnDisable = false,
  buttonType = BouncyButtonType.GREEN_BLACK,
  style,
  ...accessibility
}: BouncyButtonProps) {
  // The ref keeps the same value across renders. A new one on each render would lose the state of
  // a running spring.
  const pressed = useRef(new Animated.Value(0)).current;
  // A new spring on the same value replaces the running one and goes on from its current position,
  // so a quick tap doesn't jump.
  const springTo = (toValue: number) => () =>
    Animated.spring(pressed, { toValue, ...SPRING }).start();
  // The range isn't clamped, so the bounce shows: a value of 1.1 gives a scale of 0.945.
  const scale = pressed.interpolate({ inputRange: [0, 1], outputRange: [1, 0.95] });
  const colors = bouncyColors[buttonType];
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <TouchableView
        {...accessibility}
        activeOpacity={0.9}
        disabled={disabled}
        onPress={onPress}
        onPressIn={springTo(1)}
        onPressOut={springTo(0)}
      >
        <Row
          contentGravity="center"
          style={[
            styles.box,
            colors && { backgroundColor: colors.fill, borderColor: colors.edge },
            buttonType === BouncyButtonType.WHITE_BLACK && styles.allEdges,
            disabled && fadeOnDisable && styles.faded,
            style,
          ]}
        >
          {children}
        </Row>
      </TouchableView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: normalize(48),
    minWidth: normalize(98),
    borderRadius: normalize(10),
    borderBottomWidth: normalize(2),
    borderRightWidth: normalize(2),
    paddingHorizontal: normalize(12),
    paddingBottom: normalize(2),
    overflow: 'hidden',
  },
  allEdges: { borderTopWidth: normalize(1), borderLeftWidth: normalize(1) },
  faded: { opacity: 0.6 },
});
