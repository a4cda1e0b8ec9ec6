import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { Text, type TextProps } from './Text';

/** The widest digit, and a blank, in parts of the size. */
const WIDEST = 0.66;
const BLANK = 0.3;

interface FiguresProps extends Omit<TextProps, 'children'> {
  text: string;
}

/** Figures that change while one looks at them: each digit has a box of its own, so none moves. */
export function FixedWidthDigits({ text, fontSize = 12, style, ...look }: FiguresProps) {
  const size = StyleSheet.flatten(style)?.fontSize ?? normalize(fontSize);
  const digit = { width: WIDEST * size, textAlign: 'center' } as const;
  // Browsers leave out a text of nothing else.
  const blank = { width: BLANK * size };
  const characters = [...text].map((character, place) => ({ character, place }));
  return (
    <View accessible accessibilityLabel={text} style={styles.row}>
      {characters.map(({ character, place }) => (
        <Text
          key={place}
          {...look}
          fontSize={fontSize}
          numberOfLines={1}
          style={[style, /\d/.test(character) && digit, character === ' ' && blank]}
        >
          {character}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
