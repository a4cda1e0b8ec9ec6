import { ROUTE_NAMES } from '@app/config/routes';
import { navigate } from '@app/navigation/actions';
import { Column, Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import type { LeagueId } from '../leagues';
import { Arrow } from '../ranks/Arrow';
import { LeaderboardResultFooter } from './LeaderboardResultFooter';
import { TaggedGradient } from './WinningZoneFrame';

interface Props {
  tournamentId: LeagueId;
  /** Not shown where it isn't given. */
  bestScore?: number;
  /** The entry that "View details" leads to. */
  userJoinedId?: string;
  winningZone?: boolean;
  viewDetails?: boolean;
  showTimer?: boolean;
  source?: string;
}

/** The foot of a league's screens: how the player stands, and what he can do next. */
export function BestScoreSection({
  tournamentId,
  bestScore,
  userJoinedId = '',
  winningZone = false,
  viewDetails = false,
  showTimer = false,
  source = '',
}: Props) {
  const openDetails = () =>
    navigate(ROUTE_NAMES.LeaderboardResult, {
      tournamentId,
      userJoinedId,
      parentScreen: `${source}_BestScoreSection`,
    });
  return (
    <View>
      <View style={styles.frame}>
        <TaggedGradient winningZone={winningZone} />
      </View>
      <Column gap={normalize(6)} style={[styles.content, winningZone && styles.belowTag]}>
        {bestScore !== undefined && (
          <Row>
            <Text fontSize={20} weight="semibold">
              Your Best score
            </Text>
            <Text fontSize={20} weight="semibold" color={COLORS.Yellow3}>
              {`${bestScore} pts`}
            </Text>
          </Row>
        )}
        {viewDetails && (
          <TouchableView hitSlop={10} onPress={openDetails} style={styles.link}>
            <Row gap={normalize(6)}>
              <Text style={styles.underlined}>View details</Text>
              <Arrow />
            </Row>
          </TouchableView>
        )}
        <LeaderboardResultFooter
          tournamentId={tournamentId}
          showTimer={showTimer}
          source={source}
        />
      </Column>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { position: 'absolute', top: 0, left: 0, right: 0 },
  content: { paddingTop: normalize(22), paddingHorizontal: normalize(16) },
  belowTag: { paddingTop: normalize(28) },
  link: { alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
