/*
 * Draws a share from 0 to 1 as a gradient that fills part of a rounded track, and reports the same
 * share to screen readers as a whole percentage.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '../colors';

interface Props {
  /** From 0 to 1. */
  progress: number;
  /**
   * Switches to a lower track with a border; its styles come after the basic ones and so override
   * height and background.
   */
  isOnDark?: boolean;
}

/** Progress bar for the download of a new version. */
export function DownloadBar({ progress, isOnDark }: Props) {
  // Rounding down keeps 0.999 at 99, so 100 is announced only when the share reaches 1.
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityValue={{ min: 0, max: 100, now: Math.floor(progress * 100) }}
      style={[styles.track, isOnDark && styles.onDark]}
    >
      <LinearGradient
        colors={COLORS.gradientButtonDefault}
        style={[styles.fill, { width: `${progress * 100}%` }]}
      />
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the fill to the track's round ends.
 */
const styles = StyleSheet.create({
  track: {
    alignSelf: 'stretch',
    height: normalize(15),
    borderRadius: normalize(8),
    backgroundColor: '#E4E2EC',
    overflow: 'hidden',
  },
  onDark: {
    height: normalize(12),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    backgroundColor: PALETTE.sheet,
  },
  fill: { height: '100%', borderRadius: normalize(8) },
});
