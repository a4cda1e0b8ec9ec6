import { pressWithoutTouch } from '@device/views/pressWithoutTouch';
import { type ReactNode, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';

interface CommonProps {
  style?: StyleProp<ViewStyle>;
  /** Added to `style` while the finger is down. */
  pressedStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** With a label, the view is a button that can also be pressed without a touch. */
type Props = CommonProps &
  (
    | { label: string; onTouch: () => void }
    | { label?: undefined; onTouch: (event: GestureResponderEvent) => void }
  );

const acceptTouch = () => true;

/**
 * Reacts as soon as the finger touches the screen, because a button that reacts on release feels
 * slow.
 */
export function TouchDown(props: Props) {
  const { style, pressedStyle, children } = props;
  const [isPressed, setPressed] = useState(false);
  const release = () => setPressed(false);
  return (
    <View
      {...(props.label !== undefined && {
        accessible: true,
        accessibilityRole: 'button',
        accessibilityLabel: props.label,
        ...pressWithoutTouch(props.onTouch),
      })}
      onStartShouldSetResponder={acceptTouch}
      onResponderGrant={(event) => {
        setPressed(true);
        props.onTouch(event);
      }}
      onResponderRelease={release}
      onResponderTerminate={release}
      style={[style, isPressed && pressedStyle]}
    >
      {children}
    </View>
  );
}
