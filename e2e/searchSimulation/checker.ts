/**
 * Finds the mistakes of the app in the random test of searches: it compares what the player wants with
 * what the screen shows and what the server does.
 *
 * **What it knows.** The checker sees more than the app: each press of the player, each join and leave
 * when it leaves the phone and when it reaches the server, and the server's search or game after each
 * step. The app learns of the server's search only from statuses and replies.
 *
 * **What no app could avoid.** Such a fault is listed in `unavoidable` and doesn't fail the test:
 * - The other phone or a restart of the server has changed the search, and no status has reached the
 *   app since. This is an _unseen event_. A call that is sent or on its way at that time may affect
 *   another search than the app expects.
 * - A match is found before a leave can arrive. A lost leave is repeated after 3 s, so the checker
 *   allows 7 s in which the connection works.
 * - The app is closed before it could save what the player has just pressed.
 *
 * **What it can't know.** The checker doesn't know why the app does something. An excuse only says that
 * such an event has happened, not that it has caused the fault. So if a change makes unavoidable faults
 * more frequent, look for a mistake in the app, too. The checker also doesn't know whether the player
 * still wants a search of the other phone, and accepts it if the app ends one that isn't on the screen.
 */

import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS, SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { CACHE } from '@platform/core/cache';
import { type Game, gameOf, type Search, searchOf } from '../../backend/lobby/matchmaking';
import type { Template } from '../../backend/lobby/templates';
import { transactionsOf } from '../../backend/wallet';
import { stored } from './disk';
import { buttons, currentPhone, currentRoute, NEEDS_ALL_PLAYERS, table } from './phone';
import { isConnected } from './simulatedNetwork';
import { now, type Owner } from './time';

/** Returns the id of a battle, such as "5002", or of a league, such as "league 9001". */
const idOf = ({ id, league }: Template): string => (league ? `league ${id}` : String(id));

const isCancel = (button: string) => button === 'Cancel search';

/**
 * What the player wants to play, after the last press on Play or "Retry". Also set if the app opens the
 * search screen by itself. The app's own record of this may differ.
 */
interface PlayerIntent {
  id: string;
  pressedAt: number;
  /**
   * `cancelling`: the player has pressed Cancel, or the app has said that the search is over, and the
   * search screen is still open. `dropped`: after that, the lobby has opened or the app was closed.
   * `sentToLobby`: the lobby has opened although the player had not cancelled.
   */
  state: 'wanted' | 'cancelling' | 'dropped' | 'sentToLobby';
  /** Time at which the state became `cancelling`, or 0. */
  cancelledAt: number;
  feesPaid: number;
  /** The search of the other phone for which the app has opened the search screen by itself. */
  otherPhoneSearch?: Search;
}

/** An API call that may start or end a search. */
interface Call {
  /** Battle or league, as `idOf` returns it. */
  id: string;
  isLeave: boolean;
  sentAt: number;
  /** The run of the app that sent the call. Its `isOver` is true once the app was closed. */
  phone: Owner;
  /** Time at which the phone reports that the call has failed, unless there was a reply. */
  failsAt: number;
  /**
   * For a leave: the search that was running when the leave was sent, if the other phone had started
   * it while a join of this phone for the same battle was on its way. The app can't know which of the
   * two the server reports.
   */
  mistakenSearch?: Search;
  /** Event that may have changed the search for this battle before the call arrived. */
  unseenEvent?: string;
}

/** Time that the app may need to save a value or to render a screen. */
const SAVE_TIME_MS = 60;
/** Maximum time until a call reaches the server. */
const CALL_LIFETIME_MS = 65_000;
/** Maximum time in which the app reacts to a status from the server. */
const REACTION_MS = 500;
/** Maximum time until a second leave arrives if the first one was lost and the connection works. */
const SECOND_LEAVE_MS = 7000;
/** The app waits this much longer before the next leave for each further one without a reply. */
const LEAVE_RETRY_MS = 3000;

const ALL_BATTLES = 'all battles';
const OTHER_PHONE_EVENT = 'the other phone had changed the search';

/** Returns whether the phone has saved a pending call for this battle. */
const isSaved = (calls: 'pendingJoins' | 'pendingLeaves', id: string): boolean =>
  JSON.parse(stored.get(CACHE.PLAYER_SEARCH) ?? '{}')[calls]?.some(
    ({ battleId }: { battleId: string }) => battleId === id,
  );

