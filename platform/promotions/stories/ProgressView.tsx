import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { withTiming } from '@platform/ui/withTiming';
import { useIsFocused } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { StoriesContext } from './StoriesContext';

const PROGRESS_STATE = { completed: 0, inProgress: 1, notCompleted: 2 } as const;
type ProgressState = (typeof PROGRESS_STATE)[keyof typeof PROGRESS_STATE];

/** Time for which each story is shown. */
const STORY_MS = 8000;

/** Row of bars at the top, one for each story. */
export function ProgressView() {
  const { currentIndex, totalItems } = useContext(StoriesContext);
  function stateOf(index: number): ProgressState {
    if (index === currentIndex) {
      return PROGRESS_STATE.inProgress;
    }
    return index < currentIndex ? PROGRESS_STATE.completed : PROGRESS_STATE.notCompleted;
  }
  return (
    <View accessibilityLabel={`Story ${currentIndex + 1} of ${totalItems}`} style={styles.row}>
      {Array.from({ length: totalItems }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the stories stay as they are.
        <ProgressItem key={index} state={stateOf(index)} />
      ))}
    </View>
  );
}

/**
 * Bar that fills while its story is shown, then opens the next story. Stops while another screen is in
 * front: the end of the last story would close that screen.
 */
function ProgressItem({ state }: { state: ProgressState }) {
  const { gotoNext } = useContext(StoriesContext);
  const fill = useSharedValue(0);
  const isRunning = useIsFocused() && state === PROGRESS_STATE.inProgress;
  const openNext = useEffectEvent(gotoNext);
  useEffect(() => {
    fill.set(state === PROGRESS_STATE.completed ? 100 : 0);
    if (isRunning) {
      fill.set(withTiming(100, { duration: STORY_MS, easing: Easing.linear }));
      const timer = setTimeout(() => openNext(), STORY_MS);
      return () => clearTimeout(timer);
    }
  }, [state, isRunning, fill]);
  const width = useAnimatedStyle(() => ({ width: `${fill.get()}%` }));
  return (
    <View style={styles.bar}>
      <Animated.View style={[styles.fill, width]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 0,
    left: normalize(4),
    right: normalize(4),
    flexDirection: 'row',
    pointerEvents: 'none',
  },
  bar: {
    flex: 1,
    height: normalize(8),
    marginHorizontal: normalize(4),
    marginVertical: normalize(12),
    borderRadius: normalize(6),
    backgroundColor: COLORS.white5,
    overflow: 'hidden',
  },
  fill: { height: '100%', backgroundColor: COLORS.white },
});
