import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Milliseconds in which a press was still meant for what stood there before. */
const SETTLES = 1000;

/**
 * Lies over what has come unasked and takes the first presses, so that nobody buys what has just
 * appeared under his finger.
 */
export function EarlyTapBlocker() {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(setUp, SETTLES, false);
    return () => clearTimeout(timer);
  }, []);
  return isUp ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null;
}
