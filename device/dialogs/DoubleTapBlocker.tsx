import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const BLOCKING_MS = 400;

/**
 * Blocks all touches for 400 ms after it appears, so that the second tap of a double tap doesn't hit
 * what has just opened. With an `area`, blocks only the touches there.
 */
export function DoubleTapBlocker({ area }: { area?: { width: number; height: number } }) {
  const [isBlocking, setBlocking] = useState(true);
  useEffect(() => {
    const timer = setTimeout(setBlocking, BLOCKING_MS, false);
    return () => clearTimeout(timer);
  }, []);
  // On phones React Native removes empty views unless `collapsable` is false.
  return isBlocking ? (
    <View collapsable={false} style={[styles.shield, area ?? styles.everywhere]} />
  ) : null;
}

const styles = StyleSheet.create({
  // Above the app's dialogs that are not in a window of their own.
  shield: { position: 'absolute', top: 0, left: 0, zIndex: 101 },
  everywhere: { right: 0, bottom: 0 },
});