/** Checks one simulation. The top of this file explains how. */
export class SearchChecker {
  readonly faults: string[] = [];
  readonly unavoidable: string[] = [];
  readonly log: string[] = [];
  private readonly startedAt = now();
  intent: PlayerIntent | undefined;
  private search: Search | undefined;
  private game: Game | undefined;
  /** The game whose table is on the screen. It may be over. */
  private tableGame: Game | undefined;
  private route = currentRoute();
  private dialog = 'NONE';
  /** What the player wanted when the join was sent that has started the search. */
  private readonly startedFor = new Map<Search, PlayerIntent | undefined>();
  /** Time at which this run of the app first received a status about the search. */
  private readonly reportedAt = new Map<Search, number>();
  private lastSearch: Search | undefined;
  /** Searches that were started on the player's other phone. */
  private readonly otherPhoneSearches = new Set<Search>();
  /** Calls that have not reached the server, including lost ones. */
  private readonly callsUnderWay = new Set<Call>();
  /** Events since the last status that reached the app, by battle. */
  private readonly unseenEvents = new Map<string, string>();
  /** The `unseenEvent` of the join that has started the search. */
  private readonly unseenEventOf = new Map<Search | undefined, string>();
  private lastPlayAt = 0;
  /** Time since which the connection between app and server has worked without a break. */
  private connectedSince = Number.POSITIVE_INFINITY;
  /** Time at which the app sent its last leave, by battle. */
  private readonly lastLeaveAt = new Map<string, number>();
  /** Time at which the last search or game ended, by battle or league. */
  private readonly endedAt = new Map<string, number>();
  /** Games whose table was on the screen. */
  private readonly openedGames = new Set<Game>();
  private readonly forfeited = new Set<Game>();
  /** Games by the wallet key of their entry fee. */
  private readonly gameByFee = new Map<string, Game>();
  /**
   * Matches that were found although the player no longer wanted them. The value is the reason why
   * the app could not prevent the match, or undefined for a fault of the app.
   */
  private readonly unwantedMatches = new Map<Game, string | undefined>();
  /** What the player has given up last: a battle or league, and after a forfeit also the game. */
  private lastDropped: { items: (string | Game)[]; at: number } = { items: [], at: 0 };
  /**
   * Battles, leagues and games that the player has given up so shortly before the app was closed that
   * the app could not save it.
   */
  private readonly unsavedDrops = new Set<string | Game | undefined>();

  constructor(private readonly userId: number) {}

  addToLog(text: string): void {
    this.log.push(`${((now() - this.startedAt) / 1000).toFixed(2).padStart(7)}  ${text}`);
  }

  private addFault(text: string, excuse?: string): void {
    (excuse ? this.unavoidable : this.faults).push(excuse ? `${text} (${excuse})` : text);
    this.addToLog(excuse ? `(!) ${text}: ${excuse}` : `!!! ${text}`);
  }

  private noteDropped(...items: (string | Game)[]): void {
    this.lastDropped = { items, at: now() };
  }

  pressPlay(id: string, otherPhoneSearch?: Search): void {
    this.lastPlayAt = now();
    if (this.intent && this.intent.id !== id) {
      this.noteDropped(this.intent.id);
    }
    this.unsavedDrops.delete(id);
    this.intent = {
      id,
      pressedAt: now(),
      state: 'wanted',
      cancelledAt: 0,
      feesPaid: 0,
      otherPhoneSearch,
    };
  }

  /**
   * Called when the player presses "Cancel", "Exit" or "Go to lobby", or when the app has ended the
   * search.
   */
  pressCancel(): void {
    if (this.intent) {
      this.noteDropped(this.intent.id);
      Object.assign(this.intent, { state: 'cancelling', cancelledAt: now() });
    }
  }

  leaveTable(isForfeit: boolean): void {
    const { tableGame } = this;
    if (isForfeit && tableGame) {
      this.forfeited.add(tableGame);
      this.noteDropped(idOf(tableGame.template), tableGame);
    }
    this.intent = undefined;
  }

  closeApp(): void {
    if (now() - this.lastDropped.at <= SAVE_TIME_MS) {
      this.lastDropped.items.forEach((item) => void this.unsavedDrops.add(item));
    }
    this.reportedAt.clear();
    if (this.intent?.state === 'cancelling') {
      this.intent.state = 'dropped';
    }
    this.route = currentRoute();
    this.dialog = 'NONE';
  }

  /** Called when a status of the player's search reaches the app. */
  onStatus({ status, battleTemplate }: BattleMatchStatus): void {
    const { search } = this;
    this.unseenEvents.clear();
    const isForSearch = search && Number(battleTemplate?.templateId) === search.template.id;
    if (isForSearch && status === MATCH_STATUS.SEARCHING && !this.reportedAt.has(search)) {
      this.reportedAt.set(search, now());
    }
  }

