import { type ReactNode, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';

interface Props {
  /** Text for screen readers, which ignore this view if there is none. */
  label?: string;
  onTouch: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  /** Added to `style` while the finger is down. */
  pressedStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const acceptTouch = () => true;

/**
 * Reacts as soon as the finger touches the screen, because a button that reacts on release feels
 * slow.
 */
export function TouchDown({ label, onTouch, style, pressedStyle, children }: Props) {
  const [isPressed, setPressed] = useState(false);
  const release = () => setPressed(false);
  return (
    <View
      accessible={label !== undefined}
      accessibilityRole={label === undefined ? undefined : 'button'}
      accessibilityLabel={label}
      onStartShouldSetResponder={acceptTouch}
      onResponderGrant={(event) => {
        setPressed(true);
        onTouch(event);
      }}
      onResponderRelease={release}
      onResponderTerminate={release}
      style={[style, isPressed && pressedStyle]}
    >
      {children}
    </View>
  );
}
