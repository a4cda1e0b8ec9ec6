import { addressForLog, Logger } from '@app/connection/battleLog';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { useEffect } from 'react';
import { getTableSetting } from '../config';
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
    gameTableVariables.GameTableWebsocketManager.disposeWS();
    gameTableVariables.GameTableWebsocketManager = null;
  }
  const settings = [
    getTableSetting('pingThreshold'),
    getTableSetting('pingDuration'),
    getTableSetting('maxConsecutivePingMisses'),
  ] as const;
  Logger.write('GAME TABLE WS CONNECTION INITIATED', ...settings, address);
  gameTableVariables.GameTableWebsocketManager = new GameTableWebSocketManager(
    battleURL,
    ...settings,
    getTableSetting('socketAutoReconnInterval'),
  );
}
