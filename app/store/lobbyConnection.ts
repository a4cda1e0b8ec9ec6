import { playerLifetime } from '@platform/core/lifetime';

/** The connection to the lobby server, as other folders use it. */
export interface LobbyConnection {
  /** Drops the message while the connection is not open. */
  sendMessage(type: number, payload?: object): void;
  /** Sends a ping. Calls back when the reply has arrived, or when the connection is lost. */
  checkIfAlive(
    callback: (isConnected: boolean, pingPongRtt: number, uniqueId?: string) => void,
  ): void;
  reconnectWS(): void;
  /** `code` is a `CLOSE_TYPE`. A new connection follows, except after `NO_RECONN`. */
  close(code?: number): void;
  disposeWS(): void;
  getP99(): number | undefined;
}

interface Holder {
  lobbyConnection: LobbyConnection | undefined;
}

export const lobbyHolder = playerLifetime.createResettable(
  (): Holder => ({ lobbyConnection: undefined }),
);

export function endLobbyConnection(): void {
  lobbyHolder.lobbyConnection?.disposeWS();
  lobbyHolder.lobbyConnection = undefined;
}

playerLifetime.onEnd(endLobbyConnection);
