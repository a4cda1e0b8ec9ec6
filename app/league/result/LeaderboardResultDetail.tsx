/*
 * Lays out the result screen: a background picture, the content, a back button and the footer.
 * These surroundings are the same in all states, so the way back remains while the entry loads or
 * after a failure. The content is an error view, a spinner, or the rank details with the game
 * history and, for more than one game, a tip.
 */
import { endGameImports } from '@app/assets/images';
import type { LeagueEntryDetails } from '@app/server/leagues';
import { ErrorView } from '@app/ui/ErrorView';
import { Image } from '@app/ui/Image';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { emptyArr, emptyObj } from '@platform/core/store';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '../BackButton';
import { ScreenFooter } from '../footer/ScreenFooter';
import type { LeagueId } from '../leagues';
import { Spinner } from '../Spinner';
import { GameHistory } from './GameHistory';
import { LeaderboardResultTip } from './LeaderboardResultTip';
import { PlayerRankDetail } from './PlayerRankDetail';

interface Props {
  /**
   * False if the player has opened the entry in the leaderboard, where it can be another player's.
   * If true, the texts treat the entry as the player's own.
   */
  isEndGameScreen: boolean;
  userJoinedId: string;
  tournamentId: LeagueId;
  /**
   * `LeaderboardResult` sets this whenever it has no record, so it can be true together with the
   * error.
   */
  isLoading: boolean;
  leaderboardScoreboardError: boolean;
  onRetry: () => void;
  leaderboardResultData?: LeagueEntryDetails;
}

/**
 * The league's id is split off because just the footer needs it; the other props go to `Content`
 * unchanged.
 */
export function LeaderboardResultDetail({ tournamentId, ...content }: Props) {
  return (
    <View style={styles.screen}>
      <View style={styles.mask}>
        <Image source={endGameImports.maskGroup} width="100%" height="100%" resizeMode="cover" />
      </View>
      <Content {...content} />
      <BackButton />
      <ScreenFooter tournamentId={tournamentId} showTimer source="LeaderboardResultDetail" />
    </View>
  );
}

function Content({
  isEndGameScreen,
  userJoinedId,
  isLoading,
  leaderboardScoreboardError,
  onRetry,
  leaderboardResultData,
}: Omit<Props, 'tournamentId'>) {
  // Has to come before the check of `isLoading`, which also holds after a failure without a
  // record. In the other order the spinner would cover the error and its retry button.
  if (leaderboardScoreboardError) {
    return (
      <ErrorView
        flowName="LeaderboardResultDetails::leaderboardScoreboardError"
        retry={onRetry}
        containerStyles={styles.error}
      />
    );
  }
  if (isLoading) {
    return <Spinner />;
  }
  // The shared empty values, unlike new literals, give the children the same reference in each
  // render.
  const { leaderboardInfo, gameResults = emptyArr } = leaderboardResultData ?? {};
  const userBestPerformance = leaderboardInfo?.userBestPerformance ?? emptyObj;
  // `GameHistory` computes its default tab on mount. As it is mounted only after loading, it sees
  // the loaded games and not an empty list.
  return (
    <>
      <PlayerRankDetail
        isEndGameScreen={isEndGameScreen}
        userBestPerformance={userBestPerformance}
      />
      <GameHistory
        gameResults={gameResults}
        currentUserJoinedId={userJoinedId}
        userId={userBestPerformance.userId}
        isEndGameScreen={isEndGameScreen}
      />
      {gameResults.length > 1 && <LeaderboardResultTip totalMatches={gameResults.length} />}
    </>
  );
}

/**
 * The mask starts 60 above the screen, so 140 of its 200 are visible, before scaling.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: PALETTE.background },
  mask: {
    position: 'absolute',
    top: -normalize(60),
    left: 0,
    right: 0,
    height: normalize(200),
    pointerEvents: 'none',
  },
  error: { paddingTop: '60%', backgroundColor: 'transparent' },
});
