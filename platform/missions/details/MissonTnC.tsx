/*
 * Lists the terms of a mission under a line and a heading. Each text goes through `getBrandName`
 * before it is shown. A value that isn't an array leaves just the line and the heading.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { getBrandName } from '@platform/core/utils/text';
import { COLORS } from '@platform/ui/colors';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';

/** `tnc` should be a list of texts, but remote configuration or a link can contain anything. */
export function MissonTnC({ tnc }: { tnc: unknown }) {
  return (
    <View style={styles.column}>
      <View style={styles.line} />
      <VXText role="heading" type={fontType.BC_14} weight={FONTS.semiBold}>
        {textsOf('gameMissions')('tnc')}
      </VXText>
      {Array.isArray(tnc) && tnc.map((item: string) => <TncItem key={item} text={item} />)}
    </View>
  );
}

/**
 * The text takes the remaining width, so long terms wrap beside the triangle and not under it.
 */
function TncItem({ text }: { text: string }) {
  return (
    <View style={styles.item}>
      <View style={styles.triangle} />
      <VXText color={COLORS.white6} style={styles.text} type={fontType.BC_12}>
        {getBrandName(text)}
      </VXText>
    </View>
  );
}

/**
 * The triangle is a box without size: its coloured left border tapers between two transparent ones
 * and points to the right, 8 wide and 10 high. Its middle is at 4 + 5 = 9, half of the line height
 * of 18, which centres it on the first line.
 */
const styles = StyleSheet.create({
  column: { gap: normalize(8), marginTop: normalize(8) },
  line: { height: 1, marginBottom: normalize(10), backgroundColor: COLORS.white8 },
  item: { flexDirection: 'row', gap: normalize(10) },
  triangle: {
    width: 0,
    height: 0,
    marginTop: normalize(4),
    borderTopWidth: normalize(5),
    borderBottomWidth: normalize(5),
    borderLeftWidth: normalize(8),
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
    borderLeftColor: COLORS.green1,
  },
  text: { flex: 1, lineHeight: normalize(18) },
});
