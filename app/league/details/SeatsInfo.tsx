/*
 * Turns a league's number of seats and sold seats into two texts and a bar. `seatTexts` makes the
 * texts, while the share in percent drives an animated value that moves the bar. A new fill rate
 * in the store updates the texts at once and lets the bar glide to its new length.
 */
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { withTiming } from '@platform/ui/withTiming';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { type LeagueId, useLeague } from '../leagues';
import type { League } from '../rules';

const FILL_MS = 600;

/** Returns texts such as "12 entries left" and "50 entries". */
function seatTexts(fillRate: League['fillRate']): { left: string; total: string } {
  // Dashes mark an unknown fill rate, as opposed to a league with 0 entries left.
  if (!fillRate) {
    return { left: '-- entries left', total: '-- entries' };
  }
  const { totalSeats = 0, totalFilledSeats = 0 } = fillRate;
  // Of 50 seats, 38 sold ones give "12 entries left", 49 give "1 entry left" and 50 give "No
  // entries left", because 0 is falsy.
  const left = totalSeats - totalFilledSeats;
  return {
    left: `${left || 'No'} ${left === 1 ? 'entry' : 'entries'} left`,
    total: `${totalSeats} entries`,
  };
}

/** Shows how many entries are left, and the share of sold entries as a bar. */
export function SeatsInfo({ tournamentId }: { tournamentId: LeagueId }) {
  const { fillRate } = useLeague(tournamentId);
  const { totalSeats = 0, totalFilledSeats = 0 } = fillRate ?? {};
  // The check avoids a division by 0, whose NaN would end up in the style. 38 of 50 seats give 76.
  const share = totalSeats ? (totalFilledSeats / totalSeats) * 100 : 0;
  const filled = useSharedValue(0);
  // Starts at 0 when the card appears, and runs again only if the share changes.
  useEffect(() => {
    filled.set(withTiming(share, { duration: FILL_MS }));
  }, [filled, share]);
  // The bar is as wide as its track and is pushed out to the left, where the track cuts it off. A
  // share of 76 gives -24%, a share of 0 gives -100%, which hides it.
  const shift = useAnimatedStyle(() => ({ left: `${filled.get() - 100}%` }));
  const { left, total } = seatTexts(fillRate);
  return (
    <View style={styles.column}>
      <View style={styles.track}>
        <Animated.View style={[styles.bar, shift]} />
      </View>
      <Row>
        <Text weight="medium" fontSize={10} letterSpacing={0.15} color={COLORS.Purple}>
          {left}
        </Text>
        <Text fontSize={10} letterSpacing={0.15} color={PALETTE.background}>
          {total}
        </Text>
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: normalize(4) },
  track: {
    height: normalize(4),
    borderRadius: normalize(4),
    backgroundColor: '#E6D9F5',
    overflow: 'hidden',
  },
  bar: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    borderRadius: normalize(4),
    backgroundColor: COLORS.Purple,
  },
});
