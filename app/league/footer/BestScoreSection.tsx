/*
 * Stacks the parts of a league footer over a decorative frame: the best score, a link to the
 * details, and the hint with the button from `LeaderboardResultFooter`. The first two are
 * optional, and the props decide which appear. `source` is handed on, so that analytics and the
 * details screen can tell where the player came from.
 */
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
  /** If undefined, the line with the best score is omitted. */
  bestScore?: number;
  /** Entry whose games "View details" opens. */
  userJoinedId?: string;
  /**
   * Switches the frame to its tagged form and moves the content down to clear the tag.
   */
  winningZone?: boolean;
  viewDetails?: boolean;
  /**
   * Off by default here, although `LeaderboardResultFooter` shows its timer by default. The value
   * is passed on explicitly, so a screen has to ask for the timer.
   */
  showTimer?: boolean;
  source?: string;
}

/** Footer of a league's screens: the player's best score, and the button to join or play. */
export function BestScoreSection({
  tournamentId,
  bestScore,
  userJoinedId = '',
  winningZone = false,
  viewDetails = false,
  showTimer = false,
  source = '',
}: Props) {
  // `parentScreen` combines the source with this section: "EndGame" becomes
  // "EndGame_BestScoreSection".
  const openDetails = () =>
    navigate(ROUTE_NAMES.LeaderboardResult, {
      tournamentId,
      userJoinedId,
      parentScreen: `${source}_BestScoreSection`,
    });
  // The frame is positioned absolutely and comes first, so it lies behind the content and takes no
  // space. The score is compared with `undefined` because 0 is a valid score and is shown as "0
  // pts".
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

/**
 * `belowTag` follows `content` in the style array, so its top padding of 28 replaces the 22.
 */
const styles = StyleSheet.create({
  frame: { position: 'absolute', top: 0, left: 0, right: 0 },
  content: { paddingTop: normalize(22), paddingHorizontal: normalize(16) },
  belowTag: { paddingTop: normalize(28) },
  link: { alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
