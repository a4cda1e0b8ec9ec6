/*
 * Derives the hint, the button and the analytics details from the one league record in the store,
 * so they agree with each other. Data events and failed requests trigger a reload; the result
 * comes back through the store and renders the footer again. A league that is missing or closed to
 * the player gets a way to the lobby instead of the button to join.
 */
import { trackInBothServices } from '@app/config/analytics';
import { backToLobby } from '@app/navigation/actions';
import { useAppSelector } from '@app/store/rootStore';
import { BouncyButton } from '@app/ui/BouncyButton';
import { Column } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useDataEvent } from '@platform/core/useDataEvent';
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { TournamentJoinCTA } from '../join/TournamentJoinCTA';
import {
  type LeagueId,
  loadLeagueDetails,
  useDetailsRetry,
  useIsMissing,
  useLeague,
} from '../leagues';
import { buttonStateOf, isClosedToPlayer, isSeatsFull, matchesLeftOf } from '../rules';
import { TournamentTimer } from '../timer/TournamentTimer';
import { getInfoText } from './infoText';

interface Props {
  tournamentId: LeagueId;
  /**
   * Pass a constant style: an object created at each render of the parent differs each time and
   * defeats `memo`.
   */
  containerStyle?: StyleProp<ViewStyle>;
  showTimer?: boolean;
  source?: string;
}

/** Shows what the player can do next in a league: a hint, the button, and the time left. */
export const LeaderboardResultFooter = memo(function LeaderboardResultFooter({
  tournamentId,
  containerStyle,
  showTimer = true,
  source = 'LeaderboardResultFooter',
}: Props) {
  const league = useLeague(tournamentId);
  const hasNotificationPermission = useAppSelector(
    ({ cashGame }) => cashGame.hasNotificationPermission,
  );
  // The hint is chosen from this state together with the league and the notification permission.
  // An empty hint leaves out the text element, and with it the gap of the column.
  const state = buttonStateOf(league);
  const isMissing = useIsMissing(tournamentId);
  const infoText = getInfoText(state, league, hasNotificationPermission);

  // The league may have started or ended while there was no connection to the lobby server. The
  // balance decides whether the player can pay the fee, and how much of it in credits.
  useDataEvent(['connection', 'online', 'money'], () =>
    loadLeagueDetails(tournamentId, 'WS_UPDATE'),
  );
  // Repeats the same request after a failure. The tests show the limits: a timeout and a status
  // 500 are retried, a 404 is not.
  useDetailsRetry(tournamentId, () => loadLeagueDetails(tournamentId, 'WS_UPDATE', true));

  // Collects the details at the press, so they describe the league as it was shown when the player
  // gave up on it. Tracking comes before the navigation that leaves the screen.
  const goToLobby = () => {
    const details = {
      tournamentId,
      tournamentState: league.status,
      userState: league.userState,
      isSeatsFull: isSeatsFull(league),
      matchesLeft: matchesLeftOf(league),
      totalMatches: league.totalMatches,
      hasNotificationPermission,
      source,
    };
    trackInBothServices('GO_TO_LOBBY_CLICK', details);
    backToLobby({ tab: 'TWO' });
  };

  // `isMissing` is tested beside the league's own state because the stored record can be out of
  // date: after a 404 it may still say that the player has joined, and the join button would stay.
  return (
    <Column gravity="center" gap={normalize(8)} style={containerStyle}>
      {infoText !== '' && (
        <Text lineHeight={normalize(18)} textAlign="center">
          {infoText}
        </Text>
      )}
      <Column fillWidth>
        {isMissing || isClosedToPlayer(league) ? (
          <BouncyButton buttonType="GREEN_WHITE" onPress={goToLobby}>
            <Text fontSize={16} weight="semibold">
              Go to Lobby
            </Text>
          </BouncyButton>
        ) : (
          <TournamentJoinCTA
            tournamentId={tournamentId}
            largeButton
            withPrimaryBorderWhite
            source={source}
          />
        )}
      </Column>
      {showTimer && (
        <TournamentTimer tournamentId={tournamentId} prefix="League " prefixColor={COLORS.White} />
      )}
    </Column>
  );
});
