import { Logger, urlForLog } from '@app/connection/battleLog';
import { resumeGameHere } from '@app/server/matchStatus';
import { appSetting } from '@app/store/appSettings';
import { rootStore } from '@app/store/rootStore';
import { gameLifetime } from '@app/store/table/currentGame';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { dispatchAction } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { useEffect } from 'react';
import { CloseConnectionAndNavigateToLobby } from '../leaveTable';
import { extractBattleIdFromWsUrl } from '../screen/battleId';
import { GameTableWebSocketManager } from './GameTableWebSocketManager';

/** Opens the connection of each new battle. Leaving the screen leaves the connection alone. */
export function GameTableWsHandler({ battleURL }: { battleURL: string }) {
  useEffect(() => {
    if (battleURL) {
      openConnection(battleURL);
    }
  }, [battleURL]);
  useEffect(() => {
    const { battleURL: address, message } = rootStore.getState().gameSearch.gameState;
    if (!address) {
      leaveCancelledMatch(message?.message);
    }
  }, []);
  return null;
}

/** It was called off while the screen was being opened. */
function leaveCancelledMatch(reason?: string): void {
  CloseConnectionAndNavigateToLobby();
  dispatchAction(fetchCurrentBalanceAction());
  if (reason) {
    showToastMessage(reason);
  }
  // He may be searching again.
  resumeGameHere();
}

export function openConnection(battleURL: string): void {
  const address = urlForLog(battleURL);
  if (gameTableVariables.GameTableWebsocketManager) {
    Logger.write('GAME TABLE WS ALREADY EXIST, DISPOSING AND CREATING NEW :: ', address);
  }
  gameLifetime.end();
  gameTableVariables.BattleId = extractBattleIdFromWsUrl(battleURL);
  const settings = appSetting(({ common }) => common.gameTable);
  const { pingThreshold, pingDuration, maxConsecutivePingMisses } = settings;
  Logger.write('DATA ', 'GameUrl', address);
  Logger.write(
    'GAME TABLE WS CONNECTION INITIATED',
    pingThreshold,
    pingDuration,
    maxConsecutivePingMisses,
    address,
  );
  gameTableVariables.GameTableWebsocketManager = new GameTableWebSocketManager(battleURL, settings);
}
