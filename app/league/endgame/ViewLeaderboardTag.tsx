/*
 * Shows a small pill with a live dot and an arrow, and opens the league's leaderboard when
 * pressed.
 */
import { ROUTE_NAMES } from '@app/config/routes';
import { navigate } from '@app/navigation/actions';
import { LiveDot } from '@app/ui/LiveDot';
import { Row } from '@app/ui/layout';
import { Glint } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';
import type { LeagueId } from '../leagues';
import { Arrow } from '../ranks/Arrow';
import { SectionType } from '../sections';

/** Link to the league's full leaderboard. */
export function ViewLeaderboardTag({ tournamentId }: { tournamentId: LeagueId }) {
  // Passes the section explicitly, so the leaderboard screen is asked for the standings rather
  // than left to choose a section.
  const open = () =>
    navigate(ROUTE_NAMES.Leaderboard, {
      id: tournamentId,
      sectionType: SectionType.LeaderBoardStandings,
    });
  return (
    <TouchableView accessibilityLabel="View Live Leaderboard" hitSlop={10} onPress={open}>
      <Row gap={normalize(4)} style={styles.pill}>
        <LiveDot size={16} />
        <Text style={styles.text}>View Live Leaderboard</Text>
        <Arrow />
        <Glint />
      </Row>
    </TouchableView>
  );
}

/**
 * The radius is half the height, 11 of 22, which makes the ends round, and `overflow` cuts the
 * glint to that shape. The pill is low for a finger, so `hitSlop` adds 10 above and below.
 */
const styles = StyleSheet.create({
  pill: {
    height: normalize(22),
    paddingHorizontal: normalize(8),
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: normalize(11),
    borderColor: '#6D4BAE',
    backgroundColor: '#2A1451',
  },
  text: { textDecorationLine: 'underline' },
});
