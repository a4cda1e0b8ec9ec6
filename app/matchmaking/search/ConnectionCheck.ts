import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { lobbySettings } from '@app/store/appSettings';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { createAwayCheck } from '@device/phone/absence';
import { createStateHolder } from '@device/tools/stateHolder';
import { MixpanelEvents } from '../events';

/** State of `BeforeJoinApiNetworkModal`. */
export interface ConnectionCheckState {
  isVisible: boolean;
  buttonDisable: boolean;
  /** The countdown of a retry is running. */
  retrying: boolean;
  /** The player has used all retries, and can only return to the lobby. */
  retryCrossed: boolean;
}

/** Pause between two checks during a retry. */
const RECHECK_DELAY_MS = 500;

/**
 * Checks the connection to the lobby server before a join, because the join takes the entry fee.
 * Calls `onGood` once the connection is good enough for a game.
 *
 * - `start` sends a ping. The connection is good if its latency, the median of the last three round
 *   trips, is at most `joinApiPingThreshold` (1500 ms). Otherwise a dialog opens.
 * - `retry` checks again every 500 ms until the countdown in the dialog ends
 *   (`beforeJoinApiReconnTimer`, 20 s).
 * - After more than `beforeJoinApiRetryCount` (1) retries, only the way back to the lobby is left.
 * - If the player was away in the meantime, the dialog opens, too, so that the player has to press again.
 *
 * The values in brackets are the defaults of `appConfig`.
 */
export class ConnectionCheck {
  readonly state = createStateHolder<ConnectionCheckState>({
    isVisible: false,
    buttonDisable: false,
    retrying: false,
    retryCrossed: false,
  });
  private retryCount = 0;
  /** Returns whether the player has been away for a longer time since the last `start` or `retry`. */
  wasAway = createAwayCheck();
  private recheck: ReturnType<typeof setTimeout> | undefined;

  constructor(
    /** Returns whether the player is still waiting for the join. */
    private readonly shouldContinue: () => boolean,
    private readonly onGood: () => void,
  ) {}

  /** Starts the check for a new search, and resets the number of retries. */
  start(): void {
    this.retryCount = 0;
    this.wasAway = createAwayCheck();
    this.state.update({ isVisible: false, retrying: false, retryCrossed: false });
    this.checkConnection();
  }

  private readonly checkConnection = (): void => {
    clearTimeout(this.recheck);
    const { lobbyConnection } = lobbyHolder;
    if (lobbyConnection) {
      lobbyConnection.checkIfAlive((isConnected, pingPongRtt, uniqueId) =>
        this.onAnswer(isConnected, pingPongRtt, uniqueId),
      );
    } else {
      this.onAnswer(false, 0);
    }
  };

  private onAnswer(isConnected: boolean, pingPongRtt: number, uniqueId?: string): void {
    const joinApiThreshold = lobbySettings().joinApiPingThreshold;
    const { retryCount } = this;
    const result = { retryCount, isConnected, uniqueId, pingPongRtt, joinApiThreshold };
    mixpanelEvent(MixpanelEvents.WS_CONNECTION, result);
    Logger.writeLogsForMatchmaking('MATCHMAKING - WS_CONNECTION', result);
    if (!this.shouldContinue()) {
      return;
    }
    const { retrying, retryCrossed } = this.state.get();
    if (this.wasAway()) {
      this.state.update({ isVisible: true, buttonDisable: false, retrying: false });
    } else if (!isConnected || pingPongRtt > joinApiThreshold) {
      this.state.update({ isVisible: true, buttonDisable: false });
      if (retrying) {
        this.recheck = setTimeout(this.checkConnection, RECHECK_DELAY_MS);
      }
    } else if (!retryCrossed) {
      this.state.update({ isVisible: false, retrying: false });
      this.onGood();
    }
  }

  readonly retry = (): void => {
    this.retryCount += 1;
    this.wasAway = createAwayCheck();
    this.state.update({ buttonDisable: true, retrying: true });
    this.checkConnection();
  };

  readonly onTimerEnd = (): void => {
    clearTimeout(this.recheck);
    const retryCrossed = this.retryCount > lobbySettings().beforeJoinApiRetryCount;
    // The buttons are still disabled if the server has not replied since `retry`.
    this.state.update({ retrying: false, buttonDisable: false, retryCrossed });
  };
}
