/*
 * Renders a small indicator that moves for as long as it is mounted. Loading types go to a shared
 * loader, and the others are driven by one shared value that runs from 0 to 1 again and again.
 * Each of those views computes its opacity or rotation from that value in an animated style, so
 * React doesn't render again for every frame.
 */
import { PALETTE } from '@device/views/palette';
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { LoadingMarks } from './LoadingMarks';
import { withTiming } from './withTiming';

/**
 * Length of one full pulse or swing.
 */
const CYCLE_MS = 1200;

/**
 * Paths for a box of 24 × 24, stroked and not filled.
 */
const BELL = 'M10 5a2 2 0 1 1 4 0a7 7 0 0 1 4 6v3a4 4 0 0 0 2 3H4a4 4 0 0 0 2-3v-3a7 7 0 0 1 4-6';
const POPPER = 'M4 20l5-14 9 9zM14 4l1 3M20 10l-3-1M19 4l-3 3';
const PEOPLE = 'M9 11a4 4 0 1 0 0-8 4 4 0 0 0 0 8M3 21v-2a4 4 0 0 1 4-4h4a4 4 0 0 1 4 4v2M17 8h4';

type LiveIndicatorType =
  'loading' | 'middlePageLoading' | 'reminder' | 'popper' | 'live' | 'lineup';

interface LiveIndicatorProps {
  type: LiveIndicatorType;
  style?: StyleProp<ViewStyle>;
}

/** Small endless animation: a loader, a pulsing dot or a swinging icon. */
export function LiveIndicator({ type, style }: LiveIndicatorProps) {
  return type === 'loading' || type === 'middlePageLoading' ? (
    <LoadingMarks style={style} />
  ) : (
    <AnimatedIcon type={type} style={style} />
  );
}

/**
 * Excludes the loading types, which are handled before, so the switch below covers every remaining
 * type and needs no default.
 */
interface AnimatedIconProps {
  type: Exclude<LiveIndicatorType, 'loading' | 'middlePageLoading'>;
  style?: StyleProp<ViewStyle>;
}

function AnimatedIcon({ type, style }: AnimatedIconProps) {
  const time = useSharedValue(0);
  useEffect(() => {
    // The -1 repeats without end, and each round starts again from 0. Linear easing leaves the
    // shape of the movement to the formulas below.
    time.set(withRepeat(withTiming(1, { duration: CYCLE_MS, easing: Easing.linear }), -1));
    // An endless animation doesn't finish by itself, so it is cancelled on unmount.
    return () => cancelAnimation(time);
  }, [time]);

  switch (type) {
    case 'live':
      return <Pulse time={time} />;
    case 'reminder':
      return <Swinging path={BELL} {...{ time, style }} />;
    case 'popper':
      return <Swinging path={POPPER} {...{ time, style }} />;
    case 'lineup':
      return <Swinging path={PEOPLE} time={time} />;
  }
}

function Pulse({ time }: { time: SharedValue<number> }) {
  // Opacity is 1 at time 0, 0.5 at time 0.5 and 1 again at time 1. Equal values at both ends hide
  // the jump back to 0.
  const beat = useAnimatedStyle(() => ({
    opacity: 0.5 + 0.5 * Math.abs(Math.cos(Math.PI * time.get())),
  }));
  return <Animated.View style={[styles.dot, beat]} />;
}

interface SwingingProps {
  path: string;
  time: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
}

function Swinging({ path, time, style }: SwingingProps) {
  // Tilts to 12 degrees at time 0.25, back to 0 at 0.5 and to -12 at 0.75. It begins and ends
  // upright, so the rounds join smoothly.
  const swing = useAnimatedStyle(() => ({
    transform: [{ rotate: `${12 * Math.sin(2 * Math.PI * time.get())}deg` }],
  }));
  // `swing` comes last, so a `transform` in `style` would be replaced; to move the icon, use
  // layout properties.
  return (
    <Animated.View style={[styles.icon, style, swing]}>
      <Svg fill="none" height="100%" viewBox="0 0 24 24" width="100%">
        <Path
          d={path}
          stroke={PALETTE.gold}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={1.8}
        />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: PALETTE.act },
  icon: { width: 24, height: 24 },
});
