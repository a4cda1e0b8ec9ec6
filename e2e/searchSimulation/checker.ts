import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS, SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { CACHE } from '@platform/core/cache';
import { type Game, gameOf, type Search, searchOf } from '../../backend/lobby/matchmaking';
import type { Template } from '../../backend/lobby/templates';
import { transactionsOf } from '../../backend/wallet';
import { stored } from './disk';
import { buttons, currentRoute, NEEDS_ALL_PLAYERS, table, thePhone } from './phone';
import { isInTouch } from './simulatedNetwork';
import { now, type Owner } from './time';

/** Returns the id of a battle, such as "5002", or of a league, such as "league 9001". */
export const idOf = ({ id, league }: Template): string => (league ? `league ${id}` : String(id));

const isCancel = (button: string) => button === 'Cancel search';

/** The search that the player has asked for with the last press on Play or "Retry". */
interface Wish {
  id: string;
  since: number;
  /**
   * `leaving`: the player has pressed Cancel, or the app has said that the search is over, and the
   * search screen is still open. `givenUp`: after that, the lobby has opened or the app was closed.
   * `sentAway`: the lobby has opened although the player had not cancelled.
   */
  state: 'wanted' | 'leaving' | 'givenUp' | 'sentAway';
  /** Time at which the player pressed Cancel. */
  until: number;
  fees: number;
}

/** An API call that may start or end a search. */
interface Call {
  id: string;
  isLeave: boolean;
  sentAt: number;
  /** Phone that sent it; `isOver` once the app was closed. */
  phone: Owner;
  /** Time until which the phone waits for the reply. */
  failsAt: number;
  /**
   * For a leave: the search that was running when the leave was sent, if the other phone had started
   * it while a join of this phone for the same battle was on its way. The app can't know which of the
   * two the server reports.
   */
  mistakenSearch?: Search;
  /**
   * Another event that may have changed the search for this battle while the call was on its way.
   */
  crossedBy?: string;
}

/** Time in milliseconds that the app may need to store a value or to render a screen. */
const TOO_SHORT = 60;
/** Maximum time until a call reaches the server. */
const CALL_LIFETIME_MS = 65_000;
/** Maximum time in which the app reacts to a status from the server. */
const REACTION = 500;
/** Time after which the app sends a lost leave again, if the connection works. */
const PATIENCE = 7000;
/** With several leaves without a reply, the app waits this much longer for each one after the first. */
const LEAVE_RETRY_MS = 3000;

const ALL = 'all battles';
const ELSEWHERE = 'his other phone was at it, too';

const isStored = (calls: 'pendingJoins' | 'pendingLeaves', id: string): boolean =>
  JSON.parse(stored.get(CACHE.PLAYER_SEARCH) ?? '{}')[calls]?.some(
    ({ battleId }: { battleId: string }) => battleId === id,
  );

/**
 * Watches the app and the server during one simulation, and reports a fault whenever something
 * happens that the player doesn't want.
 */
export class SearchChecker {
  readonly faults: string[] = [];
  readonly unavoidable: string[] = [];
  readonly log: string[] = [];
  private readonly startedAt = now();
  wish: Wish | undefined;
  private search: Search | undefined;
  private game: Game | undefined;
  /** The game whose table is on the screen. It may be over. */
  private tableGame: Game | undefined;
  private route = currentRoute();
  private dialog = 'NONE';
  /** The player's wish for which each search was started. */
  private readonly begunBy = new Map<Search, Wish | undefined>();
  private readonly heardAt = new Map<Search, number>();
  private lastSearch: Search | undefined;
  /** Searches that were started on the player's other phone. */
  private readonly begunElsewhere = new Set<Search>();
  private readonly underWay = new Set<Call>();
  /** Events that the app can't know of yet, by battle. */
  private readonly unknown = new Map<string, string>();
  /** Searches whose join was on its way when another event changed the search, with this event. */
  private readonly crossed = new Map<Search | undefined, string>();
  private lastPlayAt = 0;
  /** Time since which the connection between app and server has worked without a break. */
  private inTouchSince = Number.POSITIVE_INFINITY;
  private readonly leftAt = new Map<string, number>();
  private readonly endedAt = new Map<string, number>();
  private readonly played = new Set<Game>();
  private readonly forfeited = new Set<Game>();
  private readonly feesOf = new Map<string, Game>();
  /**
   * Matches that were found although the player no longer wanted them. The value is the reason why
   * the app could not prevent the match, or undefined for a fault of the app.
   */
  private readonly notWanted = new Map<Game, string | undefined>();
  private lastNo: { to: (string | Game)[]; saidAt: number } = { to: [], saidAt: 0 };
  /**
   * Battles and games that the player has given up so shortly before the app was closed that the
   * app could not store it.
   */
  private readonly unheard = new Set<string | Game | undefined>();

