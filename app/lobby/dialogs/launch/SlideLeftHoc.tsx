/*
 * Steps through its children with an index in React state and an animated `progress` from 0 to 1.
 * Each new index restarts the effect, which resets `progress`, plans the fade and sets a timer for
 * the next index.
 */
import { normalize } from '@platform/core/screen';
import { withTiming } from '@platform/ui/withTiming';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay } from 'react-native-reanimated';

interface Props {
  children: readonly ReactNode[];
  /** Milliseconds for which each view is shown, not counting the transition. */
  slideDuration: number;
  slideTransitionDuration: number;
  loop: boolean;
  pause: boolean;
}

/**
 * The fixed height keeps the content below from jumping when views of different heights take
 * turns.
 */
const HEIGHT = normalize(200);
const DISTANCE = normalize(20);

/** Shows one view at a time. Each fades out to the left before the next one appears. */
export function SlideLeftHoc({
  children,
  slideDuration,
  slideTransitionDuration,
  loop,
  pause,
}: Props) {
  const [index, setIndex] = useState(0);
  const progress = useSharedValue(0);
  const count = children.length;
  useEffect(() => {
    // Must come before the early return: it makes a new, last or paused view fully visible.
    progress.set(0);
    const isLast = index === count - 1;
    if (pause || (isLast && !loop)) {
      return;
    }
    // With 2500 and 300, the fade starts after 2500 ms and the next view comes at 2800 ms, when
    // the fade ends.
    progress.set(withDelay(slideDuration, withTiming(1, { duration: slideTransitionDuration })));
    const next = setTimeout(
      () => setIndex(isLast ? 0 : index + 1),
      slideDuration + slideTransitionDuration,
    );
    // Without this, an outdated timer could still change the index after a pause or after
    // unmounting.
    return () => clearTimeout(next);
  }, [index, count, loop, pause, slideDuration, slideTransitionDuration, progress]);
  const sliding = useAnimatedStyle(() => ({
    opacity: 1 - progress.get(),
    transform: [{ translateX: -DISTANCE * progress.get() }],
  }));
  return <Animated.View style={[styles.box, sliding]}>{children[index]}</Animated.View>;
}

const styles = StyleSheet.create({ box: { height: HEIGHT } });
