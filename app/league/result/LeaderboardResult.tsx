import { reportEvent } from '@app/config/analytics';
import {
  getLeaderboardPlayerDetails,
  getTournamentDetails,
  LB_DETAIL_SOURCE,
  type LeagueEntryDetails,
} from '@app/server/leagues';
import type { ScreenProps } from '@platform/core/area';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { readLeague } from '../leagues';
import { LeaderboardResultDetail } from './LeaderboardResultDetail';

/** The scoreboard of one entry, the player's own or anybody's; a link may lead on to another. */
export default function LeaderboardResult(props: ScreenProps<'LeaderboardResult'>) {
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
  const [isLoading, setIsLoading] = useState(true);
  const [leaderboardScoreboardError, setError] = useState(false);
  const [leaderboardResultData, setData] = useState<LeagueEntryDetails>();

  const load = useCallback(async () => {
    setIsLoading(true);
    setError(false);
    const result = await getLeaderboardPlayerDetails(userJoinedId, tournamentId);
    const details = result.isError ? undefined : result.data?.data;
    if (details) {
      setData(details);
    }
    setError(!details);
    setIsLoading(false);
  }, [userJoinedId, tournamentId]);
  useEffect(() => void load(), [load]);

  const open = useEffectEvent(() => {
    // A link may lead here before the league is known, which the foot of the screen needs.
    const isKnown = readLeague(tournamentId).status !== undefined;
    if (tournamentId && (refreshTournament || !isKnown)) {
      void getTournamentDetails({ tournamentId, source: LB_DETAIL_SOURCE.RESULT_DEEPLINK });
    }
    const visit = { parentScreen, userJoinedId, tournamentId };
    reportEvent('LEADERBOARD_RESULT_SCREEN_LOADED', visit);
  });
  useEffect(() => open(), []);

  return (
    <LeaderboardResultDetail
      isEndGameScreen={parentScreen !== 'Leaderboard'}
      userJoinedId={userJoinedId}
      tournamentId={tournamentId}
      isLoading={isLoading}
      leaderboardScoreboardError={leaderboardScoreboardError}
      onRetry={() => void load()}
      leaderboardResultData={leaderboardResultData}
    />
  );
}
