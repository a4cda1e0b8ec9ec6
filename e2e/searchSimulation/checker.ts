import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS, SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { CACHE } from '@platform/core/cache';
import { type Game, gameOf, type Search, searchOf } from '../../backend/lobby/matchmaking';
import type { Template } from '../../backend/lobby/templates';
import { transactionsOf } from '../../backend/wallet';
import { stored } from './disk';
import { buttons, currentRoute, table } from './phone';
import { isInTouch } from './simulatedNetwork';
import { now } from './time';

/** Battles by their number, leagues as "league 9001". */
export const idOf = ({ id, league }: Template): string => (league ? `league ${id}` : String(id));

const isCancel = (button: string) => button === 'Cancel search';

/** Since one press on Play, or on "Retry". */
interface Wish {
  id: string;
  since: number;
  /** `leaving`: he has asked to get out, and waits; `sentAway`: the app led him to the lobby. */
  state: 'wanted' | 'leaving' | 'givenUp' | 'sentAway';
  /** When he said no. */
  until: number;
  fees: number;
}

/** One that may begin or end a search. */
interface Call {
  id: string;
  /** The phone waits for its answer until then. */
  failsAt: number;
  /** What else happened to that battle while it was on its way. */
  crossedBy?: string;
}

/** To store something, or to draw a screen. */
const TOO_SHORT = 60;
/** A call may be on its way for so long. */
const CALL_LIFETIME_MS = 65_000;
/** From the server's word to the app's answer to it. */
const REACTION = 500;
/** While app and server are in touch, a leave that got lost is sent again after so long. */
const PATIENCE = 7000;

const ALL = 'all battles';
const ELSEWHERE = 'his other phone was at it, too';

const isStored = (calls: 'pendingJoins' | 'pendingLeaves', id: string): boolean =>
  JSON.parse(stored.get(CACHE.PLAYER_SEARCH) ?? '{}')[calls]?.some(
    ({ battleId }: { battleId: string }) => battleId === id,
  );

/** Watches one evening from both ends, knows what the player wants, and names every fault. */
export class SearchChecker {
  readonly faults: string[] = [];
  readonly unavoidable: string[] = [];
  readonly log: string[] = [];
  private readonly startedAt = now();
  wish: Wish | undefined;
  private search: Search | undefined;
  private game: Game | undefined;
  /** The one that he sees, which may be over by now. */
  private tableGame: Game | undefined;
  private route = currentRoute();
  private dialog = 'NONE';
  /** By which press each search was begun. */
  private readonly begunBy = new Map<Search, Wish | undefined>();
  private readonly heardAt = new Map<Search, number>();
  private lastSearch: Search | undefined;
  /** Begun on his other phone. */
  private readonly begunElsewhere = new Set<Search>();
  private readonly underWay = new Set<Call>();
  /** What the app can't know of yet, by battle. */
  private readonly unknown = new Map<string, string>();
  /** Begun by a join that something else had crossed. */
  private readonly crossed = new Map<Search | undefined, string>();
  private lastPlayAt = 0;
  /** Since when app and server hear each other without a break. */
  private inTouchSince = Number.POSITIVE_INFINITY;
  private readonly leftAt = new Map<string, number>();
  private readonly endedAt = new Map<string, number>();
  private readonly played = new Set<Game>();
  private readonly forfeited = new Set<Game>();
  private readonly feesOf = new Map<string, Game>();
  /** Of a match that was found after he had said no: why nobody could prevent it. */
  private readonly notWanted = new Map<Game, string | undefined>();
  private lastNo: { to: (string | Game)[]; saidAt: number } = { to: [], saidAt: 0 };
  /** What he has said no to so shortly before the app was killed that no phone has stored it. */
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

  /** "Cancel", "Exit" and their like. */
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

  /** The app takes the server's word on his search. */
  onStatus({ status, battleTemplate }: BattleMatchStatus): void {
    const { search } = this;
    this.unknown.clear();
    const isOfSearch = search && Number(battleTemplate?.templateId) === search.template.id;
    if (isOfSearch && status === MATCH_STATUS.SEARCHING && !this.heardAt.has(search)) {
      this.heardAt.set(search, now());
    }
  }

  /** Of a call that leaves the phone; the answer goes along to the server. */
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
    const sent: Call = { id: subject, failsAt: now() + failsAfter, crossedBy };
    this.underWay.add(sent);
    if (
      !tournamentId &&
      !isStored(call === 'battleLeave' ? 'pendingLeaves' : 'pendingJoins', subject)
    ) {
      this.fault(`sends a ${call} that the phone will know nothing of once it is closed`);
    }
    if (call === 'battleLeave') {
      this.leftAt.set(subject, now());
      return (answer) => this.followLeave(sent, answer);
    }
    if (wish?.id !== subject || wish.state !== 'wanted') {
      this.fault(`joins ${subject}, which he does not want`);
    }
    return (answer) => this.followJoin(sent, wish, answer);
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
        // The app takes this search for that of another join, and the other way round.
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

  /** His other phone begins a search, or ends one. */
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

  /** All searches are gone, and whatever was on its way still arrives. */
  restartServer(): void {
    this.cross('the server had started anew');
  }

  private async followLeave(sent: Call, answer: () => Promise<Response>) {
    const { id, failsAt, crossedBy } = sent;
    this.underWay.delete(sent);
    const search = searchOf(this.userId);
    const reply = await answer();
    const hasEnded = search !== undefined && searchOf(this.userId) === undefined;
    this.say(`server: leave ${id} ${hasEnded ? 'ends the search' : 'finds no such search'}`);
    const { wish } = this;
    // After a long silence of the line the app has told him that his search is over.
    const isOffLine = buttons().has('Go to lobby');
    if (hasEnded && wish?.state === 'wanted' && wish.id === id && !isOffLine) {
      const isSeen =
        currentRoute().name === 'GameSearch' &&
        rootStore.getState().gameSearch.status === SEARCH_STATUS.SEARCHING;
      if (isSeen || this.begunBy.get(search) === wish) {
        const excuse = failsAt < now() ? 'its call had failed long before' : crossedBy;
        this.fault(
          `the app's own leave ends the search for ${id}, which he wants`,
          excuse ?? this.excuseOf(id),
        );
      }
    }
    return reply;
  }

  /** After each step. */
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
      // Nobody can leave a league's search: it goes on, whatever he wants next.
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
      // The result of an older one, perhaps: what he was waiting for is left.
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
    const isTryingOn = (this.leftAt.get(id) ?? 0) + PATIENCE > now();
    return isTryingOn ? 'the line lost one leave after the other' : this.excuseOf(id);
  }

  /** He has done nothing for two minutes, on a perfect line. */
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

  /** Some seconds after a press on Play from the lobby. */
  startAnew(): void {
    if (!this.search && !this.game) {
      this.fault('gets into no game any more');
    }
  }
}
