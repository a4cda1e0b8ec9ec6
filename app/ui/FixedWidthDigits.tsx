import { ReadAs } from '@device/views/ReadAs';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';
import { Text, type TextProps } from './Text';

/** Widths relative to the font size. */
const DIGIT_WIDTH = 0.66;
const SPACE_WIDTH = 0.3;

interface FixedWidthDigitsProps extends Omit<TextProps, 'children'> {
  text: string;
}

/**
 * Text with changing numbers, such as a countdown. All its digits have the same width, so the rest
 * of the text doesn't move when they change.
 */
export function FixedWidthDigits({
  text,
  fontSize = 12,
  style,
  ...textProps
}: FixedWidthDigitsProps) {
  const size = StyleSheet.flatten(style)?.fontSize ?? normalize(fontSize);
  const digitStyle = { width: DIGIT_WIDTH * size, textAlign: 'center' } as const;
  // Browsers give an element that contains only a space no width.
  const spaceStyle = { width: SPACE_WIDTH * size };
  const characters = [...text].map((character, place) => ({ character, place }));
  return (
    <ReadAs text={text} style={styles.row}>
      {characters.map(({ character, place }) => (
        <Text
          key={place}
          {...textProps}
          fontSize={fontSize}
          numberOfLines={1}
          style={[style, /\d/.test(character) && digitStyle, character === ' ' && spaceStyle]}
        >
          {character}
        </Text>
      ))}
    </ReadAs>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