  /** Called when an API call leaves the phone. See `simulatedNetwork.onCall`. */
  onCall(
    path: string,
    body: string,
    failsAfter = CALL_LIFETIME_MS,
  ): (answer: () => Promise<Response>) => Promise<Response> {
    const [, call] = /(battleJoin|startMatch|battleLeave)$/.exec(path) ?? [];
    if (!call) {
      return (answer) => answer();
    }
    const { id, gameID, tournamentId } = JSON.parse(body);
    const subject = tournamentId ? `league ${tournamentId}` : String(id ?? gameID);
    this.addToLog(`app: ${call} ${subject}`);
    const { intent } = this;
    const unseenEvent = this.unseenEvents.get(subject) ?? this.unseenEvents.get(ALL_BATTLES);
    const isLeave = call === 'battleLeave';
    const sent: Call = {
      id: subject,
      isLeave,
      sentAt: now(),
      phone: currentPhone(),
      failsAt: now() + failsAfter,
      mistakenSearch: isLeave ? this.searchMistakenForOwn(subject) : undefined,
      unseenEvent,
    };
    this.callsUnderWay.add(sent);
    if (!tournamentId && !isSaved(isLeave ? 'pendingLeaves' : 'pendingJoins', subject)) {
      this.addFault(`the app sends a ${call} that it has not saved`);
    }
    if (isLeave) {
      this.lastLeaveAt.set(subject, now());
      return (answer) => this.handleLeave(sent, answer);
    }
    if (intent?.id !== subject || intent.state !== 'wanted') {
      this.addFault(`the app joins ${subject}, which the player does not want`);
    }
    return (answer) => this.handleJoin(sent, intent, answer);
  }

  /** Returns the `mistakenSearch` of a leave that is sent now. */
  private searchMistakenForOwn(id: string): Search | undefined {
    const search = searchOf(this.userId);
    const isJoinUnderWay = [...this.callsUnderWay].some(
      (call) => !call.isLeave && call.id === id && call.sentAt + CALL_LIFETIME_MS > now(),
    );
    return isJoinUnderWay && search && this.otherPhoneSearches.has(search) ? search : undefined;
  }

  private async handleJoin(
    sent: Call,
    intent: PlayerIntent | undefined,
    answer: () => Promise<Response>,
  ) {
    const { id, unseenEvent } = sent;
    this.callsUnderWay.delete(sent);
    const before = searchOf(this.userId);
    const reply = await answer();
    const search = searchOf(this.userId);
    const hasStarted = search !== undefined && search !== before;
    this.addToLog(`server: join ${id} ${hasStarted ? 'starts a search' : 'refused'}`);
    if (hasStarted) {
      this.startedFor.set(search, intent);
      if (unseenEvent) {
        this.unseenEventOf.set(search, unseenEvent);
        // The app may confuse this search with that of another join for the same battle.
        this.addUnseenEvent(unseenEvent, id);
      }
      if (intent && search.feeKey) {
        intent.feesPaid += 1;
        if (intent.feesPaid > 1) {
          this.addFault(`the player pays twice for one press on Play for ${id}`);
        }
      }
    }
    return reply;
  }

  /** Called when the player's other phone starts or ends a search. */
  async handleOtherPhone(id: string, answer: () => Promise<Response>): Promise<void> {
    this.addUnseenEvent(OTHER_PHONE_EVENT, id);
    await answer();
    const search = searchOf(this.userId);
    if (search && search !== this.search) {
      this.otherPhoneSearches.add(search);
    }
  }

  private addUnseenEvent(event: string, id = ALL_BATTLES): void {
    this.unseenEvents.set(id, event);
    for (const call of this.callsUnderWay) {
      if (id === ALL_BATTLES || call.id === id) {
        call.unseenEvent = event;
      }
    }
  }

  /** Called when the server restarts and loses all searches. Calls on their way still arrive. */
  restartServer(): void {
    this.addUnseenEvent('the server had restarted');
  }

  private async handleLeave(sent: Call, answer: () => Promise<Response>) {
    const { id, failsAt, mistakenSearch, unseenEvent } = sent;
    this.callsUnderWay.delete(sent);
    const search = searchOf(this.userId);
    const reply = await answer();
    const hasEnded = search !== undefined && searchOf(this.userId) === undefined;
    this.addToLog(`server: leave ${id} ${hasEnded ? 'ends the search' : 'finds no such search'}`);
    const { intent } = this;
    if (hasEnded && intent?.state === 'wanted' && intent.id === id) {
      const isOnScreen =
        currentRoute().name === 'GameSearch' &&
        rootStore.getState().gameSearch.status === SEARCH_STATUS.SEARCHING;
      if (isOnScreen || this.startedFor.get(search) === intent) {
        const isMistaken = search === mistakenSearch;
        const excuse =
          failsAt < now()
            ? 'the call had already failed on the phone'
            : isMistaken
              ? 'the other phone had started it while a join of this phone was on its way'
              : unseenEvent;
        this.addFault(
          `a leave of the app ends the search for ${id}, which the player wants`,
          excuse ?? this.excuseFor(id),
        );
      }
    }
    return reply;
  }

