import { addressForLog, Logger } from '@app/connection/battleLog';
import { appSetting } from '@app/store/appSettings';
import { gameLifetime } from '@app/store/table/currentGame';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { useEffect } from 'react';
import { extractBattleIdFromWsUrl } from '../screen/battleId';
import { GameTableWebSocketManager } from './GameTableWebSocketManager';

/** Opens the connection of each new battle. Leaving the screen leaves the connection alone. */
export function GameTableWsHandler({ battleURL }: { battleURL: string }) {
  useEffect(() => {
    if (battleURL) {
      openConnection(battleURL);
    }
  }, [battleURL]);
  return null;
}

export function openConnection(battleURL: string): void {
  const address = addressForLog(battleURL);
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
