import { playerLifetime } from '@platform/core/lifetime';

/** The lobby's socket session as the rest of the app uses it. */
export interface LobbyConnection {
  /** Dropped while the connection is not open. */
  sendMessage(type: number, payload?: object): void;
  /** Pings at once and calls back with the answer, however late it comes. */
  checkIfAlive(
    callback: (isConnected: boolean, pingPongRtt: number, uniqueId?: string) => void,
  ): void;
  reconnectWS(): void;
  /** A `CLOSE_TYPE` code; all but the final one lead to a new connection. */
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
