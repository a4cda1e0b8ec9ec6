/*
 * Stacks a bold title and a smaller description, centred unless the caller passes other styles.
 * The parameter defaults refer to `styles`, which is declared further down; that works because
 * they are evaluated at each render, after the module has loaded.
 */
import { normalize } from '@platform/core/screen';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { COLORS } from '../colors';
import { FONTS } from '../theme';
import { fontType, VXText } from '../VXText';

interface Props {
  title?: string;
  description?: string;
  /**
   * Has no default here, unlike `descriptionColor`: if left out, `VXText` receives undefined.
   */
  titleColor?: string;
  descriptionColor?: string;
  /**
   * A style given here or below replaces the default instead of being merged with it. Passing just
   * a colour as `titleStyle` therefore also drops the margin, line height and centring.
   */
  infoContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
}

/** Title with a description below it. */
export function GetInfo({
  title,
  description,
  titleColor,
  descriptionColor = COLORS.grey16,
  infoContainerStyle = styles.block,
  titleStyle = styles.title,
  descriptionStyle = styles.description,
}: Props) {
  return (
    <View style={infoContainerStyle}>
      <VXText color={titleColor} style={titleStyle} type={fontType.BC_24} weight={FONTS.bold}>
        {title}
      </VXText>
      <VXText color={descriptionColor} style={descriptionStyle} type={fontType.BC_14}>
        {description}
      </VXText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  title: { marginTop: normalize(6), lineHeight: normalize(31), textAlign: 'center' },
  description: { marginVertical: normalize(6), lineHeight: normalize(21), textAlign: 'center' },
});
