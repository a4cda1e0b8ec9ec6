/*
 * Draws a label as wide as its text, over a horizontal gradient. The glint comes after the text,
 * so it passes over the letters.
 */
import { Glint } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

/** Golden label with a moving glint, placed on the upper edge of its parent. */
export function TagText({ tagText }: { tagText: string }) {
  return (
    <View style={styles.place}>
      <LinearGradient
        colors={['#F9C921', '#C56401']}
        end={{ x: 1, y: 0 }}
        start={{ x: 0, y: 0 }}
        style={styles.pill}
      >
        <Text
          color={PALETTE.background}
          fontSize={14}
          fontType="primary"
          textAlign="center"
          weight="bold"
        >
          {tagText}
        </Text>
        <Glint duration={3000} opacity={0.9} />
      </LinearGradient>
    </View>
  );
}

/**
 * `place` spans the parent's full width only to centre the pill, whatever the length of the text.
 * Its negative `top` moves the pill up over the parent's edge. `overflow: 'hidden'` keeps the
 * glint inside the rounded shape.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, top: -normalize(12), alignItems: 'center' },
  pill: {
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(4),
    borderRadius: normalize(12),
    overflow: 'hidden',
  },
});
