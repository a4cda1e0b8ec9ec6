/*
 * Draws a small coloured label. The text and both colours come from the badge, and the text is
 * shown in upper case.
 */
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export interface Badge {
  text: string;
  backgroundColor: string;
  textColor: string;
}

interface Props {
  badge: Badge;
  /**
   * Picks BC_10 as the font type; without it, the label uses BC_9.
   */
  isBig?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Label at the edge of a card, such as "NEW". */
export function InfoTag({ badge: { text, backgroundColor, textColor }, isBig, style }: Props) {
  return (
    <View style={[styles.row, style]}>
      <VXText
        color={textColor}
        style={[styles.tag, { backgroundColor }]}
        type={isBig ? fontType.BC_10 : fontType.BC_9}
        weight={FONTS.semiBold}
      >
        {text.toUpperCase()}
      </VXText>
    </View>
  );
}

/**
 * The right corners are rounded and the left ones stay square. The background colour is missing
 * here because it differs by badge and is merged in at render.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: 8 },
  tag: {
    paddingHorizontal: 4,
    paddingVertical: 2,
    borderTopRightRadius: 2,
    borderBottomRightRadius: 2,
  },
});
