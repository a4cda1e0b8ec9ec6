/*
 * Lays out one line of a calculation, with texts that take the free width and an amount beside
 * them. A missing or empty title or description takes no space. `isLarge` changes sizes and
 * colours together for a final result, and the style props allow single exceptions.
 */
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

interface Props {
  title?: string;
  description?: string;
  /**
   * Printed as it is, so the caller adds the sign and the currency.
   */
  rightText?: string;
  isLarge?: boolean;
  /**
   * Replaces the default space below the row; 0 suits the last row of a container.
   */
  marginBottom?: number;
  /**
   * Limits the description only, not the title. The caller scales it with `normalize`.
   */
  maxDescriptionWidth?: number;
  titleStyle?: StyleProp<TextStyle>;
  rightTextStyle?: StyleProp<TextStyle>;
  /**
   * Sits in the title's line, so it is shown only if there is a title.
   */
  titleRightComponent?: ReactNode;
  /**
   * Nested in the description's text after a space, so it flows on behind the last word. Not shown
   * without a description.
   */
  descriptionRightComponent?: ReactNode;
}

/** A row with a title and a description on the left, and an amount on the right. */
export function TaxInfoRow({
  title,
  description,
  rightText = '',
  isLarge = false,
  marginBottom = normalize(16),
  maxDescriptionWidth = normalize(220),
  titleStyle,
  rightTextStyle,
  titleRightComponent,
  descriptionRightComponent,
}: Props) {
  return (
    <View style={[styles.row, { marginBottom }]}>
      <View style={styles.texts}>
        {title ? (
          <View style={styles.title}>
            <VXText
              color={isLarge ? COLORS.white : COLORS.white9}
              style={titleStyle}
              type={isLarge ? fontType.BC_14 : fontType.BC_12}
              weight={FONTS.medium}
            >
              {title}
            </VXText>
            {titleRightComponent}
          </View>
        ) : null}
        {description ? (
          <VXText
            color={COLORS.white10}
            style={{ maxWidth: maxDescriptionWidth }}
            type={fontType.BC_12}
          >
            {`${description} `}
            {descriptionRightComponent}
          </VXText>
        ) : null}
      </View>
      <VXText
        color={isLarge ? COLORS.white : COLORS.white9}
        style={rightTextStyle}
        type={isLarge ? fontType.BC_20 : fontType.BC_12}
        weight={isLarge ? FONTS.semiBold : FONTS.regular}
      >
        {rightText}
      </VXText>
    </View>
  );
}

/**
 * `title` wraps, so markers move to a new line if a long title leaves no room.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: normalize(8) },
  texts: { flex: 1 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: normalize(6) },
});
