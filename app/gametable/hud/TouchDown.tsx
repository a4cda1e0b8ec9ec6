import { type ReactNode, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';

interface Props {
  /** What the control does, or is, for those who can't see it. */
  label?: string;
  onTouch: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  /** Laid over the style while the finger is down. */
  pressedStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const claim = () => true;

/** Answers when the finger comes down, not when it leaves; a game is played with it. */
export function TouchDown({ label, onTouch, style, pressedStyle, children }: Props) {
  const [isPressed, setPressed] = useState(false);
  const release = () => setPressed(false);
  return (
    <View
      accessible={label !== undefined}
      accessibilityRole={label === undefined ? undefined : 'button'}
      accessibilityLabel={label}
      onStartShouldSetResponder={claim}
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
