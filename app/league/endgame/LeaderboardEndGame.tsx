/*
 * Plays the sequence that follows a league game, driven by one number, `animStep`, which moves
 * forward one step at a time. The `endGameReducer` slice of the store supplies the games and
 * ranks: loaded games end the first step, and from then on the child components report their
 * finished animations through `finishStep`. Errors in either request show a retry in place of the
 * part that is missing. Two hooks work beside the picture: one requests the ranks if they are
 * late, the other speaks the results. Leaving the screen clears the shared slice.
 */
import bgStarLoop from '@app/assets/animations/bgStarLoop.json';
import { lobbyImages } from '@app/assets/images';
import { trackInBothServices } from '@app/config/analytics';
import { backToLobby } from '@app/navigation/actions';
import { USER_GAME_RESULT_TYPE } from '@app/protocol/lobby/vocabulary';
import {
  getLeaderboardEndGameRanks,
  getLeaderboardGamesResult,
  getTournamentDetails,
  LB_DETAIL_SOURCE,
} from '@app/server/leagues';
import { END_GAME_ACTIONS } from '@app/store/actions';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { ErrorView } from '@app/ui/ErrorView';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { TouchableView } from '@app/ui/TouchableView';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { announce } from '@device/screen/announce';
import { useBack } from '@device/screen/useBack';
import type { ScreenProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import { sendAction } from '@platform/core/store';
import { useRetry } from '@platform/core/useRetry';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenFooter } from '../footer/ScreenFooter';
import { Spinner } from '../Spinner';
import { GameResult } from './GameResult';
import { MiniLeaderboard } from './MiniLeaderboard';
import { type FinishStep, STEP } from './steps';

/**
 * Applies when the league config has no timeout, and also when it has 0, because the fallback uses
 * `||`.
 */
const DEFAULT_RANKS_TIMEOUT_MS = 5000;

/** Screen after a league game: the player's games, then the new rank. `STEP` lists its steps. */
export default function LeaderboardEndGame({ route }: ScreenProps<'LeaderboardEndGame'>) {
  const { userJoinedId = '', tournamentId = '' } = route.params ?? {};
  const data = useAppSelector(({ endGameReducer }) => endGameReducer);
  const [animStep, setAnimStep] = useState<number>(STEP.LOADING);
  // Compares `from` with the current step inside the updater, so a late or repeated call changes
  // nothing: at step 3, `finishStep(2)` leaves 3, while `finishStep(3)` gives 4. The empty
  // dependency list keeps the function's identity stable, so effects that depend on it don't run
  // again.
  const finishStep = useCallback<FinishStep>(
    (from) => setAnimStep((step) => (step === from ? from + 1 : step)),
    [],
  );

  // Both events carry the same details. For the close event, `animationStep` tells how far the
  // sequence had come when the player left.
  const track = (name: 'LEADERBOARD_END_GAME_LOADED' | 'LEADERBOARD_END_GAME_CLOSE') => {
    const { endGameLeaderboardRanksLoaded, leaderboardGamesResultLoaded } = data;
    const details = {
      userJoinedId,
      tournamentId,
      animationStep: animStep,
      endGameLeaderboardRanksLoaded,
      leaderboardGamesResultLoaded,
    };
    trackInBothServices(name, details);
  };
  const close = () => {
    track('LEADERBOARD_END_GAME_CLOSE');
    backToLobby({ tab: 'TWO' });
  };

  // An effect event reads the current values without being a dependency. The effect below can
  // therefore keep its empty list and report the opening on mount, not after each change of `data`
  // or `animStep`.
  const trackOpened = useEffectEvent(() => track('LEADERBOARD_END_GAME_LOADED'));
  useEffect(() => trackOpened(), []);
  useRanks(userJoinedId);
  useSpokenResult(userJoinedId, animStep >= STEP.RANK);
  // Serves both the button of the error view and `useRetry`, so a manual and an automatic retry
  // request the same data.
  const retryGames = () => {
    void getLeaderboardGamesResult(userJoinedId);
    // The number of games left has probably failed to load, too.
    if (tournamentId) {
      void getTournamentDetails({ tournamentId, source: LB_DETAIL_SOURCE.END_GAME });
    }
  };
  const retryRanks = () => void getLeaderboardEndGameRanks(userJoinedId);
  useRetry(data.leaderboardGamesResultError, retryGames);
  useRetry(data.endGameLeaderboardRanksError, retryRanks);
  useBack(close);
  // Covers games that were loaded before the screen mounted as well as those that arrive later.
  // Once the first step is over, `finishStep(STEP.LOADING)` has no effect, so a reload can't
  // restart the sequence.
  useEffect(() => {
    if (data.leaderboardGamesResultLoaded) {
      finishStep(STEP.LOADING);
    }
  }, [data.leaderboardGamesResultLoaded, finishStep]);

  // An entry has no rank if its only game so far was cancelled. Then the player can just play again.
  const hasScore = data.leaderboardGamesResult.some(
    ({ type }) => type === USER_GAME_RESULT_TYPE.GAME_PLAYED,
  );
  // The parts overlap on purpose: the games stay mounted in steps 1 to 3, and the lower part
  // appears from step 2 on. `MiniLeaderboard` mounts only when the ranks are loaded, and its first
  // spring is what ends step 2. The close button is the last child, so it is drawn over the other
  // parts and works in every step.
  return (
    <View style={styles.screen}>
      <LottieView source={bgStarLoop} autoPlay loop style={styles.stars} />
      {animStep === STEP.LOADING &&
        (data.leaderboardGamesResultError ? (
          <ErrorView
            flowName="leaderboardEndGame::GamesResultError"
            retry={retryGames}
            containerStyles={styles.error}
          />
        ) : (
          <Spinner />
        ))}
      {animStep >= STEP.GAMES && animStep < STEP.NEIGHBOURS && (
        <GameResult
          userGamePlayedInfo={data.leaderboardGamesResult}
          animStep={animStep}
          finishStep={finishStep}
        />
      )}
      {animStep >= STEP.RANK &&
        (data.endGameLeaderboardRanksLoaded ? (
          <MiniLeaderboard
            rankList={data.endGameLeaderboardRanks}
            userJoinedId={userJoinedId}
            tournamentId={tournamentId}
            animStep={animStep}
            finishStep={finishStep}
          />
        ) : !hasScore ? (
          <ScreenFooter tournamentId={tournamentId} showTimer source="EndGame" />
        ) : (
          <View style={styles.belowGames}>
            {data.endGameLeaderboardRanksError ? (
              <ErrorView
                flowName="leaderboardEndGame::RanksError"
                retry={retryRanks}
                containerStyles={styles.error}
              />
            ) : (
              <Spinner />
            )}
          </View>
        ))}
      <TouchableView accessibilityLabel="Close" hitSlop={8} onPress={close} style={styles.close}>
        <Image source={lobbyImages.close} width={normalize(32)} height={normalize(32)} />
      </TouchableView>
    </View>
  );
}

