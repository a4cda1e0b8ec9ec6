import { trackInBothServices } from '@app/config/analytics';
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { closeConnection } from '@app/gametable/protocol/actions';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import { BATTLE_RESULT_TYPE, PLAYER_STATE } from '@app/protocol/table/vocabulary';
import { getTournamentDetails, LB_DETAIL_SOURCE } from '@app/server/leagues';
import { GAME_TABLE_ACTIONS } from '@app/store/actions';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { SOCKET_CLOSE_END_GAME } from '@app/store/table/hops';
import { sendAction } from '@platform/core/store';
import { useEffect, useState } from 'react';
import { FAIR_PLAY_STATUS } from '../vocabulary';
import {
  type FairPlayStatus,
  getEndGameScreenDelayFromConfig,
  isFairplayEnabled,
} from './endGameConfig';
import { handleGameEndResult } from './handleGameEndResult';
import { handleGameEndUpsell } from './handleGameEndUpsell';
import { ownResultOf } from './ownResult';
import { useNetworkEnd } from './useNetworkEnd';

const { NO_RESULT, CANCELLED, KICKED_OUT, SOFT_KICK_OUT } = BATTLE_RESULT_TYPE;
const { RUNNING, FINISHED } = GAME_STATES_ENUM;

/**
 * Waits for the end of the game and returns what to show above the board.
 *
 * The table server first ends the game (`endGameReason`) and then sends the result. In between, a
 * loader for the fair play check may be visible. The result starts the steps of
 * `handleGameEndResult`, unless a lost connection has ended the game: then `useNetworkEnd` opens a
 * dialog instead.
 */
export function useEndGame(matchmakingParams: MatchmakingParams) {
  const [isResultScreen, setResultScreen] = useState(false);
  const [upsellBattleIds, setUpsellBattleIds] = useState<readonly number[]>([]);
  const [showFirstWithdrawal, setShowFirstWithdrawal] = useState(false);
  const [awaitingResult, setAwaitingResult] = useState(false);
  const [showGratification, setShowGratification] = useState(false);
  const [fairplayStatus, setFairplayStatus] = useState<FairPlayStatus>(FAIR_PLAY_STATUS.NONE);

  const resultType = useAppSelector((state) => ownResultOf(state).resultType ?? NO_RESULT);
  const bonusPoints = useAppSelector((state) => ownResultOf(state).bonusPoints ?? 0);
  const isOver = useAppSelector(({ gameTable: { gameState, endGame } }) => {
    const wasPlayed = gameState.gameState === RUNNING || gameState.gameState === FINISHED;
    return wasPlayed && Boolean(endGame.endGameReason);
  });
  const hasForfeited = useAppSelector(
    ({ gameTable: { players, userInfo } }) =>
      players[userInfo.playerId ?? 0]?.playerState === PLAYER_STATE.FORFEIT,
  );
  const isLeague = matchmakingParams.battleType === BATTLE_TYPE.LEADERBOARD;
  const hasNetworkDialog = useNetworkEnd();
  const canBeChecked = isOver && !hasNetworkDialog && resultType !== CANCELLED;

  useEffect(() => {
    if (!canBeChecked || !isFairplayEnabled()) {
      return;
    }
    const timer = setTimeout(
      () => setFairplayStatus((status) => (status === 'NONE' ? 'LOADING' : status)),
      getEndGameScreenDelayFromConfig(),
    );
    return () => clearTimeout(timer);
  }, [canBeChecked]);

  useEffect(() => {
    if (hasForfeited && isLeague) {
      setAwaitingResult(true);
    }
  }, [hasForfeited, isLeague]);

  useEffect(() => {
    const selfPlayerEndGameInfo = ownResultOf(rootStore.getState());
    const isKickedOut = resultType === KICKED_OUT || resultType === SOFT_KICK_OUT;
    if (resultType === NO_RESULT || isKickedOut || selfPlayerEndGameInfo.gameEndSubType) {
      return;
    }
    const { tournamentId } = matchmakingParams;
    if (!isLeague) {
      void handleGameEndUpsell({
        resultType,
        selfPlayerEndGameInfo,
        setUpsellBattleIds,
        setShowFirstWithdrawal,
      });
    } else if (tournamentId) {
      void getTournamentDetails({ tournamentId, source: LB_DETAIL_SOURCE.END_GAME });
    }
  }, [resultType, isLeague, matchmakingParams]);

  useEffect(() => {
    if (resultType === NO_RESULT || hasNetworkDialog) {
      return;
    }
    const { leaderboardInfo } = rootStore.getState().gameTable.gameResult;
    return handleGameEndResult(
      setResultScreen,
      resultType,
      isLeague,
      leaderboardInfo?.usersInfo ?? [],
      matchmakingParams,
      setShowGratification,
      setFairplayStatus,
    );
  }, [resultType, isLeague, matchmakingParams, hasNetworkDialog]);

  useEffect(() => {
    if (isResultScreen) {
      return handleResultScreen();
    }
  }, [isResultScreen]);

  return {
    isResultScreen,
    upsellBattleIds,
    showFirstWithdrawal,
    resultType,
    bonusPoints,
    awaitingResult,
    showGratification,
    fairplayStatus,
  };
}

/**
 * Call this when the result screen opens. The connection to the table closes after a while, or when
 * the returned function is called because the player leaves the screen.
 */
function handleResultScreen(): () => void {
  sendAction(GAME_TABLE_ACTIONS.END_GAME_SCREEN_VISIBLE, true);
  // The dialog closes automatically if the server has no offer for the prize.
  updateGameTableModal(GAME_TABLE_MODAL.SUPERBOOST, {});
  const { resultType, winAmount, showReinvest, dcsAmount } = ownResultOf(rootStore.getState());
  const view = { resultType, winAmount, showReinvest, dcsAmount };
  trackInBothServices('GST_GAME_END_SCREEN_VIEW', view);

  const connection = gameTableVariables.GameTableWebsocketManager;
  let isPending = true;
  const close = () => {
    // The next game may already have its own connection, which has to stay open.
    if (isPending && gameTableVariables.GameTableWebsocketManager === connection) {
      closeConnection(CLOSE_TYPE.NO_RECONN);
    }
    isPending = false;
  };
  const timer = setTimeout(close, SOCKET_CLOSE_END_GAME);
  return () => {
    clearTimeout(timer);
    close();
  };
}