  /** Called after each step of the simulation. */
  check(): void {
    this.connectedSince = isConnected()
      ? Math.min(this.connectedSince, now())
      : Number.POSITIVE_INFINITY;
    this.checkServer();
    this.checkScreen();
  }

  private checkServer(): void {
    const search = searchOf(this.userId);
    const game = gameOf(this.userId);
    if (search === this.search && game === this.game) {
      return;
    }
    if (game && game !== this.game) {
      this.addToLog(`server: match found for ${idOf(game.template)}`);
      if (this.lastSearch?.feeKey) {
        this.gameByFee.set(this.lastSearch.feeKey, game);
      }
      const { intent, lastSearch } = this;
      const isFromOtherPhone = lastSearch && this.otherPhoneSearches.has(lastSearch);
      const isPlain = !game.template.league && !isFromOtherPhone;
      if (isPlain && (intent?.id !== idOf(game.template) || intent.state !== 'wanted')) {
        this.unwantedMatches.set(game, this.excuseForMatch(game));
      }
    } else if (this.search && !search) {
      this.addToLog(`server: the search for ${idOf(this.search.template)} is over`);
      this.endedAt.set(idOf(this.search.template), now());
    } else if (this.game && !game) {
      this.addToLog('server: the game is over for the player');
      this.endedAt.set(idOf(this.game.template), now());
    }
    this.lastSearch = search ?? this.lastSearch;
    this.search = search;
    this.game = game;
  }

  private checkScreen(): void {
    const { modal } = rootStore.getState();
    const route = currentRoute();
    if (this.intent?.state === 'wanted' && this.hasLostSeat()) {
      this.addToLog('screen: only the way back to the lobby is left');
      this.pressCancel();
    }
    if (route !== this.route) {
      this.route = route;
      this.handleNewScreen();
    }
    if (modal.name !== this.dialog) {
      this.dialog = modal.name;
      this.addToLog(`screen: dialog ${modal.name}`);
      const { intent } = this;
      const isEnd = /SEARCH_TIMEOUT/.test(modal.name);
      // A search of the other phone may end before its screen opens here.
      const shown = intent?.otherPhoneSearch;
      const isOfShown = shown !== undefined && shown === this.lastSearch;
      const endedAt = (intent && this.endedAt.get(intent.id)) ?? 0;
      if (isEnd && intent && !isOfShown && endedAt < intent.pressedAt - REACTION_MS) {
        const text = `a dialog reports the end of an older search for ${intent.id}`;
        this.addFault(text, this.excuseFor(intent.id));
      }
    }
  }

  /**
   * Returns whether the app has ended the search because the connection was bad for too long. Only
   * battles that wait for all their players are checked: after the join, other searches continue once
   * the connection is back.
   */
  private hasLostSeat(): boolean {
    if (this.intent?.id !== String(NEEDS_ALL_PLAYERS) || currentRoute().name !== 'GameSearch') {
      return false;
    }
    const shown = buttons();
    return shown.has('Go to lobby') && !shown.has('Retry');
  }

  private handleNewScreen(): void {
    const { name, params } = this.route;
    const { intent } = this;
    if (name === 'Lobby') {
      this.addToLog('screen: lobby');
      if (intent) {
        intent.state = intent.state === 'wanted' ? 'sentToLobby' : 'dropped';
      }
    } else if (name === 'GameSearch') {
      const id = params.tournamentId ? `league ${params.tournamentId}` : String(params.battleId);
      this.addToLog(`screen: search for ${id}`);
      const search = this.search ?? this.lastSearch;
      const isFromOtherPhone = search && this.otherPhoneSearches.has(search);
      // The search for a league game can't be cancelled, so its screen may open although the player
      // wants another game. The same is true for a search of the other phone.
      if (params.tournamentId || isFromOtherPhone) {
        const isOpenedByApp = this.lastPlayAt !== now();
        this.pressPlay(id, isFromOtherPhone && isOpenedByApp ? search : undefined);
      } else if (intent?.id !== id || intent.state === 'dropped') {
        this.addFault(
          `the search screen opens for ${id}, which the player has given up`,
          this.excuseFor(id),
        );
        this.pressPlay(id);
      } else {
        intent.state = 'wanted';
      }
    } else if (name === 'GameTable') {
      const { game } = this;
      const id = game && idOf(game.template);
      this.tableGame = game;
      this.addToLog(`screen: table for ${id}`);
      if (game) {
        this.openedGames.add(game);
      }
      // The table may show the result of an older game. Then the player no longer waits for a search.
      if (this.intent?.id !== id) {
        this.intent = undefined;
      }
      if (game && this.forfeited.has(game)) {
        this.addFault(
          `the table for ${id} opens again, although the player has forfeited the game`,
          this.excuseFor(this.unsavedDrops.has(game) ? game : id),
        );
      } else if (game && this.unwantedMatches.has(game)) {
        this.addFault(
          `the table opens for ${id}, which the player has given up`,
          this.unwantedMatches.get(game),
        );
        this.unwantedMatches.delete(game);
      }
    }
  }

