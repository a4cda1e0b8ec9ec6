import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type Gradient = readonly [string, string, ...string[]];

interface Props {
  colors: Gradient;
  /** Style of the button. The light and the shadow follow its rounded corners. */
  buttonStyle?: StyleProp<ViewStyle>;
  /** Without light and shadow, as for a disabled button. */
  isFlat?: boolean;
}

/**
 * Background of a button: a vertical gradient with a line of light inside the upper edge and a
 * shadow inside the lower one. Fills its parent, which has to clip it (`overflow: 'hidden'`).
 */
export function ButtonBackground({ colors, buttonStyle, isFlat = false }: Props) {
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
