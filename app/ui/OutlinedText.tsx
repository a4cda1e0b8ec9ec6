import { StyleSheet, View } from 'react-native';
import { Text } from './Text';
import { COLORS } from './theme';

const WIDTH = 1.6;
const AROUND = Array.from({ length: 8 }, (_, index) => {
  const angle = (index * Math.PI) / 4;
  return { left: WIDTH * Math.cos(angle), top: WIDTH * Math.sin(angle) };
});

/** White with a dark line round it, to be read on every colour. */
export function OutlinedText({ text, fontSize }: { text: string; fontSize: number }) {
  const look = { fontSize, weight: 'bold' } as const;
  return (
    <View accessible accessibilityLabel={text}>
      {AROUND.map((place) => (
        <Text
          {...look}
          key={`${place.left} ${place.top}`}
          color={COLORS.purple5}
          style={[styles.line, place]}
        >
          {text}
        </Text>
      ))}
      <Text {...look}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ line: { position: 'absolute' } });
