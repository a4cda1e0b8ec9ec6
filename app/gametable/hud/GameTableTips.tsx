/*
 * Shows queued tips in a strip, one at a time. The queue lives outside the store, so adding to it
 * renders nothing; the flag `triggerTipsQueue` is what wakes the component. `useTip` then takes
 * out tips until the queue is empty and resets the flag.
 */
import { useAppSelector } from '@app/store/rootStore';
import { updateTable } from '@app/store/table/updateTable';
import { entryAnimation, exitAnimation } from '@app/ui/entryAnimation';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import type { Tip } from '../protocol/processors';
import { tipsQueue } from '../protocol/tips';

/** Returns the server's tips one after the other, each for its `duration`. */
function useTip(): Tip | undefined {
  const isTriggered = useAppSelector(({ gameTable }) => gameTable.triggerTipsQueue);
  const [tip, setTip] = useState<Tip>();
  useEffect(() => {
    // While a tip is shown, nothing is taken out. When its time is over, `tip` becomes undefined,
    // which runs this effect again for the next one.
    if (!isTriggered || tip) {
      return;
    }
    if (tipsQueue.length > 0) {
      setTip(tipsQueue.dequeue());
    } else {
      // Lowers the flag, so that raising it for later tips is a change that starts this effect
      // again.
      updateTable('TRIGGER_TIPS_QUEUE_DISPLAY', false);
    }
  }, [isTriggered, tip]);
  // Tips of 3000 and 2000 ms follow each other, as the second timer starts when the second tip is
  // set. In between, `tip` is undefined for a render, so the strip is removed and enters anew.
  useEffect(() => {
    if (tip) {
      const end = setTimeout(() => setTip(undefined), tip.duration);
      return () => clearTimeout(end);
    }
  }, [tip]);
  return tip;
}

export function GameTableTips() {
  const tip = useTip();
  if (!tip) {
    return null;
  }
  return (
    <Animated.View entering={entryAnimation} exiting={exitAnimation} style={styles.strip}>
      <Text fontType="secondary" weight="bold" color={COLORS.Yellow2}>
        TIPS
      </Text>
      <Text fontType="secondary" weight="medium" style={styles.message}>
        {tip.message}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: normalize(15.5),
    marginHorizontal: normalize(18),
    paddingHorizontal: normalize(10),
    paddingVertical: normalize(6),
    borderRadius: normalize(8),
    // Opaque, because the tip covers the game clock.
    backgroundColor: '#0B0418',
    zIndex: 15,
    pointerEvents: 'none',
  },
  message: { flex: 1, paddingHorizontal: normalize(11) },
});
