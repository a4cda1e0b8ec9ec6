/*
 * Chooses the view of a league's standings by its status: a notice before the start or after a
 * cancellation, the ranks or a locked view from the start on, and a loader for anything else.
 * Besides, it reports each viewing and tells the list when to start its animation.
 */
import { trackInBothServices } from '@app/config/analytics';
import { LEADERBOARD_TOURNAMENT_STATE as STATE } from '@app/protocol/lobby/vocabulary';
import { hasJoined } from '@app/store/slices/leaderboardTournament';
import { PALETTE } from '@device/views/palette';
import { Loader } from '@platform/ui/Loader';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type LeagueId, useLeague } from '../leagues';
import { LeaderboardList } from '../standings/LeaderboardList';
import { LeaderboardCancelled, LeaderboardLocked, LeaderboardPreRegistration } from './stateViews';

interface Props {
  tournamentId: LeagueId;
  /** True while the tab of this page is selected. */
  isShown: boolean;
}

/** Shows the league's ranks, or the reason why there are none. */
export function LeaderboardStandings({ tournamentId, isShown }: Props) {
  const league = useLeague(tournamentId);
  const { status, isLeaderboardUnlocked = false } = league;
  // Becomes true when the page is first shown and stays true. The page is mounted beside the
  // visible one, so without this the animation could run unseen.
  const [startAnimation, setStartAnimation] = useState(false);

  // Reports again if the status or the lock changes while the page is shown, for example when the
  // standings are unlocked in front of the player.
  useEffect(() => {
    if (isShown) {
      setStartAnimation(true);
      const details = { isLeaderboardUnlocked, status };
      trackInBothServices('LEADERBOARD_STANDINGS_VIEWED', details);
    }
  }, [isShown, isLeaderboardUnlocked, status]);

  switch (status) {
    case STATE.LIVE_TIME:
    case STATE.PRE_REGISTER:
      return <LeaderboardPreRegistration />;
    case STATE.LEADERBOARD_CANCELED:
      return (
        <LeaderboardCancelled
          isRefunded={hasJoined(league.userState) && league.currentEntryFee !== 0}
        />
      );
    case STATE.LEADERBOARD_STARTED:
    case STATE.LEADERBOARD_CLOSED:
    case STATE.LEADERBOARD_ENDED:
    case STATE.SETTLEMENT_STARTED:
    case STATE.SETTLEMENT_ENDED:
      // The key gives another league a new list instead of one with the previous league's state.
      return isLeaderboardUnlocked ? (
        <LeaderboardList
          key={tournamentId}
          tournamentId={tournamentId}
          startAnimation={startAnimation}
          tournamentStatus={status}
        />
      ) : (
        <LeaderboardLocked league={league} />
      );
    // Also covers a league without a status, as before its details have loaded.
    default:
      return <Loader isLoading customStyle={styles.loader} />;
  }
}

const styles = StyleSheet.create({
  loader: { justifyContent: 'flex-start', paddingTop: '40%', backgroundColor: PALETTE.background },
});
