import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type FontWeight, Text } from './Text';
import { COLORS } from './theme';

interface Props {
  text: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  fontSize?: number;
  /** How far the shadow falls, in pixels. */
  textShift?: number;
  fontWeight?: FontWeight;
  textColor?: string;
}

/** A text over its own hard shadow. */
export function OverlayText({
  text,
  containerStyle,
  textStyle,
  fontSize = 28,
  textShift = 1,
  fontWeight = 'medium',
  textColor = COLORS.White,
}: Props) {
  const look = { fontSize, weight: fontWeight, textAlign: 'center' } as const;
  const shadow = { left: textShift, right: -textShift, top: textShift };
  return (
    <View style={containerStyle}>
      <Text {...look} aria-hidden color={COLORS.Black} style={[textStyle, styles.shadow, shadow]}>
        {text}
      </Text>
      <Text {...look} color={textColor} style={textStyle}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ shadow: { position: 'absolute' } });
