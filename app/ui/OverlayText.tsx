/*
 * Draws the same string twice in one box: first a black copy that is taken out of the layout, then
 * the coloured copy on top, which sets the height. Both get the same font, size and `textStyle`.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type FontWeight, Text } from './Text';
import { COLORS } from './theme';

interface Props {
  text: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  fontSize?: number;
  /** Distance from the text to its shadow, to the right and down, in pixels. */
  textShift?: number;
  fontWeight?: FontWeight;
  textColor?: string;
}

/** Text with a shadow that has sharp edges. */
export function OverlayText({
  text,
  containerStyle,
  textStyle,
  fontSize = 28,
  textShift = 1,
  fontWeight = 'medium',
  textColor = COLORS.White,
}: Props) {
  const textProps = { fontSize, weight: fontWeight, textAlign: 'center' } as const;
  // A shift of 1 gives left 1 and right -1, so both edges move by one pixel. The copy thus keeps
  // the container's width, and centred text stays exactly one pixel off.
  const shadow = { left: textShift, right: -textShift, top: textShift };
  return (
    <View style={containerStyle}>
      <Text
        {...textProps}
        aria-hidden
        color={COLORS.Black}
        style={[textStyle, styles.shadow, shadow]}
      >
        {text}
      </Text>
      <Text {...textProps} color={textColor} style={textStyle}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ shadow: { position: 'absolute' } });
