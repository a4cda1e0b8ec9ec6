import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const BLOCKERS = {
  /**
   * The second tap of a double tap, which would hit what the first one has opened. This blocker is above
   * the app's dialogs that are not in a window of their own.
   */
  secondTap: { duration: 400, zIndex: 101 },
  /** Taps on something that has appeared without the player's action. It may cost money. */
  earlyTaps: { duration: 1000, zIndex: undefined },
};

interface Props {
  blocks: keyof typeof BLOCKERS;
  /** Size of the blocked area in the top left corner. Without it, the whole parent is blocked. */
  area?: { width: number; height: number };
}

/** Ignores taps for a short time after it appears, because they were meant for what was there before. */
export function TapBlocker({ blocks, area }: Props) {
  const { duration, zIndex } = BLOCKERS[blocks];
  const [isBlocking, setBlocking] = useState(true);
  useEffect(() => {
    const timer = setTimeout(setBlocking, duration, false);
    return () => clearTimeout(timer);
  }, [duration]);
  // On phones React Native removes empty views unless `collapsable` is false.
  return isBlocking ? (
    <View collapsable={false} style={[StyleSheet.absoluteFill, { zIndex }, area]} />
  ) : null;
}
