import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type Gradient = readonly [string, string, ...string[]];

interface Props {
  colors: Gradient;
  /** The button's own, whose corners light and lip follow. */
  buttonStyle?: StyleProp<ViewStyle>;
  /** Without light and lip, as of something that can't be pressed. */
  isFlat?: boolean;
}

/**
 * What a button is made of: colour from top to bottom, a line of light inside the upper edge and a
 * lip of shade inside the lower one. Fills the box it lies in, which clips it.
 */
export function Lacquer({ colors, buttonStyle, isFlat = false }: Props) {
  const { borderRadius } = StyleSheet.flatten(buttonStyle) ?? {};
  return (
    <LinearGradient colors={colors} style={[StyleSheet.absoluteFill, styles.untouchable]}>
      {!isFlat && <View style={[styles.edges, { borderRadius }]} />}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  edges: {
    flex: 1,
    boxShadow: [
      { inset: true, offsetX: 0, offsetY: normalize(1), color: 'rgba(255, 255, 255, 0.3)' },
      { inset: true, offsetX: 0, offsetY: -normalize(2), color: 'rgba(0, 0, 0, 0.2)' },
    ],
  },
});
