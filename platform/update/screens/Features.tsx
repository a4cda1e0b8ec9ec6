/*
 * Turns feature texts into rows, each with a number badge beside its text. Numbers come from the
 * position in the list, so the first entry shows 1. The text is also the React key, so no text may
 * occur twice in the list.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';

/** Numbered list of the paid app's features. */
export function Features({ list = [] }: { list?: readonly string[] }) {
  // An omitted list becomes `[]`. An empty one renders nothing, so the top margin of `list` leaves
  // no gap.
  return list.length === 0 ? null : (
    <View style={styles.list}>
      {list.map((feature, index) => (
        <View key={feature} style={styles.row}>
          <View style={styles.badge}>
            <VXText type={fontType.BC_12} weight={FONTS.bold}>
              {index + 1}
            </VXText>
          </View>
          <VXText style={styles.text} type={fontType.BC_14}>
            {feature}
          </VXText>
        </View>
      ))}
    </View>
  );
}

/**
 * The badge has a fixed size, while `flexShrink` lets a long text wrap inside the row.
 */
const styles = StyleSheet.create({
  list: { marginTop: normalize(12), gap: normalize(10) },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(10) },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(22),
    height: normalize(22),
    borderRadius: normalize(5),
    backgroundColor: PALETTE.brand,
  },
  text: { flexShrink: 1 },
});
