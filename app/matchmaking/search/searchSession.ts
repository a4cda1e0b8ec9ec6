import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { lobbySettings } from '@app/store/appSettings';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { MixpanelEvents } from '../events';

/** How the dialog for a weak link looks before the join. */
export interface LinkCheck {
  isVisible: boolean;
  buttonDisable: boolean;
  /** A retry countdown runs. */
  retrying: boolean;
  /** Too many retries: only the lobby is left. */
  retryCrossed: boolean;
}

const CLEAR: LinkCheck = {
  isVisible: false,
  buttonDisable: false,
  retrying: false,
  retryCrossed: false,
};

/** Between two looks at the link while the player waits for it. */
const RECHECK_PAUSE = 500;

/**
 * One stay on the search screen: the look at the link, then the join, and what the player has
 * declined in the meantime. Nothing is joined after he has said no.
 */
export class SearchSession {
  linkCheck = CLEAR;
  /** False once the link was gone for too long; a match that is found then is not played. */
  tableNavigationAllowed = true;
  /** The server searches, or has searched, for this join. */
  searchingSeen = false;
  /** Settled once the last join has been answered. */
  joining: Promise<void> = Promise.resolve();
  /** The player has said no; as long as it stands, nothing is joined. */
  leaveRequested = false;
  /** The player is elsewhere by now. */
  isOver = false;
  /** It ended without a match, and nothing has been asked for since. */
  isTimedOut = false;
  /** The server may search for the player, as far as this stay knows. */
  hasJoined = false;
  private retryCount = 0;
  private joinAllowed = true;
  private recheck: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly join: (session: SearchSession) => Promise<void>,
    private readonly onLinkCheck: (linkCheck: LinkCheck) => void,
  ) {}

  /** Looks at the link and joins when it is good enough. */
  checkNetworkStatus = (): void => {
    clearTimeout(this.recheck);
    this.isTimedOut = false;
    const { lobbyConnection } = gameLobbyVariables;
    if (lobbyConnection) {
      lobbyConnection.checkIfAlive((isConnected, pingPongRtt, uniqueId) =>
        this.onLinkAnswer(isConnected, pingPongRtt, uniqueId),
      );
    } else {
      this.onLinkAnswer(false, 0);
    }
  };

  private onLinkAnswer(isConnected: boolean, pingPongRtt: number, uniqueId?: string): void {
    const joinApiThreshold = lobbySettings().joinApiPingThreshold;
    const { retryCount } = this;
    const answer = { retryCount, isConnected, uniqueId, pingPongRtt, joinApiThreshold };
    mixpanelEvent(MixpanelEvents.WS_CONNECTION, answer);
    Logger.writeLogsForMatchmaking('MATCHMAKING - WS_CONNECTION', answer);
    if (this.leaveRequested || !this.tableNavigationAllowed) {
      return;
    }
    if (!isConnected || pingPongRtt > joinApiThreshold) {
      this.show({ isVisible: true, buttonDisable: false });
      if (this.linkCheck.retrying) {
        this.recheck = setTimeout(this.checkNetworkStatus, RECHECK_PAUSE);
      }
      return;
    }
    if (this.joinAllowed) {
      this.show({ isVisible: false, retrying: false });
      this.hasJoined = true;
      this.joining = this.join(this);
    }
  }

  retry = (): void => {
    this.retryCount += 1;
    this.show({ buttonDisable: true, retrying: true });
    this.checkNetworkStatus();
  };

  onRetryTimerEnd = (): void => {
    clearTimeout(this.recheck);
    const retryCrossed = this.retryCount > lobbySettings().beforeJoinApiRetryCount;
    this.joinAllowed = !retryCrossed;
    // A link that never answered has left the buttons busy.
    this.show({ retrying: false, buttonDisable: false, retryCrossed });
  };

  /** A new search begins: its retries count from nothing. */
  startOver(): void {
    this.retryCount = 0;
    this.searchingSeen = false;
    this.hasJoined = false;
  }

  /** The player wants out: an answer that is still on its way joins nothing. */
  requestLeave(): void {
    this.leaveRequested = true;
    clearTimeout(this.recheck);
    this.show({ isVisible: false });
  }

  /** A match was found all the same, or the player has thought better of it. */
  withdrawLeave(): void {
    this.leaveRequested = false;
  }

  private show(change: Partial<LinkCheck>): void {
    this.linkCheck = { ...this.linkCheck, ...change };
    this.onLinkCheck(this.linkCheck);
  }

  dispose(): void {
    this.isOver = true;
    clearTimeout(this.recheck);
  }
}
