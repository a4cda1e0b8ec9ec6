import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { lobbySettings } from '@app/store/appSettings';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { createStateHolder } from '@device/tools/stateHolder';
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

interface SearchState {
  /**
   * `linking` until the link is good enough, `joining` until the join goes out, `joined` until the
   * server searches; `ended` without a match, when nothing has been asked for since.
   */
  phase: 'linking' | 'joining' | 'joined' | 'searching' | 'ended';
  /** The player has said no; as long as it stands, nothing is joined. */
  isLeaving: boolean;
  /** The link was gone for too long; a match that is found then is not played. */
  hasLostSeat: boolean;
  /** The player is elsewhere by now. */
  isOver: boolean;
  linkCheck: LinkCheck;
}

const initialState: SearchState = {
  phase: 'linking',
  isLeaving: false,
  hasLostSeat: false,
  isOver: false,
  linkCheck: { isVisible: false, buttonDisable: false, retrying: false, retryCrossed: false },
};

/** The server may search for the player, and have taken his fee. */
export const mayRun = ({ phase }: SearchState): boolean =>
  phase === 'joined' || phase === 'searching';

/** Between two looks at the link while the player waits for it. */
const RECHECK_PAUSE = 500;

/** One stay on the search screen. Nothing is joined after the player has said no. */
export class SearchSession {
  readonly state = createStateHolder(initialState);
  /** Settled once the last join has been answered. */
  joining: Promise<void> = Promise.resolve();
  private retryCount = 0;
  private recheck: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly join: (session: SearchSession) => Promise<void>) {}

  /** The player has neither taken back his press on Play nor lost his seat. */
  readonly isJoinWanted = (): boolean => {
    const { isLeaving, hasLostSeat } = this.state.get();
    return !isLeaving && !hasLostSeat;
  };

  /** Looks at the link and joins when it is good enough. */
  start(): void {
    const { phase } = this.state.get();
    this.state.update({ isLeaving: false, phase: phase === 'ended' ? 'linking' : phase });
    this.checkLink();
  }

  private readonly checkLink = (): void => {
    clearTimeout(this.recheck);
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
    if (!this.isJoinWanted()) {
      return;
    }
    const { linkCheck } = this.state.get();
    if (!isConnected || pingPongRtt > joinApiThreshold) {
      this.show({ isVisible: true, buttonDisable: false });
      if (linkCheck.retrying) {
        this.recheck = setTimeout(this.checkLink, RECHECK_PAUSE);
      }
    } else if (!linkCheck.retryCrossed) {
      this.show({ isVisible: false, retrying: false });
      this.advance('linking', 'joining');
      this.joining = this.join(this);
    }
  }

  readonly retryLink = (): void => {
    this.retryCount += 1;
    this.show({ buttonDisable: true, retrying: true });
    this.checkLink();
  };

  readonly onRetryTimerEnd = (): void => {
    clearTimeout(this.recheck);
    const retryCrossed = this.retryCount > lobbySettings().beforeJoinApiRetryCount;
    // A link that never answered has left the buttons busy.
    this.show({ retrying: false, buttonDisable: false, retryCrossed });
  };

  onJoin(): void {
    this.advance('joining', 'joined');
  }

  /** Unless the server searches already, since another window has asked for it. */
  private advance(from: SearchState['phase'], to: SearchState['phase']): void {
    if (this.state.get().phase === from) {
      this.state.update({ phase: to });
    }
  }

  onSearching(): void {
    this.state.update({ phase: 'searching' });
  }

  /** Without a match. The retries of a new search count from nothing. */
  onEnd(): void {
    this.retryCount = 0;
    this.state.update({ phase: 'ended' });
  }

  onSeatLost(): void {
    this.state.update({ hasLostSeat: true });
  }

  /** The player wants out: an answer that is still on its way joins nothing. */
  requestLeave(): void {
    clearTimeout(this.recheck);
    this.state.update({ isLeaving: true });
    this.show({ isVisible: false });
  }

  /** A match was found all the same, or the server doesn't let him go. */
  withdrawLeave(): void {
    this.state.update({ isLeaving: false });
  }

  private show(change: Partial<LinkCheck>): void {
    this.state.update({ linkCheck: { ...this.state.get().linkCheck, ...change } });
  }

  dispose(): void {
    this.state.update({ isOver: true });
    clearTimeout(this.recheck);
  }
}