/** Makes the screen reader say the games, which disappear after a few seconds, and then the rank. */
function useSpokenResult(userJoinedId: string, isRankShown: boolean): void {
  const { leaderboardGamesResult, endGameLeaderboardRanks } = useAppSelector(
    ({ endGameReducer }) => endGameReducer,
  );
  // One string instead of an array, because effects compare dependencies by identity. A new array
  // with the same texts gives an equal string and isn't announced twice. An empty list gives an
  // empty string, which the effect skips.
  const games = leaderboardGamesResult
    .map(({ text }, index) => `Game ${index + 1}: ${text}`)
    .join(', ');
  // Undefined until the list contains the player's own entry.
  const rank = endGameLeaderboardRanks.find((entry) => entry.userJoinedId === userJoinedId)?.rank;
  useEffect(() => {
    if (games) {
      announce(games);
    }
  }, [games]);
  // Needs both conditions, in whichever order they come true: ranks that arrive during the games
  // stay unspoken until the panel is due. A rank that changes later is announced again.
  useEffect(() => {
    if (isRankShown && rank) {
      announce(`Your leaderboard rank: ${rank}`);
    }
  }, [isRankShown, rank]);
}

/** The server pushes the new ranks after a game. Requests them if they don't arrive in time. */
function useRanks(userJoinedId: string): void {
  useEffect(() => {
    const { leaderboardEndGameRanksTimeout } = ConfigUtils.getLeaderboardConfig();
    // Reads the store when the timer fires, not when the effect runs. A value captured at the
    // start would still say "not loaded" after the push had arrived, and cause a needless request.
    const timer = setTimeout(() => {
      const { endGameLeaderboardRanksLoaded } = rootStore.getState().endGameReducer;
      if (userJoinedId && !endGameLeaderboardRanksLoaded) {
        void getLeaderboardEndGameRanks(userJoinedId);
      }
    }, leaderboardEndGameRanksTimeout || DEFAULT_RANKS_TIMEOUT_MS);
    // Runs on unmount and also when `userJoinedId` changes. Without it, a pending timer could
    // still request ranks for an entry that is no longer on the screen.
    return () => {
      clearTimeout(timer);
      sendAction(END_GAME_ACTIONS.CLEAR_END_GAME_REDUCER);
    };
  }, [userJoinedId]);
}

/**
 * The stars have a fixed size of 1000 by 1000, so `overflow: 'hidden'` on the screen cuts off what
 * sticks out. `belowGames` leaves the upper part free for the games, which are still visible while
 * the ranks load.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: DEFAULT_LOBBY_THEME.endGame.background },
  stars: { position: 'absolute', top: 0, left: 0, width: 1000, height: 1000 },
  error: { justifyContent: 'center', paddingTop: 0, backgroundColor: 'transparent' },
  belowGames: { ...StyleSheet.absoluteFill, top: normalize(280) },
  close: { position: 'absolute', top: normalize(16), right: normalize(16) },
});
