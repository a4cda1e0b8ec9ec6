import { lottieUrl } from '@app/assets/animations';
import { ROUTE_NAMES } from '@app/config/routes';
import { navigate } from '@app/navigation/actions';
import { LottieView } from '@app/ui/LottieView';
import { Row } from '@app/ui/layout';
import { ShimmerView } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import type { LeagueId } from '../leagues';
import { Arrow } from '../ranks/Arrow';
import { SectionType } from '../sections';

/** Leads to all ranks of the league. */
export function ViewLeaderboardTag({ tournamentId }: { tournamentId: LeagueId }) {
  const open = () =>
    navigate(ROUTE_NAMES.Leaderboard, {
      id: tournamentId,
      sectionType: SectionType.LeaderBoardStandings,
    });
  return (
    <TouchableView accessibilityLabel="View Live Leaderboard" hitSlop={10} onPress={open}>
      <Row gap={normalize(4)} style={styles.pill}>
        <LottieView source={lottieUrl.liveCount} autoPlay loop style={styles.live} />
        <Text style={styles.text}>View Live Leaderboard</Text>
        <Arrow />
        <View style={StyleSheet.absoluteFill}>
          <ShimmerView width="100%" height="100%" color="transparent" />
        </View>
      </Row>
    </TouchableView>
  );
}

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
  live: { width: normalize(16), height: normalize(16) },
  text: { textDecorationLine: 'underline' },
});
