/*
 * Loads the record of one league entry and hands it, with its load state, to the detail view. The
 * outer component only turns the route's ids into a key; the inner one does the work. After
 * mounting it also reports the visit and, if needed, requests the league's details.
 */
import { trackInBothServices } from '@app/config/analytics';
import {
  getLeaderboardPlayerDetails,
  getTournamentDetails,
  LB_DETAIL_SOURCE,
} from '@app/server/leagues';
import type { ScreenProps } from '@platform/core/area';
import { useLoadedData } from '@platform/core/useLoadedData';
import { useEffect, useEffectEvent } from 'react';
import { readLeague } from '../leagues';
import { LeaderboardResultDetail } from './LeaderboardResultDetail';

/** Screen with the games of one league entry, which can belong to any player. */
export default function LeaderboardResult(props: ScreenProps<'LeaderboardResult'>) {
  // Other ids give another key, so React mounts a fresh `Scoreboard`. Without that, the effect
  // below, which runs on mount, would miss a change of entry.
  const { tournamentId, userJoinedId } = props.route.params ?? {};
  return <Scoreboard key={`${tournamentId} ${userJoinedId}`} {...props} />;
}

function Scoreboard({ route }: ScreenProps<'LeaderboardResult'>) {
  const {
    userJoinedId = '',
    tournamentId = '',
    parentScreen,
    refreshTournament = false,
  } = route.params ?? {};
  const { record, hasFailed, retry } = useLoadedData(async () => {
    // An error result becomes undefined, just like a response without data.
    const result = await getLeaderboardPlayerDetails(userJoinedId, tournamentId);
    return result.isError ? undefined : result.data?.data;
  });

  const open = useEffectEvent(() => {
    // The footer needs the league's details. They may be missing if a link has opened the screen.
    const isKnown = readLeague(tournamentId).status !== undefined;
    // Details that are known already are requested again only if the route sets
    // `refreshTournament`.
    if (tournamentId && (refreshTournament || !isKnown)) {
      void getTournamentDetails({ tournamentId, source: LB_DETAIL_SOURCE.RESULT_DEEPLINK });
    }
    const visit = { parentScreen, userJoinedId, tournamentId };
    trackInBothServices('LEADERBOARD_RESULT_SCREEN_LOADED', visit);
  });
  useEffect(() => open(), []);

  return (
    <LeaderboardResultDetail
      isEndGameScreen={parentScreen !== 'Leaderboard'}
      userJoinedId={userJoinedId}
      tournamentId={tournamentId}
      isLoading={!record}
      leaderboardScoreboardError={hasFailed}
      onRetry={retry}
      leaderboardResultData={record}
    />
  );
}
