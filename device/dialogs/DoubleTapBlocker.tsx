import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Milliseconds in which an impatient finger taps a second time. */
const SECOND_TAP = 400;

/** Takes all touches for a moment: they were meant for what was there before. */
export function DoubleTapBlocker() {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(setUp, SECOND_TAP, false);
    return () => clearTimeout(timer);
  }, []);
  // Phones leave out a view that draws nothing, unless told not to.
  return isUp ? <View collapsable={false} style={styles.shield} /> : null;
}

const styles = StyleSheet.create({
  // Above the dialogs that are part of the page.
  shield: { ...StyleSheet.absoluteFill, zIndex: 101 },
});
