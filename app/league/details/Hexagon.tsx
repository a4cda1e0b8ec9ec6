/*
 * Fills a square box with a tinted image and centres the number, if there is one, in a layer on
 * top. The layer takes no part in the layout, so the box keeps its size with and without a number.
 */
import { leaderboardImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { StyleSheet, View } from 'react-native';

interface Props {
  size: number;
  color: string;
  num?: number;
}

/** Medal with the number of a rank. */
export function Hexagon({ size, color, num }: Props) {
  // `Boolean` is needed for a `num` of 0: `0 && …` would yield the number 0, which React Native
  // can't render outside a text element.
  return (
    <View style={{ width: size, height: size }}>
      <Image source={leaderboardImages.hexagon} tintColor={color} width={size} height={size} />
      {Boolean(num) && (
        <View style={styles.number}>
          <Text fontSize={16} weight="medium" style={styles.outlined}>
            {num}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  number: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  outlined: {
    textShadowColor: COLORS.Black,
    textShadowOffset: { width: 1, height: 1 },
    textShadowRadius: 1,
  },
});