  constructor(private readonly userId: number) {}

  say(text: string): void {
    this.log.push(`${((now() - this.startedAt) / 1000).toFixed(2).padStart(7)}  ${text}`);
  }

  private fault(text: string, excuse?: string): void {
    (excuse ? this.unavoidable : this.faults).push(excuse ? `${text} (${excuse})` : text);
    this.say(excuse ? `(!) ${text}: ${excuse}` : `!!! ${text}`);
  }

  private sayNo(...to: (string | Game)[]): void {
    this.lastNo = { to, saidAt: now() };
  }

  pressPlay(id: string): void {
    this.lastPlayAt = now();
    if (this.wish && this.wish.id !== id) {
      this.sayNo(this.wish.id);
    }
    this.unheard.delete(id);
    this.wish = { id, since: now(), state: 'wanted', until: 0, fees: 0 };
  }

  /** Called when the player presses "Cancel", "Exit" or "Go to lobby". */
  pressNo(): void {
    if (this.wish) {
      this.sayNo(this.wish.id);
      Object.assign(this.wish, { state: 'leaving', until: now() });
    }
  }

  leaveTable(isForfeit: boolean): void {
    const { tableGame } = this;
    if (isForfeit && tableGame) {
      this.forfeited.add(tableGame);
      this.sayNo(idOf(tableGame.template), tableGame);
    }
    this.wish = undefined;
  }

  kill(): void {
    if (now() - this.lastNo.saidAt <= TOO_SHORT) {
      this.lastNo.to.forEach((thing) => void this.unheard.add(thing));
    }
    this.heardAt.clear();
    if (this.wish?.state === 'leaving') {
      this.wish.state = 'givenUp';
    }
    this.route = currentRoute();
    this.dialog = 'NONE';
  }

