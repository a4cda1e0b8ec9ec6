import { debouncedFuntion } from '@platform/core/utils/presses';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import { COLORS } from './colors';

export interface RippleSurfaceProps extends Omit<PressableProps, 'style' | 'children'> {
  rippleColor?: string;
  /** The ripple may spread beyond the edges, unless they are visible. */
  borderless?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Returns whether the player sees where the area ends: it has a background or border of its own, or it
 * clips a background that is one of its children.
 */
function hasVisibleEdges(style: StyleProp<ViewStyle>): boolean {
  const { backgroundColor, borderWidth, overflow } = StyleSheet.flatten(style) ?? {};
  return Boolean(backgroundColor || borderWidth) || overflow === 'hidden';
}

/** Pressable area that fades slightly while pressed, and shows a ripple on Android. */
export function RippleSurface({
  rippleColor = COLORS.rippleColor,
  borderless,
  style,
  ...rest
}: RippleSurfaceProps) {
  const isBounded = hasVisibleEdges(style);
  // Android clips only a ripple in the foreground, and only if the area clips its children.
  const ripple = isBounded
    ? { color: rippleColor, foreground: true }
    : { color: rippleColor, borderless };
  return (
    <Pressable
      accessibilityRole="button"
      android_ripple={ripple}
      {...rest}
      style={({ pressed }) => [style, isBounded && styles.clipped, pressed && styles.pressed]}
    />
  );
}

/** Pressable area whose content fades while pressed. */
export function DimmingSurface(props: TouchableOpacityProps) {
  return <TouchableOpacity accessibilityRole="button" activeOpacity={0.6} {...props} />;
}

/**
 * Returns a function that calls `onPress`, but ignores a press that comes less than 2 s after the
 * previous one, even if that one was ignored as well.
 */
export function usePressGuard(onPress?: () => void): () => void {
  const latest = useRef(onPress);
  useEffect(() => {
    latest.current = onPress;
  });
  const [guarded] = useState(() => debouncedFuntion(() => latest.current?.()));
  return guarded;
}

/** Runs `work` on a press, and ignores further presses until it has ended. */
export function useSlowPress(work: () => unknown): { isBusy: boolean; press: () => void } {
  const [isBusy, setBusy] = useState(false);
  // The state alone isn't enough: a second press may be handled before React renders again.
  const isRunning = useRef(false);
  const press = async () => {
    if (isRunning.current) {
      return;
    }
    isRunning.current = true;
    setBusy(true);
    try {
      await work();
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  };
  return { isBusy, press };
}

interface DebouncedButtonProps extends RippleSurfaceProps {
  onPress?: () => void;
  withRipple?: boolean;
  activeOpacity?: number;
}

export function DebouncedButton({
  onPress,
  withRipple,
  activeOpacity,
  rippleColor,
  borderless,
  ...rest
}: DebouncedButtonProps) {
  const guarded = usePressGuard(onPress);
  return withRipple ? (
    <RippleSurface {...rest} {...{ rippleColor, borderless }} onPress={guarded} />
  ) : (
    <DimmingSurface
      {...(rest as TouchableOpacityProps)}
      activeOpacity={activeOpacity}
      onPress={guarded}
    />
  );
}

interface ButtonProps extends Omit<RippleSurfaceProps, 'style'> {
  customStyle?: StyleProp<ViewStyle>;
}

/** Pressable area without a style of its own. */
export function Button({ customStyle, ...rest }: ButtonProps) {
  return (
    <RippleSurface borderless rippleColor="rgba(0, 0, 0, .20)" {...rest} style={customStyle} />
  );
}

const styles = StyleSheet.create({ clipped: { overflow: 'hidden' }, pressed: { opacity: 0.8 } });
