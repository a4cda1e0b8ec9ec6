import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { lobbySettings } from '@app/store/appSettings';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { createStateHolder } from '@device/tools/stateHolder';
import { MixpanelEvents } from '../events';

/** How the dialog for a weak link looks before the join. */
export interface LinkCheckState {
  isVisible: boolean;
  buttonDisable: boolean;
  /** A retry countdown runs. */
  retrying: boolean;
  /** Too many retries: only the lobby is left. */
  retryCrossed: boolean;
}

/** Between two looks at the link while the player waits for it. */
const RECHECK_PAUSE = 500;

/** Nothing is joined over a link that may not carry the game. */
export class ConnectionCheck {
  readonly state = createStateHolder<LinkCheckState>({
    isVisible: false,
    buttonDisable: false,
    retrying: false,
    retryCrossed: false,
  });
  private retryCount = 0;
  private recheck: ReturnType<typeof setTimeout> | undefined;

  constructor(
    /** Whether the player still waits for his join. */
    private readonly shouldContinue: () => boolean,
    private readonly onGood: () => void,
  ) {}

  /** For a press on Play; the retries of a new search count from nothing. */
  start(): void {
    this.retryCount = 0;
    this.state.update({ isVisible: false, retrying: false });
    this.checkConnection();
  }

  private readonly checkConnection = (): void => {
    clearTimeout(this.recheck);
    const { lobbyConnection } = gameLobbyVariables;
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
    const answer = { retryCount, isConnected, uniqueId, pingPongRtt, joinApiThreshold };
    mixpanelEvent(MixpanelEvents.WS_CONNECTION, answer);
    Logger.writeLogsForMatchmaking('MATCHMAKING - WS_CONNECTION', answer);
    if (!this.shouldContinue()) {
      return;
    }
    const { retrying, retryCrossed } = this.state.get();
    if (!isConnected || pingPongRtt > joinApiThreshold) {
      this.state.update({ isVisible: true, buttonDisable: false });
      if (retrying) {
        this.recheck = setTimeout(this.checkConnection, RECHECK_PAUSE);
      }
    } else if (!retryCrossed) {
      this.state.update({ isVisible: false, retrying: false });
      this.onGood();
    }
  }

  readonly retry = (): void => {
    this.retryCount += 1;
    this.state.update({ buttonDisable: true, retrying: true });
    this.checkConnection();
  };

  readonly onTimerEnd = (): void => {
    clearTimeout(this.recheck);
    const retryCrossed = this.retryCount > lobbySettings().beforeJoinApiRetryCount;
    // A link that never answered has left the buttons busy.
    this.state.update({ retrying: false, buttonDisable: false, retryCrossed });
  };
}
