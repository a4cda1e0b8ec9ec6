import { WS_URL } from '@app/config/environment';
import { lobbySettings } from '@app/store/appSettings';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { endLobbyConnection } from '@app/store/lobbyConnection';
import { useEffect } from 'react';
import { LobbyWebsocketManager } from './LobbyWebsocketManager';

/** Draws nothing: starts the lobby's socket for each new login session, in place of the last one. */
export function LobbyWsHandler({ sessionId }: { sessionId: string | undefined }): null {
  useEffect(() => {
    if (sessionId) {
      endLobbyConnection();
      gameLobbyVariables.lobbyConnection = new LobbyWebsocketManager(
        `${WS_URL}?connect.sid=${sessionId}`,
        lobbySettings,
      );
    }
  }, [sessionId]);
  return null;
}
