import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Taps within this time were meant for what was there before. */
const BLOCK_MS = 1000;

/**
 * Covers a tile or button that has appeared without the player's action, and ignores the first
 * taps. So the player doesn't buy something that has just appeared under the finger.
 */
export function EarlyTapBlocker() {
  const [isBlocking, setBlocking] = useState(true);
  useEffect(() => {
    const timer = setTimeout(setBlocking, BLOCK_MS, false);
    return () => clearTimeout(timer);
  }, []);
  return isBlocking ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null;
}
