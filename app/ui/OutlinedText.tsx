import { ReadAs } from '@device/views/ReadAs';
import { StyleSheet } from 'react-native';
import { Text } from './Text';
import { COLORS } from './theme';

const OUTLINE_WIDTH = 1.6;
/** The outline consists of 8 dark copies of the text, each moved in another direction. */
const OUTLINE_OFFSETS = Array.from({ length: 8 }, (_, index) => {
  const angle = (index * Math.PI) / 4;
  return { left: OUTLINE_WIDTH * Math.cos(angle), top: OUTLINE_WIDTH * Math.sin(angle) };
});

/** White text with a dark outline, which is readable on every colour. */
export function OutlinedText({ text, fontSize }: { text: string; fontSize: number }) {
  const textProps = { fontSize, weight: 'bold' } as const;
  return (
    <ReadAs text={text}>
      {OUTLINE_OFFSETS.map((offset) => (
        <Text
          {...textProps}
          key={`${offset.left} ${offset.top}`}
          color={COLORS.purple5}
          style={[styles.line, offset]}
        >
          {text}
        </Text>
      ))}
      <Text {...textProps}>{text}</Text>
    </ReadAs>
  );
}

const styles = StyleSheet.create({ line: { position: 'absolute' } });
