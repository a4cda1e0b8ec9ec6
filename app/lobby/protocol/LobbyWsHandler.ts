import { lobbySettings } from '@app/config/appSettings';
import { WS_URL } from '@app/config/environment';
import { useEffect } from 'react';
import { gameLobbyVariables } from '../gameLobbyVariables';
import { LobbyWebsocketManager } from './LobbyWebsocketManager';

/** Draws nothing: starts the lobby's socket for each new login session, in place of the last one. */
export function LobbyWsHandler({ sessionId }: { sessionId: string | undefined }): null {
  useEffect(() => {
    if (sessionId) {
      gameLobbyVariables.lobbyConnection?.disposeWS();
      gameLobbyVariables.lobbyConnection = new LobbyWebsocketManager(
        `${WS_URL}?connect.sid=${sessionId}`,
        lobbySettings(),
      );
    }
  }, [sessionId]);
  return null;
}