  /** Called when a status of the player's search reaches the app. */
  onStatus({ status, battleTemplate }: BattleMatchStatus): void {
    const { search } = this;
    this.unknown.clear();
    const isOfSearch = search && Number(battleTemplate?.templateId) === search.template.id;
    if (isOfSearch && status === MATCH_STATUS.SEARCHING && !this.heardAt.has(search)) {
      this.heardAt.set(search, now());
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
    this.say(`app: ${call} ${subject}`);
    const { wish } = this;
    const crossedBy = this.unknown.get(subject) ?? this.unknown.get(ALL);
    const isLeave = call === 'battleLeave';
    const sent: Call = {
      id: subject,
      isLeave,
      sentAt: now(),
      phone: thePhone(),
      failsAt: now() + failsAfter,
      mistakenSearch: isLeave ? this.searchMistakenForOwn(subject) : undefined,
      crossedBy,
    };
    this.underWay.add(sent);
    if (!tournamentId && !isStored(isLeave ? 'pendingLeaves' : 'pendingJoins', subject)) {
      this.fault(`sends a ${call} that the phone will know nothing of once it is closed`);
    }
    if (isLeave) {
      this.leftAt.set(subject, now());
      return (answer) => this.followLeave(sent, answer);
    }
    if (wish?.id !== subject || wish.state !== 'wanted') {
      this.fault(`joins ${subject}, which he does not want`);
    }
    return (answer) => this.followJoin(sent, wish, answer);
  }

  private searchMistakenForOwn(id: string): Search | undefined {
    const search = searchOf(this.userId);
    const isJoinUnderWay = [...this.underWay].some(
      (call) => !call.isLeave && call.id === id && call.sentAt + CALL_LIFETIME_MS > now(),
    );
    return isJoinUnderWay && search && this.begunElsewhere.has(search) ? search : undefined;
  }

  private async followJoin(sent: Call, wish: Wish | undefined, answer: () => Promise<Response>) {
    const { id, crossedBy } = sent;
    this.underWay.delete(sent);
    const before = searchOf(this.userId);
    const reply = await answer();
    const search = searchOf(this.userId);
    const isBegun = search !== undefined && search !== before;
    this.say(`server: join ${id} ${isBegun ? 'begins a search' : 'refused'}`);
    if (isBegun) {
      this.begunBy.set(search, wish);
      if (crossedBy) {
        this.crossed.set(search, crossedBy);
        // The app may confuse this search with that of another join for the same battle.
        this.cross(crossedBy, id);
      }
      if (wish && search.feeKey) {
        wish.fees += 1;
        if (wish.fees > 1) {
          this.fault(`pays twice for one press on ${id}`);
        }
      }
    }
    return reply;
  }

  /** Called when the player's other phone starts or ends a search. */
  async followOtherPhone(id: string, answer: () => Promise<Response>): Promise<void> {
    this.cross(ELSEWHERE, id);
    await answer();
    const search = searchOf(this.userId);
    if (search && search !== this.search) {
      this.begunElsewhere.add(search);
    }
  }

  private cross(by: string, id = ALL): void {
    this.unknown.set(id, by);
    for (const call of this.underWay) {
      if (id === ALL || call.id === id) {
        call.crossedBy = by;
      }
    }
  }

  /**
   * Called when the server restarts. It loses all searches, but calls on their way still arrive.
   */
  restartServer(): void {
    this.cross('the server had started anew');
  }

  private async followLeave(sent: Call, answer: () => Promise<Response>) {
    const { id, failsAt, mistakenSearch, crossedBy } = sent;
    this.underWay.delete(sent);
    const search = searchOf(this.userId);
    const reply = await answer();
    const hasEnded = search !== undefined && searchOf(this.userId) === undefined;
    this.say(`server: leave ${id} ${hasEnded ? 'ends the search' : 'finds no such search'}`);
    const { wish } = this;
    if (hasEnded && wish?.state === 'wanted' && wish.id === id) {
      const isSeen =
        currentRoute().name === 'GameSearch' &&
        rootStore.getState().gameSearch.status === SEARCH_STATUS.SEARCHING;
      if (isSeen || this.begunBy.get(search) === wish) {
        const isMistaken = search === mistakenSearch;
        const excuse =
          failsAt < now()
            ? 'its call had failed long before'
            : isMistaken
              ? 'started on the other phone while a join from here was on its way'
              : crossedBy;
        this.fault(
          `the app's own leave ends the search for ${id}, which he wants`,
          excuse ?? this.excuseOf(id),
        );
      }
    }
    return reply;
  }

  /** Called after each step of the simulation. */
  look(): void {
    this.inTouchSince = isInTouch() ? Math.min(this.inTouchSince, now()) : Number.POSITIVE_INFINITY;
    this.lookAtServer();
    this.lookAtScreen();
  }

  private lookAtServer(): void {
    const search = searchOf(this.userId);
    const game = gameOf(this.userId);
    if (search === this.search && game === this.game) {
      return;
    }
    if (game && game !== this.game) {
      this.say(`server: match found for ${idOf(game.template)}`);
      if (this.lastSearch?.feeKey) {
        this.feesOf.set(this.lastSearch.feeKey, game);
      }
      const { wish, lastSearch } = this;
      const isElsewhere = lastSearch && this.begunElsewhere.has(lastSearch);
      const isPlain = !game.template.league && !isElsewhere;
      if (isPlain && (wish?.id !== idOf(game.template) || wish.state !== 'wanted')) {
        this.notWanted.set(game, this.excuseFor(game));
      }
    } else if (this.search && !search) {
      this.say(`server: the search for ${idOf(this.search.template)} is over`);
      this.endedAt.set(idOf(this.search.template), now());
    } else if (this.game && !game) {
      this.say('server: the game is over for him');
      this.endedAt.set(idOf(this.game.template), now());
    }
    this.lastSearch = search ?? this.lastSearch;
    this.search = search;
    this.game = game;
  }

  private lookAtScreen(): void {
    const { modal } = rootStore.getState();
    const route = currentRoute();
    if (this.wish?.state === 'wanted' && this.hasLostSeat()) {
      this.say('the app ends the search: no connection for too long');
      this.pressNo();
    }
    if (route !== this.route) {
      this.route = route;
      this.enter();
    }
    if (modal.name !== this.dialog) {
      this.dialog = modal.name;
      this.say(`screen: dialog ${modal.name}`);
      const { wish } = this;
      const isEnd = /SEARCH_TIMEOUT/.test(modal.name);
      if (isEnd && wish && (this.endedAt.get(wish.id) ?? 0) < wish.since - REACTION) {
        const text = `hears that his search for ${wish.id} has ended, which is another one`;
        this.fault(text, this.excuseOf(wish.id));
      }
    }
  }

  /**
   * Whether the app has ended the search because the connection was lost for too long. That happens
   * only in battles that wait for all their players. Other searches continue once the connection is
   * back.
   */
  private hasLostSeat(): boolean {
    if (this.wish?.id !== String(NEEDS_ALL_PLAYERS) || currentRoute().name !== 'GameSearch') {
      return false;
    }
    const shown = buttons();
    return shown.has('Go to lobby') && !shown.has('Retry');
  }

  private enter(): void {
    const { name, params } = this.route;
    const { wish } = this;
    if (name === 'Lobby') {
      this.say('screen: lobby');
      if (wish) {
        wish.state = wish.state === 'wanted' ? 'sentAway' : 'givenUp';
      }
    } else if (name === 'GameSearch') {
      const id = params.tournamentId ? `league ${params.tournamentId}` : String(params.battleId);
      this.say(`screen: search for ${id}`);
      const search = this.search ?? this.lastSearch;
      const isElsewhere = search && this.begunElsewhere.has(search);
      // The search for a league game can't be cancelled, so its screen may open although the player
      // wants another game. The same is true for a search of the other phone.
      if (params.tournamentId || isElsewhere) {
        this.pressPlay(id);
      } else if (wish?.id !== id || wish.state === 'givenUp') {
        this.fault(`is led into the search for ${id}, which he has given up`, this.excuseOf(id));
        this.pressPlay(id);
      } else {
        wish.state = 'wanted';
      }
    } else if (name === 'GameTable') {
      const { game } = this;
      const id = game && idOf(game.template);
      this.tableGame = game;
      this.say(`screen: table for ${id}`);
      if (game) {
        this.played.add(game);
      }
      // The table may show the result of an older game. The player no longer waits for the search
      // then.
      if (this.wish?.id !== id) {
        this.wish = undefined;
      }
      if (game && this.forfeited.has(game)) {
        this.fault(
          `is led back into the game for ${id}, which he has forfeited`,
          this.excuseOf(this.unheard.has(game) ? game : id),
        );
      } else if (game && this.notWanted.has(game)) {
        this.fault(`plays for ${id}, which he has given up`, this.notWanted.get(game));
        this.notWanted.delete(game);
      }
    }
  }

  private excuseOf(id: string | Game | undefined): string | undefined {
    if (this.unheard.has(id)) {
      return 'said just before the app was killed';
    }
    if (now() - this.lastPlayAt <= TOO_SHORT) {
      return 'it came up as he pressed Play for another one';
    }
    return this.crossed.get(this.search ?? this.lastSearch);
  }

  private excuseFor({ template }: Game): string | undefined {
    const id = idOf(template);
    const heardAt = (this.lastSearch && this.heardAt.get(this.lastSearch)) ?? now();
    const saidNoAt = this.wish?.id === id ? this.wish.until : (this.wish?.since ?? 0);
    if (Math.max(heardAt, saidNoAt) + REACTION > now()) {
      return 'matched before the app could leave';
    }
    if (Math.max(heardAt, saidNoAt, this.inTouchSince) + PATIENCE > now()) {
      return 'matched before a leave had arrived';
    }
    const unanswered = [...this.underWay].filter(
      (call) => call.isLeave && call.id === id && !call.phone.isOver && call.failsAt > now(),
    );
    const patience = PATIENCE + Math.max(0, unanswered.length - 1) * LEAVE_RETRY_MS;
    const isTryingOn = (this.leftAt.get(id) ?? 0) + patience > now();
    return isTryingOn ? 'the line lost one leave after the other' : this.excuseOf(id);
  }

  /**
   * Called after two minutes in which the player has started no search, over a perfect connection.
   * Checks that the screen agrees with the server, and that every fee was paid for a game.
   */
  rest(): void {
    const { name, params } = this.route;
    const running = this.search ?? this.game;
    const runs = running && idOf(running.template);
    if (name === 'Lobby' && runs) {
      this.fault(`pays for ${runs} unseen`);
    } else if (name === 'GameSearch' && [...buttons().keys()].every(isCancel) && !runs) {
      this.fault('is stuck on the search screen');
    } else if (name === 'GameSearch' && runs) {
      const shown = params.tournamentId ? `league ${params.tournamentId}` : String(params.battleId);
      if (shown !== runs) {
        this.fault(`looks at the search for ${shown} while that for ${runs} runs`);
      }
    } else if (name === 'GameTable' && !runs && !table.hasResult()) {
      this.fault('is stuck at a table where nothing happens');
    }
    const booked = transactionsOf(this.userId);
    for (const { key } of booked.filter((movement) => movement.reason === 'fee')) {
      const game = this.feesOf.get(key);
      const isElsewhere = [...this.begunElsewhere].some(({ feeKey }) => feeKey === key);
      const isBack = booked.some((movement) => movement.key === `refund:${key}`);
      if (key.startsWith('fee:') && !isBack && !(game && this.played.has(game)) && !runs) {
        this.fault(
          'has paid for a game that he never saw',
          isElsewhere ? ELSEWHERE : this.excuseOf(game && idOf(game.template)),
        );
      }
    }
  }

  /** Called some seconds after one more press on Play. The player must be searching or playing. */
  startAnew(): void {
    if (!this.search && !this.game) {
      this.fault('gets into no game any more');
    }
  }
}
