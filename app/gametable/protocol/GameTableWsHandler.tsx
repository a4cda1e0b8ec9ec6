/*
 * Connects the table screen to its game: a component without output opens the connection for the
 * battle URL it is given, and leaves for the lobby if the store has no URL on mount. Opening ends
 * the previous game first, then puts the new battle id and the new manager in
 * `gameTableVariables`, where the actions of the table find the connection.
 */
import { Logger, urlForLog } from '@app/connection/battleLog';
import { resumeGameHere } from '@app/server/matchStatus';
import { appSetting } from '@app/store/appSettings';
import { rootStore } from '@app/store/rootStore';
import { gameLifetime } from '@app/store/table/currentGame';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { dataChanged } from '@platform/core/serverData';
import { showToastMessage } from '@platform/core/utils/messages';
import { useEffect } from 'react';
import { CloseConnectionAndNavigateToLobby } from '../leaveTable';
import { extractBattleIdFromWsUrl } from '../screen/battleId';
import { GameTableWebSocketManager } from './GameTableWebSocketManager';

/** Opens the connection of each new game. Unmounting keeps it open: `gameLifetime` closes it. */
export function GameTableWsHandler({ battleURL }: { battleURL: string }) {
  useEffect(() => {
    if (battleURL) {
      openConnection(battleURL);
    }
  }, [battleURL]);
  // Runs once, on mount, and reads the store instead of the prop. A URL that disappears later
  // doesn't lead to the lobby from here.
  useEffect(() => {
    const { battleURL: currentURL, message } = rootStore.getState().gameSearch.gameState;
    if (!currentURL) {
      leaveCancelledMatch(message?.message);
    }
  }, []);
  return null;
}

/** Returns to the lobby, because the match was cancelled while this screen was opening. */
function leaveCancelledMatch(reason?: string): void {
  CloseConnectionAndNavigateToLobby();
  dataChanged('money');
  if (reason) {
    showToastMessage(reason);
  }
  // The player may already have a new search: the server's status opens its screen.
  resumeGameHere();
}

export function openConnection(battleURL: string): void {
  const loggedURL = urlForLog(battleURL);
  if (gameTableVariables.GameTableWebsocketManager) {
    Logger.write('GAME TABLE WS ALREADY EXIST, DISPOSING AND CREATING NEW :: ', loggedURL);
  }
  // Has to come before the assignments below: it closes the connection stored in
  // `gameTableVariables`, which must still be the old one.
  gameLifetime.end();
  gameTableVariables.BattleId = extractBattleIdFromWsUrl(battleURL);
  const settings = appSetting(({ common }) => common.gameTable);
  const { pingThreshold, pingDuration, maxConsecutivePingMisses } = settings;
  Logger.write('DATA ', 'GameUrl', loggedURL);
  Logger.write(
    'GAME TABLE WS CONNECTION INITIATED',
    pingThreshold,
    pingDuration,
    maxConsecutivePingMisses,
    loggedURL,
  );
  gameTableVariables.GameTableWebsocketManager = new GameTableWebSocketManager(battleURL, settings);
}
