import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MovingViewProps, ViewAnimation, ViewKeyframe } from './viewAnimation';

const toCssKeyframe = ({ transform, ...otherStyles }: ViewKeyframe) => ({
  ...otherStyles,
  transform: transform
    ?.flatMap((step) => Object.entries(step))
    .map(([name, value]) => `${name}(${value}${name.startsWith('translate') ? 'px' : ''})`)
    .join(' '),
});

/** Returns a CSS animation, so that the first screens don't need to load the animation library. */
function runningStyle({ keyframes, duration, easing, isEndless }: ViewAnimation) {
  const running: object = {
    animationKeyframes: Object.fromEntries(
      Object.entries(keyframes).map(([part, moment]) => [part, toCssKeyframe(moment)]),
    ),
    animationDuration: `${duration}ms`,
    animationTimingFunction: easing,
    animationIterationCount: isEndless ? 'infinite' : 1,
  };
  return StyleSheet.create({ running }).running;
}

/**
 * View with an animation that starts when the view appears. The platform runs the animation without
 * JavaScript, so there can be many at once.
 */
export function MovingView({ movement, style, ...rest }: MovingViewProps) {
  const running = useMemo(() => runningStyle(movement), [movement]);
  return <View {...rest} style={[style, running]} />;
}
