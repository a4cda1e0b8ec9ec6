/*
 * Draws a heading, a pill with the number of turns and a bubble with an explanation, stacked in
 * the centre of the parent. The number comes from the caller and appears unchanged in both the
 * pill and the bubble; the component keeps no state of its own.
 */
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { ContentBubble } from '../ContentBubble';

/** Tells a new player, before the game starts, how many turns each player has. */
export function FixedTurnsFtux({ maxMovesPerPlayer }: { maxMovesPerPlayer: number }) {
  // Reanimated keeps the view on screen until `exiting` has finished, so the caller only has to
  // stop rendering the component to fade it out.
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.column}>
      <Text fontSize={24} weight={600}>
        Fixed Turns
      </Text>
      <View style={styles.pill}>
        <Text fontSize={13} weight={500}>
          Turns Left
        </Text>
        <Text fontSize={32} lineHeight={normalize(36)} weight={700}>
          {maxMovesPerPlayer}
        </Text>
      </View>
      <ContentBubble
        arrowHorizontallyCentered
        arrowPosition="top"
        backgroundColor={COLORS.White}
        borderColor={COLORS.White}
        containerStyle={styles.bubble}
        content={
          <Text color={PALETTE.background} fontSize={14} textAlign="center" weight={600}>
            {`Each players will get\n${maxMovesPerPlayer} turns to play in the game`}
          </Text>
        }
      />
    </Animated.View>
  );
}

/**
 * The bottom padding raises the centred content by half its size: 100 units of padding move it up
 * by 50.
 */
const styles = StyleSheet.create({
  column: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(16),
    // Space for the countdown.
    paddingBottom: normalize(100),
  },
  pill: {
    alignItems: 'center',
    paddingHorizontal: normalize(28),
    paddingVertical: normalize(8),
    borderRadius: normalize(16),
    backgroundColor: '#8434FF',
  },
  bubble: { paddingHorizontal: normalize(18), paddingVertical: normalize(10) },
});
