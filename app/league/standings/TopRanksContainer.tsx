/*
 * Shows the best players of a league under a title that tells whether the ranks can still change.
 * The title depends on the leaderboard status alone, and the ranks are passed on to the podium
 * view together with the flag that starts its animation.
 */
import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import { LiveDot } from '@app/ui/LiveDot';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import type { LeagueId } from '../leagues';
import { TopRanks } from '../ranks/TopRanks';
import { isLeaderboardCompleted } from '../rules';
import { LineTitle } from './LineTitle';

interface Props {
  topRanks: readonly RankRecord[];
  leaderboardStatus: number;
  tournamentId: LeagueId;
  startAnimation: boolean;
}

export function TopRanksContainer({
  topRanks,
  leaderboardStatus,
  tournamentId,
  startAnimation,
}: Props) {
  // A completed or expired leaderboard is titled "Final Leaderboard" and has no dot. Any other
  // status, even an unknown one, counts as live.
  const isCompleted = isLeaderboardCompleted(leaderboardStatus);
  return (
    <View style={styles.block}>
      <LineTitle>
        <Row gap={normalize(4)}>
          {!isCompleted && <LiveDot size={20} />}
          <Text>{isCompleted ? 'Final Leaderboard' : 'Live Leaderboard'}</Text>
        </Row>
      </LineTitle>
      <View style={styles.podium}>
        <TopRanks
          playerRanks={topRanks}
          leaderboardStatus={leaderboardStatus}
          tournamentId={tournamentId}
          startAnimation={startAnimation}
        />
      </View>
    </View>
  );
}

/**
 * The vertical margins are scaled with the 'height' option, unlike the gap inside the title.
 */
const styles = StyleSheet.create({
  block: { marginTop: normalize(18, 'height'), marginBottom: normalize(6, 'height') },
  podium: { marginTop: normalize(15, 'height') },
});
