import { Lifetime } from '@device/tools/lifetime';
import { playerLifetime } from '@platform/core/lifetime';

/** Ends when the player leaves the table, signs out, or enters the next game. */
export const gameLifetime = new Lifetime();

playerLifetime.onEnd(() => gameLifetime.end());

/** The connection to the table server, as other folders use it. */
export interface TableConnection {
  sendMessage(payload: object, type: number): void;
  /** `code` is a `CLOSE_TYPE`. It decides whether the connection ends or is replaced. */
  close(code?: number): void;
  disposeWS(): void;
  /**
   * Call this when the lobby server reports that the player has no game. If the table's connection
   * is open, the result will arrive there. If not, and the next connection fails too, the player
   * returns to the lobby and sees the reason.
   */
  onGameGone(reason?: string): void;
  /** Latency in milliseconds; undefined until the current connection has replied to a ping. */
  getP99(): number | undefined;
}

interface CurrentGame {
  HomePlayerId: number;
  BattleId: string;
  GameTableWebsocketManager: TableConnection | null;
}

export const currentGame = gameLifetime.createResettable(
  (): CurrentGame => ({
    HomePlayerId: 0,
    BattleId: '',
    GameTableWebsocketManager: null,
  }),
);

gameLifetime.onEnd(() => currentGame.GameTableWebsocketManager?.disposeWS());
