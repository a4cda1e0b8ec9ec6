import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

export type Gradient = readonly [string, string, ...string[]];

/**
 * What a button is made of: colour from top to bottom, a line of light inside the upper edge and a
 * lip of shade inside the lower one. Fills the box it lies in, which clips it.
 */
export function Lacquer({ colors }: { colors: Gradient }) {
  return (
    <LinearGradient colors={colors} style={[StyleSheet.absoluteFill, styles.untouchable]}>
      <View style={styles.light} />
      <View style={styles.lip} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none', justifyContent: 'space-between' },
  light: { height: normalize(1), backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  lip: { height: normalize(2), backgroundColor: 'rgba(0, 0, 0, 0.2)' },
});
