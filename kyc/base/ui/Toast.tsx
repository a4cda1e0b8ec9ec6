import { useEffect, useRef, useState } from 'react';
import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
} from 'react-native';
import { useTheme } from '../theme/context';
import { portraitWidth, responsivePX } from '../theme/responsivePX';
import { Icon } from './Icon';
import { Text } from './Text';

export interface ToastProps extends ViewProps {
  /**
   * A change to true shows the toast. The toast hides itself; to show it again, set this to false
   * and then to true.
   */
  visible?: boolean;
  /** Milliseconds. Default 2000. */
  duration?: number;
  /**
   * Called when the toast has hidden itself. Pass the same function on every render: another one
   * starts an additional timer.
   */
  onClose?: () => void;
  /** Default "success". */
  variant?: 'success' | 'error' | 'warning';
  icon?: ImageSourcePropType;
  message?: string;
  titleStyle?: StyleProp<TextStyle>;
}

/** A short message at the top of its parent, above the other content. */
export function Toast({
  visible = false,
  duration = 2000,
  onClose,
  variant = 'success',
  icon,
  message,
  titleStyle,
  style,
  ...rest
}: ToastProps) {
  const { errorRed, warningYellow, successGreen } = useTheme().colors;
  const isShown = useShownFor(visible, duration, onClose);
  if (!isShown) {
    return null;
  }
  const fills = { success: successGreen, warning: warningYellow, error: errorRed };
  return (
    <View {...rest} style={[styles.pill, { backgroundColor: fills[variant] }, style]}>
      {icon && <Icon src={icon} variant="s" />}
      {message ? (
        <Text color="background" role="status" style={[styles.message, titleStyle]}>
          {message}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * Shows the toast whenever `visible`, `duration` or `onClose` changes while `visible` is true. Each
 * time starts its own timer: the first one to end hides the toast, and every timer calls its
 * `onClose`.
 */
function useShownFor(visible: boolean, duration: number, onClose?: () => void): boolean {
  const [isShown, setShown] = useState(false);
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  useEffect(() => {
    if (visible) {
      setShown(true);
      const end = () => {
        setShown(false);
        onClose?.();
      };
      timers.current.push(setTimeout(end, duration));
    }
  }, [visible, duration, onClose]);
  useEffect(() => () => timers.current.forEach(clearTimeout), []);
  return isShown;
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    zIndex: 100,
    top: responsivePX(16),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(8),
    width: portraitWidth - responsivePX(32),
    minHeight: responsivePX(40),
    borderRadius: responsivePX(100),
    paddingHorizontal: responsivePX(12),
    paddingVertical: responsivePX(8),
  },
  message: { flex: 1 },
});
