import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MovingViewProps, ViewAnimation, ViewKeyframe } from './movement';

const inBrowserTerms = ({ transform, ...look }: ViewKeyframe) => ({
  ...look,
  transform: transform
    ?.flatMap((step) => Object.entries(step))
    .map(([name, value]) => `${name}(${value}${name.startsWith('translate') ? 'px' : ''})`)
    .join(' '),
});

/** The browser's own animation, so that the first screens do without the animation library. */
function runningStyle({ moments, duration, easing, isEndless }: ViewAnimation) {
  const running: object = {
    animationKeyframes: Object.fromEntries(
      Object.entries(moments).map(([part, moment]) => [part, inBrowserTerms(moment)]),
    ),
    animationDuration: `${duration}ms`,
    animationTimingFunction: easing,
    animationIterationCount: isEndless ? 'infinite' : 1,
  };
  return StyleSheet.create({ running }).running;
}

/** Moves by itself from the moment it appears; the platform runs it, so there may be many. */
export function MovingView({ movement, style, ...rest }: MovingViewProps) {
  const running = useMemo(() => runningStyle(movement), [movement]);
  return <View {...rest} style={[style, running]} />;
}