  /** Returns why the app could not avoid a fault that concerns this battle or game, if so. */
  private excuseFor(id: string | Game | undefined): string | undefined {
    if (this.unsavedDrops.has(id)) {
      return 'the app was closed before it could save this';
    }
    if (now() - this.lastPlayAt <= SAVE_TIME_MS) {
      return 'the player had pressed Play at the same moment';
    }
    return this.unseenEventOf.get(this.search ?? this.lastSearch);
  }

  /** Returns why the app could not prevent this match, if so. */
  private excuseForMatch({ template }: Game): string | undefined {
    const id = idOf(template);
    const reportedAt = (this.lastSearch && this.reportedAt.get(this.lastSearch)) ?? now();
    const droppedAt =
      this.intent?.id === id ? this.intent.cancelledAt : (this.intent?.pressedAt ?? 0);
    if (Math.max(reportedAt, droppedAt) + REACTION_MS > now()) {
      return 'the match was found before the app could send a leave';
    }
    if (Math.max(reportedAt, droppedAt, this.connectedSince) + SECOND_LEAVE_MS > now()) {
      return 'the match was found before a leave could arrive';
    }
    const unfinishedLeaves = [...this.callsUnderWay].filter(
      (call) => call.isLeave && call.id === id && !call.phone.isOver && call.failsAt > now(),
    );
    const maxDelay = SECOND_LEAVE_MS + Math.max(0, unfinishedLeaves.length - 1) * LEAVE_RETRY_MS;
    const isRepeatingLeave = (this.lastLeaveAt.get(id) ?? 0) + maxDelay > now();
    return isRepeatingLeave ? 'several leaves were lost or late' : this.excuseFor(id);
  }

  /**
   * Called after two minutes in which the player has started no search, over a perfect connection.
   * Checks that the screen agrees with the server, and that every fee was paid for a game.
   */
  checkAfterRest(): void {
    const { name, params } = this.route;
    const running = this.search ?? this.game;
    const runs = running && idOf(running.template);
    if (name === 'Lobby' && runs) {
      this.addFault(`the lobby is open, although the search or game for ${runs} continues`);
    } else if (name === 'GameSearch' && [...buttons().keys()].every(isCancel) && !runs) {
      this.addFault('the player is stuck on the search screen');
    } else if (name === 'GameSearch' && runs) {
      const shown = params.tournamentId ? `league ${params.tournamentId}` : String(params.battleId);
      if (shown !== runs) {
        this.addFault(`the search screen shows ${shown}, but the server reports ${runs}`);
      }
    } else if (name === 'GameTable' && !runs && !table.hasResult()) {
      this.addFault('the player is stuck at a table without a game');
    }
    const transactions = transactionsOf(this.userId);
    for (const { key } of transactions.filter((transaction) => transaction.reason === 'fee')) {
      const game = this.gameByFee.get(key);
      const isFromOtherPhone = [...this.otherPhoneSearches].some(({ feeKey }) => feeKey === key);
      const isRefunded = transactions.some((transaction) => transaction.key === `refund:${key}`);
      if (key.startsWith('fee:') && !isRefunded && !(game && this.openedGames.has(game)) && !runs) {
        this.addFault(
          'the player has paid for a game whose table never opened',
          isFromOtherPhone ? OTHER_PHONE_EVENT : this.excuseFor(game && idOf(game.template)),
        );
      }
    }
  }

  /** Called 10 s after one more press on Play. By then the player must be searching or playing. */
  checkLastSearch(): void {
    if (!this.search && !this.game) {
      this.addFault('the last press on Play has started no search');
    }
  }
}
