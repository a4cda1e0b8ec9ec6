import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { Text, type TextProps } from './Text';

/** The widest digit, in parts of the size. */
const WIDEST = 0.66;

interface FiguresProps extends Omit<TextProps, 'children'> {
  text: string;
}

/** Figures that change while one looks at them: each digit has a box of its own, so none moves. */
export function Figures({ text, fontSize = 12, style, ...look }: FiguresProps) {
  const size = StyleSheet.flatten(style)?.fontSize ?? normalize(fontSize);
  const box = { width: WIDEST * size, textAlign: 'center' } as const;
  const characters = [...text].map((character, place) => ({ character, place }));
  return (
    <View accessible accessibilityLabel={text} style={styles.row}>
      {characters.map(({ character, place }) => (
        <Text
          key={place}
          {...look}
          fontSize={fontSize}
          numberOfLines={1}
          style={[style, /\d/.test(character) && box]}
        >
          {character}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
