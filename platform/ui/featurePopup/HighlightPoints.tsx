/*
 * Turns an array of texts into rows with a tick icon and a wrapping text, in the order of the
 * array. Without an array, it draws an empty container.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LineIcon } from '../LineIcon';
import { fontType, VXText } from '../VXText';

interface Props {
  highLights?: readonly string[];
  highLightTextColor?: string;
  /**
   * Replaces the default list style, so the gap between rows has to be set again; the same goes
   * for `highLightPointStyle` and the layout of a row.
   */
  containerStyle?: StyleProp<ViewStyle>;
  highLightPointStyle?: StyleProp<ViewStyle>;
}

/** List of a release's new features, each with a tick. */
export function HighlightPoints({
  highLights = [],
  highLightTextColor,
  containerStyle = styles.list,
  highLightPointStyle = styles.row,
}: Props) {
  // The text itself is the React key, so the texts within one list must differ from each other.
  return (
    <View style={containerStyle}>
      {highLights.map((text) => (
        <View key={text} style={highLightPointStyle}>
          {/* Extra view, so that a long text doesn't shrink the icon. */}
          <View>
            <LineIcon color={PALETTE.act} name="check" size={normalize(14)} width={3} />
          </View>
          <VXText color={highLightTextColor} style={styles.text} type={fontType.BC_16}>
            {text}
          </VXText>
        </View>
      ))}
    </View>
  );
}

/**
 * `flexShrink` lets a long text wrap within the row instead of running past its edge.
 */
const styles = StyleSheet.create({
  list: { marginTop: normalize(12), gap: normalize(7) },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(6) },
  text: { flexShrink: 1, lineHeight: normalize(21) },
});
