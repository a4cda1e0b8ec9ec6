import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { searchAgain } from '@app/gametable/dialogs/opponentForfeit/searchAgain';
import { EmojiWalkthroughController } from '@app/gametable/emoji/EmojiWalkthroughController';
import { clearTable } from '@app/gametable/leaveTable';
import { handleSoundOnEnd } from '@app/gametable/stopSounds';
import { backToLobby, replaceScreen } from '@app/navigation/actions';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import type { UserLeaderboardInfo } from '@app/protocol/table/tableSchema';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import { getLeaderboardGamesResult } from '@app/server/leagues';
import { END_GAME_ACTIONS } from '@app/store/actions';
import { isHomeUser } from '@app/store/homeUser';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { findInAreas } from '@platform/core/area';
import { sendAction } from '@platform/core/store';
import { removeGenericProperties } from '@platform/services/analytics/tracking';
import { MixpanelEvents } from '../events';
import { FAIR_PLAY_STATUS, WIN_TYPE_STRING } from '../vocabulary';
import {
  type FairPlayStatus,
  getEndGameScreenDelayFromConfig,
  getFairplayShowDelay,
  getFairplayVerifiedTimeout,
  isFairplayEnabled,
} from './endGameConfig';

const RESULT_NAMES: Readonly<Record<number, string | undefined>> = BATTLE_RESULT_TYPE;

type LeagueUsers = readonly UserLeaderboardInfo[];

/** Analytics properties of a game, which are removed from all later events. */
const GAME_PROPERTIES = [
  'tournamentId',
  'round',
  'battleType',
  'matchId',
  'templateStatus',
  'index',
];

const entryOf = (usersInfo: LeagueUsers) => usersInfo.findLast(({ userId }) => isHomeUser(userId));

/** Returns the id of the player's league entry, or "" if there is none. */
const getUserJoinedIdFromLeaderboardUsersInfo = (usersInfo: LeagueUsers): string =>
  entryOf(usersInfo)?.userJoinedId ?? '';

/** Whether the game doesn't count, so that the player searches for a new opponent at once. */
const isCasaActive = (usersInfo: LeagueUsers): boolean => entryOf(usersInfo)?.CASA ?? false;

/**
 * Plays the steps between the result of a game and the next screen, with a pause before each step:
 * 1. The outcome of the fair play check, if the check is enabled. After a violation no other step
 *    follows.
 * 2. The celebration, if it is enabled.
 * 3. The result screen. After a league game, the screen with the new rank.
 *
 * Cancelled games have no check, and a cancelled battle has no celebration either. A league game
 * that doesn't count leads to the next search instead. The returned function stops before the next
 * step.
 */
export function handleGameEndResult(
  setResultScreen: (isShown: boolean) => void,
  resultType: number,
  isLeaderboard: boolean,
  leaderboardUsersInfo: LeagueUsers,
  { tournamentId }: MatchmakingParams,
  setShowGratification: (isShown: boolean) => void,
  setFairplayStatus: (status: FairPlayStatus) => void,
): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const after = (delay: number, step: () => void) => {
    timer = setTimeout(step, delay);
  };
  const userJoinedId = getUserJoinedIdFromLeaderboardUsersInfo(leaderboardUsersInfo);

  const handleResultForBattleType = () => {
    if (isLeaderboard) {
      openLeagueEnd(userJoinedId, tournamentId);
    } else {
      setResultScreen(true);
    }
  };

  const handleEndGameGratificationAndNavigation = () => {
    const { showEndGameScreenGratification = false, gameEndGratificationDelay } =
      rootStore.getState().gameTable.gameConfig;
    setShowGratification(showEndGameScreenGratification);
    if (!showEndGameScreenGratification) {
      handleResultForBattleType();
      return;
    }
    const delay =
      gameEndGratificationDelay?.[WIN_TYPE_STRING[resultType] ?? ''] ??
      gameEndGratificationDelay?.DEFAULT ??
      getEndGameScreenDelayFromConfig();
    after(Number(delay), handleResultForBattleType);
  };

  const handleFairplayCheckAndContinue = () => {
    setFairplayStatus(FAIR_PLAY_STATUS.VERIFIED);
    after(getFairplayVerifiedTimeout(), handleEndGameGratificationAndNavigation);
  };

  handleSoundOnEnd();
  mixpanelEvent(MixpanelEvents.GAME_END, {
    resultType: RESULT_NAMES[resultType],
    isContest: isContest(),
    emojiUsed: EmojiWalkthroughController.getInstance().emojiTappedInGame,
    matchId: gameTableVariables.BattleId,
    isLeaderboard,
    ...(isLeaderboard && { userJoinedId, leaderboardTournamentId: tournamentId }),
  });
  removeGenericProperties(GAME_PROPERTIES);

  if (resultType === BATTLE_RESULT_TYPE.KICKED_OUT) {
    after(getFairplayShowDelay(), () => setFairplayStatus(FAIR_PLAY_STATUS.VIOLATED_HARD));
  } else if (resultType === BATTLE_RESULT_TYPE.SOFT_KICK_OUT) {
    after(getFairplayShowDelay(), () => setFairplayStatus(FAIR_PLAY_STATUS.VIOLATED_SOFT));
  } else if (isLeaderboard && isCasaActive(leaderboardUsersInfo)) {
    // The dialog about the opponent's forfeit starts this search earlier, if it is open.
    after(getEndGameScreenDelayFromConfig(), () => searchAgain(tournamentId ?? ''));
  } else {
    if (isLeaderboard && userJoinedId) {
      void getLeaderboardGamesResult(userJoinedId);
      sendAction(END_GAME_ACTIONS.UPDATE_RECORD_LB_END_GAME_RANKS, true);
    }
    const isCancelled = resultType === BATTLE_RESULT_TYPE.CANCELLED;
    if (isFairplayEnabled() && !isCancelled) {
      after(getFairplayShowDelay(), handleFairplayCheckAndContinue);
    } else {
      // The result screen tells that the fee is refunded. Leagues have no such screen.
      const next =
        isCancelled && !isLeaderboard
          ? handleResultForBattleType
          : handleEndGameGratificationAndNavigation;
      after(getEndGameScreenDelayFromConfig(), next);
    }
  }
  return () => clearTimeout(timer);
}

function isContest(): boolean {
  const { cashGame, gameSearch } = rootStore.getState();
  const battle = cashGame.battles[gameSearch.gameState.battleTemplate?.templateId ?? ''];
  return battle?.battleType === BATTLE_TYPE.CONTEST;
}

function openLeagueEnd(
  userJoinedId: string,
  tournamentId: MatchmakingParams['tournamentId'],
): void {
  clearTable();
  if (findInAreas('screens', ROUTE_NAMES.LeaderboardEndGame)) {
    replaceScreen(ROUTE_NAMES.LeaderboardEndGame, { userJoinedId, tournamentId });
  } else {
    backToLobby({ tab: 'TWO' });
  }
}
