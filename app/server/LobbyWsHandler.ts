import { WS_URL } from '@app/config/environment';
import { lobbySettings } from '@app/store/appSettings';
import { endLobbyConnection, lobbyHolder } from '@app/store/lobbyConnection';
import { useEffect } from 'react';
import { LobbyWebsocketManager } from './LobbyWebsocketManager';

/**
 * Renders nothing. Opens the connection to the lobby server for each new session, and closes that of
 * the previous session.
 */
export function LobbyWsHandler({ sessionId }: { sessionId: string | undefined }): null {
  useEffect(() => {
    if (sessionId) {
      endLobbyConnection();
      lobbyHolder.lobbyConnection = new LobbyWebsocketManager(
        `${WS_URL}?connect.sid=${sessionId}`,
        lobbySettings,
      );
    }
  }, [sessionId]);
  return null;
}
