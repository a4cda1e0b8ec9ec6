/*
 * Lays out the three best ranks as a podium. An empty list has two meanings, told apart by the
 * league's status: a completed league had no players, while any other one shows a shimmer. Scores
 * and prizes exclude each other: the places show scores until the ranks are final, and prizes
 * afterwards.
 */
import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import { Row } from '@app/ui/layout';
import { ShimmerView } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';
import type { LeagueId } from '../leagues';
import { isLeaderboardCompleted } from '../rules';
import { TopRankItem } from './TopRankItem';

interface Props {
  /** The best ranks, sorted. */
  playerRanks?: readonly RankRecord[];
  leaderboardStatus: number;
  tournamentId: LeagueId;
  startAnimation: boolean;
}

/** Indexes of the ranks from left to right. The first rank is in the middle. */
const ORDER = [1, 0, 2] as const;

export function TopRanks({
  playerRanks = [],
  leaderboardStatus,
  tournamentId,
  startAnimation,
}: Props) {
  const isCompleted = isLeaderboardCompleted(leaderboardStatus);
  if (playerRanks.length === 0) {
    return isCompleted ? (
      <Text fontSize={14} textAlign="center" color={COLORS.White7}>
        Nobody has played in this league
      </Text>
    ) : (
      <ShimmerView
        width="100%"
        height={normalize(120)}
        paddingTop={normalize(10)}
        style={styles.placeholder}
      />
    );
  }
  // A list shorter than three is fine. With one record, the places for index 1 and 2 receive
  // undefined and read as vacant, so the first rank stays in the middle.
  return (
    <Row gravity="flex-end" contentGravity="center">
      {ORDER.map((index) => (
        <TopRankItem
          key={index}
          index={index}
          playerRankData={playerRanks[index]}
          tournamentId={tournamentId}
          startAnimation={startAnimation}
          leaderboardCompleted={isCompleted}
          hidePrize={!isCompleted}
          showScore={!isCompleted}
          containerStyle={styles.place}
        />
      ))}
    </Row>
  );
}

/**
 * The fixed width of 120 holds a name plate, which is at most 116 wide.
 */
const styles = StyleSheet.create({
  placeholder: { borderRadius: normalize(10) },
  place: { width: normalize(120) },
});
