import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const BLOCKING_MS = 400;

/**
 * Blocks all touches for 400 ms after it appears, so that the second tap of a double tap doesn't hit
 * what has just opened.
 */
export function DoubleTapBlocker() {
  const [isBlocking, setBlocking] = useState(true);
  useEffect(() => {
    const timer = setTimeout(setBlocking, BLOCKING_MS, false);
    return () => clearTimeout(timer);
  }, []);
  // On phones React Native removes empty views unless `collapsable` is false.
  return isBlocking ? <View collapsable={false} style={styles.shield} /> : null;
}

const styles = StyleSheet.create({
  // Above the app's dialogs that are not in a window of their own.
  shield: { ...StyleSheet.absoluteFill, zIndex: 101 },
});
