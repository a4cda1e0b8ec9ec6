/*
 * Reads one league's prizes and fees from the store and decides between an error with a retry, a
 * loader and the content. Sections such as the prize table pass a function as `children`, which is
 * called only once the data is there, so they need no loading or error state of their own.
 */
import type { LB_DETAIL_SOURCE } from '@app/server/leagues';
import { useAppSelector } from '@app/store/rootStore';
import type { TournamentMeta } from '@app/store/slices/leaderboardTournament';
import { ErrorView } from '@app/ui/ErrorView';
import { normalize } from '@platform/core/screen';
import { DataState } from '@platform/core/sentinels';
import { Loader } from '@platform/ui/Loader';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type LeagueId, loadLeagueDetails } from '../leagues';

interface Props {
  tournamentId: LeagueId;
  flowName: string;
  /** Sent to the analytics if the player presses Retry. */
  source: keyof typeof LB_DETAIL_SOURCE;
  children: (meta: TournamentMeta) => ReactNode;
}

/** Passes the league's prizes and fees to `children`. Without them, shows a loader or an error. */
export function MetaSection({ tournamentId, flowName, source, children }: Props) {
  // Holds the data, a state in its place, or nothing if the league has no entry yet.
  const meta = useAppSelector(
    ({ leaderboardTournament }) => leaderboardTournament.tournamentMeta[tournamentId],
  );
  // Has to come before the next check, which treats every remaining string as loading and offers
  // no retry.
  if (meta === DataState.Error) {
    return (
      <ErrorView
        flowName={flowName}
        relativeSize={0.9}
        containerStyles={styles.error}
        retry={() => loadLeagueDetails(tournamentId, source)}
      />
    );
  }
  if (!meta || typeof meta === 'string') {
    return (
      <View style={styles.loading}>
        <Loader isLoading customStyle={styles.loader} />
      </View>
    );
  }
  // Only the data itself is left here, which is also what lets the compiler accept the call.
  return <View style={styles.content}>{children(meta)}</View>;
}

const styles = StyleSheet.create({
  content: { width: '100%', marginTop: normalize(16) },
  error: { height: 'auto', paddingTop: 0, marginTop: normalize(16) },
  loading: { width: '100%', minHeight: normalize(240) },
  loader: { justifyContent: 'flex-start', paddingTop: '40%', backgroundColor: 'transparent' },
});
