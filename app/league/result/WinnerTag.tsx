/*
 * Draws the small "Winner" pill with a star in a round badge. It takes no props and has no
 * condition of its own, so the caller decides when a player has won.
 */
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

export const WinnerTag = () => (
  <View style={styles.ring}>
    <View style={styles.badge}>
      <Text fontSize={8} color={COLORS.Yellow3}>
        ★
      </Text>
    </View>
    <Text fontSize={9} weight="bold" color={PALETTE.background}>
      Winner
    </Text>
  </View>
);

/**
 * Both radii are half of the heights, 9 for 18 and 7 for 14, which makes the ring a pill and the
 * badge a circle. Change a height and its radius together.
 */
const styles = StyleSheet.create({
  ring: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(3),
    height: normalize(18),
    paddingLeft: 1,
    paddingRight: normalize(7),
    borderWidth: 1,
    borderRadius: normalize(9),
    borderColor: COLORS.White,
    backgroundColor: COLORS.Yellow3,
  },
  badge: {
    width: normalize(14),
    height: normalize(14),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(7),
    backgroundColor: COLORS.Purple,
  },
});
