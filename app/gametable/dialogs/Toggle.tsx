/*
 * Draws a rounded track with a round thumb, whose side and track colour follow `isOn`.
 */
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

/** Only shows the state of a switch. The row around it handles the touch. */
export function Toggle({ isOn }: { isOn: boolean }) {
  return (
    <View style={[styles.track, isOn && styles.on]}>
      <View style={styles.thumb} />
    </View>
  );
}

/**
 * Inside the padding the track is 22 - 2 * 2 = 18 units high, which the thumb fills. `on` moves
 * the thumb by alignment alone.
 */
const styles = StyleSheet.create({
  track: {
    width: normalize(40),
    height: normalize(22),
    padding: normalize(2),
    alignItems: 'flex-start',
    borderRadius: normalize(11),
    backgroundColor: COLORS.purple7,
  },
  on: { alignItems: 'flex-end', backgroundColor: COLORS.Green1 },
  thumb: {
    width: normalize(18),
    height: normalize(18),
    borderRadius: normalize(9),
    backgroundColor: COLORS.White,
  },
});
