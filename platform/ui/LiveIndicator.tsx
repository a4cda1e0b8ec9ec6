import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

/** The four marks of the game in their places on the logo. */
const MARKS = [
  {
    color: '#FFB531',
    path: 'M12 2.4l2.9 6 6.6.9-4.8 4.6 1.2 6.6L12 17.3l-5.9 3.2 1.2-6.6L2.5 9.3l6.6-.9z',
  },
  {
    color: '#278EF4',
    path: 'M12 2.2c2.9 4.3 7 7.1 7 11.7a7 7 0 0 1-14 0c0-4.6 4.1-7.4 7-11.7z',
  },
  { color: '#EB0703', path: 'M12 2.5l8.6 9.5L12 21.5 3.4 12z' },
  {
    color: '#2BC32F',
    path: 'M12 1.9a5.3 5.3 0 0 1 5 7 5.3 5.3 0 1 1-5 8 5.3 5.3 0 1 1-5-8 5.3 5.3 0 0 1 5-7z',
  },
] as const;
const ROUND = 1200;

const BELL = 'M10 5a2 2 0 1 1 4 0a7 7 0 0 1 4 6v3a4 4 0 0 0 2 3H4a4 4 0 0 0 2-3v-3a7 7 0 0 1 4-6';
const POPPER = 'M4 20l5-14 9 9zM14 4l1 3M20 10l-3-1M19 4l-3 3';
const PEOPLE = 'M9 11a4 4 0 1 0 0-8 4 4 0 0 0 0 8M3 21v-2a4 4 0 0 1 4-4h4a4 4 0 0 1 4 4v2M17 8h4';

export type LiveIndicatorType =
  'loading' | 'middlePageLoading' | 'reminder' | 'popper' | 'live' | 'lineup';

interface LiveIndicatorProps {
  type: LiveIndicatorType;
  style?: StyleProp<ViewStyle>;
}

/** A small loop that says that something goes on. */
export function LiveIndicator({ type, style }: LiveIndicatorProps) {
  const time = useSharedValue(0);
  useEffect(() => {
    time.set(withRepeat(withTiming(1, { duration: ROUND, easing: Easing.linear }), -1));
    return () => cancelAnimation(time);
  }, [time]);

  switch (type) {
    case 'loading':
    case 'middlePageLoading':
      return (
        <View accessibilityLabel="Loading" role="progressbar" style={[styles.marks, style]}>
          {MARKS.map((mark, place) => (
            <Mark key={mark.color} {...{ mark, place, time }} />
          ))}
        </View>
      );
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

interface MarkProps {
  mark: (typeof MARKS)[number];
  place: number;
  time: SharedValue<number>;
}

/** Lights up when its turn comes round and fades until the next. */
function Mark({ mark, place, time }: MarkProps) {
  const glow = useAnimatedStyle(() => {
    const sinceTurn = (time.get() - place / 4 + 1) % 1;
    return { opacity: 1 - 0.75 * sinceTurn, transform: [{ scale: 1 - 0.2 * sinceTurn }] };
  });
  // Clockwise, while the boxes lie row by row.
  const corner = [styles.topLeft, styles.topRight, styles.bottomRight, styles.bottomLeft][place];
  return (
    <Animated.View style={[styles.mark, corner, glow]}>
      <Svg height="100%" viewBox="0 0 24 24" width="100%">
        <Path d={mark.path} fill={mark.color} />
      </Svg>
    </Animated.View>
  );
}

function Pulse({ time }: { time: SharedValue<number> }) {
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
  const swing = useAnimatedStyle(() => ({
    transform: [{ rotate: `${12 * Math.sin(2 * Math.PI * time.get())}deg` }],
  }));
  return (
    <Animated.View style={[styles.icon, style, swing]}>
      <Svg fill="none" height="100%" viewBox="0 0 24 24" width="100%">
        <Path
          d={path}
          stroke="#F8D149"
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={1.8}
        />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  marks: { width: 60, height: 60 },
  mark: { position: 'absolute', width: '46%', height: '46%' },
  topLeft: { top: 0, left: 0 },
  topRight: { top: 0, right: 0 },
  bottomRight: { bottom: 0, right: 0 },
  bottomLeft: { bottom: 0, left: 0 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#01C981' },
  icon: { width: 24, height: 24 },
});
