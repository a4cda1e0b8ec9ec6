import { APP_CONFIG } from '@app/config/appConfig';
import { WS_URL } from '@app/config/environment';
import { useEffect } from 'react';
import { gameLobbyVariables } from '../gameLobbyVariables';
import { LobbyWebsocketManager, type SessionSettings } from './LobbyWebsocketManager';

/** Draws nothing: starts the lobby's socket for each new login session, in place of the last one. */
export function LobbyWsHandler({ sessionId }: { sessionId: string | undefined }): null {
  useEffect(() => {
    if (sessionId) {
      gameLobbyVariables.lobbyConnection?.disposeWS();
      gameLobbyVariables.lobbyConnection = startSession(sessionId);
    }
  }, [sessionId]);
  return null;
}

function startSession(sessionId: string): LobbyWebsocketManager {
  const builtIn = APP_CONFIG.common.gameLobby;
  const fromFile = gameLobbyVariables.AppConfig?.common?.gameLobby;
  const setting = (key: keyof SessionSettings) => fromFile?.[key] ?? builtIn[key];
  return new LobbyWebsocketManager(`${WS_URL}?connect.sid=${sessionId}`, {
    pingThreshold: setting('pingThreshold'),
    pingDuration: setting('pingDuration'),
    maxConsecutivePingMisses: setting('maxConsecutivePingMisses'),
    allowedConsecutivePingMisses: setting('allowedConsecutivePingMisses'),
    socketAutoReconnInterval: setting('socketAutoReconnInterval'),
  });
}
