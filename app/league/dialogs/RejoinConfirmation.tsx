/*
 * A bottom sheet that stands between the player and another entry to the same league. It plays an
 * animation once, shows the texts from the config and the games per entry, and leaves the purchase
 * to the join button. The opener of the dialog supplies the league id, the number of games and
 * whether the winning zone tag appears; nothing here is read from the store's league.
 */
import leaderboardRejoin from '@app/assets/animations/leaderboardRejoin.json';
import { ConfigUtils } from '@app/store/ConfigUtils';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { LottieView } from '@app/ui/LottieView';
import { Row } from '@app/ui/layout';
import { Glint } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { Crown } from '../Crown';
import { TournamentJoinCTA } from '../join/TournamentJoinCTA';
import { EntryPlate, LeagueSheet } from './LeagueSheet';

/** Explains the benefit of a second entry before the player buys it. */
export default function RejoinConfirmation({
  info: { tournamentId, matchPerEntry = 1, showWinningZoneTag = false },
  onClose,
}: LobbyDialogProps<'TOURNAMENT_REJOIN_CONFIRMATION'>) {
  // A missing `rejoinModal` leaves all three texts empty, and the sheet still opens with its
  // picture, plate and button.
  const {
    titleText = '',
    bodyText = '',
    winningZoneMsg = '',
  } = ConfigUtils.getLeaderboardConfig().rejoinModal ?? {};
  // This sheet is already the confirmation, so the button gets `disableFirstRejoinConfirmation`.
  // `onClose` goes only to the sheet; the button has no click callback here.
  return (
    <LeagueSheet onClose={onClose}>
      {showWinningZoneTag && (
        <View style={styles.pill}>
          <Row gap={normalize(6)}>
            <Crown color={COLORS.Green4} width={20} />
            <Text fontSize={14} weight="bold" color={COLORS.Green4}>
              {winningZoneMsg}
            </Text>
          </Row>
          <Glint duration={3000} tilt={30} opacity={0.6} />
        </View>
      )}
      <LottieView source={leaderboardRejoin} autoPlay loop={false} style={styles.picture} />
      <Text
        fontSize={24}
        weight="semibold"
        textAlign="center"
        color={PALETTE.background}
        style={styles.text}
      >
        {titleText}
      </Text>
      <Text
        fontSize={14}
        lineHeight={normalize(24)}
        textAlign="center"
        color="rgba(23, 12, 41, 0.6)"
        style={styles.text}
      >
        {bodyText}
      </Text>
      <EntryPlate games={matchPerEntry} />
      <View style={styles.action}>
        <TournamentJoinCTA
          tournamentId={tournamentId}
          largeButton
          disableFirstRejoinConfirmation
          source="RejoinConfirmationModal"
        />
      </View>
    </LeagueSheet>
  );
}

/**
 * The pill is absolutely positioned with a negative top, so it sticks out over the upper edge of
 * the sheet, and the content below keeps its place with or without it. `overflow: 'hidden'` cuts
 * the moving glint to the rounded shape.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: -normalize(16),
    paddingVertical: normalize(6),
    paddingHorizontal: normalize(14),
    borderRadius: normalize(16),
    backgroundColor: '#D9F0DF',
    overflow: 'hidden',
  },
  picture: { width: normalize(318), height: normalize(130), marginVertical: normalize(6) },
  text: { maxWidth: normalize(282) },
  action: { width: '98%', marginBottom: normalize(8) },
});
