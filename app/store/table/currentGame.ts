import { Lifetime } from '@device/tools/lifetime';
import { playerLifetime } from '@platform/core/lifetime';

/** One game, from the opening of its connection until the player leaves the table or opens another. */
export const gameLifetime = new Lifetime();

playerLifetime.onEnd(() => gameLifetime.end());

/** The table's socket as its users see it. */
export interface TableConnection {
  sendMessage(payload: object, type: number): void;
  /** A `CLOSE_TYPE` code decides whether the connection ends or is replaced. */
  close(code?: number): void;
  disposeWS(): void;
  /**
   * The lobby's server knows of no game any more. While the table is in touch it tells itself how it
   * ended; else nothing will come, and the player leaves it and hears the reason.
   */
  onGameGone(reason?: string): void;
  /** Nothing before the first answer to a ping. */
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
