import { randomUUID } from 'node:crypto';
import { COLOURS } from './board';
import { choosePawn, thinkingTime } from './computer';
import { type Chance, chanceOf } from './dice';
import { type Clock, GameClock } from './gameClock';
import {
  allHome,
  type Move,
  missTurn,
  movablePawns,
  movePawn,
  type Player,
  playing,
  seatPlayer,
  winsExtraTurn,
} from './rules';
import { standingsOf } from './standings';
import { type Listener, TIMES, type Turn } from './turn';
import type { Battle, Seat } from './types';

const KEEP_SCORE = 1;
const SEARCH_AGAIN = 2;

/** One game by the rules and the clock. It knows nothing of connections. */
export class Match {
  phase: 'waiting' | 'starting' | 'running' | 'offer' | 'over' = 'waiting';
  readonly players: Player[];
  readonly gameClock: GameClock;
  turn: Turn | undefined;
  startsAt = 0;
  /** Once the time is over: how many turns each player gets in all. */
  private lastRound: number | undefined;
  private readonly extraTimes = new Map<Player, number>();
  private readonly ready = new Set<number>();
  private readonly leavers: Player[] = [];
  private readonly dice: Chance;
  /** For all that isn't the dice: places and the pace of computers. */
  private readonly mood: Chance;
  private cancelNext: () => void;

  constructor(
    readonly battle: Battle,
    readonly seats: Seat[],
    private readonly clock: Clock,
    private readonly listener: Listener,
  ) {
    const seed = battle.seed ?? randomUUID();
    this.dice = chanceOf(`${seed} dice`);
    this.mood = chanceOf(`${seed} mood`);
    const first = this.mood(COLOURS.length);
    // Two players sit opposite each other.
    const apart = COLOURS.length / seats.length;
    this.players = seats.map(({ userId }, index) => {
      const colour = COLOURS[(first + index * apart) % COLOURS.length] ?? 'green';
      return seatPlayer(userId, colour);
    });
    const duration = battle.mode === 'time' ? battle.duration : 0;
    this.gameClock = new GameClock(clock, duration, () => this.endTime());
    this.cancelNext = clock.after(TIMES.join, () => this.begin());
  }

  playerOf(userId: number): Player | undefined {
    return this.players.find((player) => player.userId === userId);
  }

  /** Once the time is over: who still gets a turn. */
  get finalTurns(): Player[] {
    return this.lastRound ? playing(this.players).filter((player) => this.owesTurn(player)) : [];
  }

  extraTimeOf(player: Player): number {
    return this.extraTimes.get(player) ?? TIMES.extra;
  }

  /** A player's table stands. */
  join(userId: number): void {
    this.ready.add(userId);
    this.beginWhenReady();
  }

  roll(userId: number, turnId: number): void {
    const turn = this.turnOf(userId, turnId, 'roll');
    if (!turn) {
      return;
    }
    turn.roll = this.dice(6) + 1;
    turn.player.lastRoll = turn.roll;
    turn.step = 'pick';
    turn.movable = movablePawns(turn.player, turn.roll);
    if (turn.movable.length === 0) {
      this.endExtraTime(turn);
      this.next(TIMES.noMove, () => {
        turn.step = 'watch';
        this.listener.variables();
        this.endMove(turn);
      });
    }
    this.listener.rolled();
    this.letComputerAct(turn);
  }

  pick(userId: number, turnId: number, pawnId: string): void {
    const turn = this.turnOf(userId, turnId, 'pick');
    const pawn = turn?.movable.find(({ id }) => id === pawnId);
    if (!turn || !pawn) {
      return;
    }
    this.endExtraTime(turn);
    const move = movePawn(this.players, turn.player, pawn, turn.roll, this.battle.bonus);
    turn.step = 'watch';
    turn.movable = [];
    this.listener.moved(pawn, move);
    const watching =
      turn.roll * TIMES.cell +
      (move.killed.length > 0 ? TIMES.kill : 0) +
      (move.isHome ? TIMES.home : 0);
    this.next(watching, () => this.endMove(turn, move));
  }

  leave(userId: number): void {
    const player = this.playerOf(userId);
    if (player && !player.out && this.phase !== 'over') {
      player.out = 'left';
      this.takeOut(player, 'Player left the game');
    }
  }

  /** A developer ends the game here and now; the scores decide, unless it is cancelled. */
  endNow(isCancelled = false): void {
    if (isCancelled) {
      this.cancel();
    } else {
      this.finish('Time is over');
    }
  }

  /** The choice of the last player in a league game. */
  answerOffer(userId: number, actionId: number): void {
    const [player] = playing(this.players);
    if (this.phase === 'offer' && player?.userId === userId) {
      if (actionId === KEEP_SCORE || actionId === SEARCH_AGAIN) {
        this.finish('Opponent left the game', actionId === SEARCH_AGAIN);
      }
    }
  }

  private humans(): Player[] {
    return playing(this.players).filter(
      ({ userId }) => !this.seats.find((seat) => seat.userId === userId)?.computer,
    );
  }

  private next(ms: number, step: () => void): void {
    this.cancelNext();
    this.cancelNext = this.clock.after(ms, step);
  }

  private beginWhenReady(): void {
    if (this.phase === 'waiting' && this.humans().every(({ userId }) => this.ready.has(userId))) {
      this.begin();
    }
  }

  private begin(): void {
    if (this.ready.size === 0) {
      this.cancel();
      return;
    }
    this.phase = 'starting';
    this.startsAt = this.clock.now() + TIMES.countdown;
    this.listener.starting(TIMES.countdown);
    this.next(TIMES.countdown, () => {
      this.phase = 'running';
      this.gameClock.run();
      this.passTurn();
    });
  }

  private cancel(): void {
    this.phase = 'over';
    this.cancelNext();
    this.gameClock.pause();
    const nobody = { outcome: 'cancelled', rank: 1, score: 0, prize: 0 } as const;
    this.listener.over(
      'Nobody came to play',
      this.players.map(({ userId }) => ({ ...nobody, userId })),
    );
  }

  /** The turn that a player may act in now; nothing for whatever else clients send. */
  private turnOf(userId: number, turnId: number, step: Turn['step']): Turn | undefined {
    const { turn } = this;
    const fits =
      this.phase === 'running' &&
      turn?.player.userId === userId &&
      turn.id === turnId &&
      turn.step === step;
    return fits ? turn : undefined;
  }

  private takeTurn(player: Player): void {
    const turn: Turn = {
      id: (this.turn?.id ?? 0) + 1,
      player,
      step: 'roll',
      roll: 0,
      movable: [],
      endsAt: this.clock.now() + TIMES.turn,
    };
    this.turn = turn;
    this.next(TIMES.turn, () => this.runOut(turn));
    // The flags first: a turn that still looks processed would never ask for the dice.
    this.listener.variables();
    this.listener.turn();
    this.letComputerAct(turn);
  }

  private letComputerAct(turn: Turn): void {
    const { userId } = turn.player;
    if (this.seats.some((seat) => seat.userId === userId && seat.computer)) {
      this.clock.after(thinkingTime(this.mood, turn.movable.length), () => {
        if (turn.step === 'roll') {
          this.roll(userId, turn.id);
        } else {
          this.pick(userId, turn.id, choosePawn(this.players, turn)?.id ?? '');
        }
      });
    }
  }

  /** The turn's time is up: extra time if there is any left, else a life is lost. */
  private runOut(turn: Turn): void {
    const extraTime = this.extraTimeOf(turn.player);
    if (turn.extraTimeSince === undefined && extraTime > 0) {
      turn.extraTimeSince = this.clock.now();
      this.gameClock.pause();
      this.listener.variables();
      this.next(extraTime, () => this.runOut(turn));
      return;
    }
    this.endExtraTime(turn);
    turn.step = 'watch';
    turn.movable = [];
    missTurn(turn.player);
    this.listener.player(turn.player);
    this.listener.pawns();
    this.listener.variables();
    if (turn.player.out) {
      this.takeOut(turn.player, 'Max miss moves reached');
    } else {
      this.endTurn(turn.player);
    }
  }

  private endExtraTime(turn: Turn): void {
    if (turn.extraTimeSince !== undefined) {
      const used = this.clock.now() - turn.extraTimeSince;
      this.extraTimes.set(turn.player, Math.max(0, this.extraTimeOf(turn.player) - used));
      turn.extraTimeSince = undefined;
      this.gameClock.run();
    }
  }

  private endMove(turn: Turn, move?: Move): void {
    if (allHome(turn.player)) {
      this.finish('All pawns are home');
    } else if (winsExtraTurn(turn.roll, move)) {
      this.listener.extraTurn();
      this.takeTurn(turn.player);
    } else {
      this.endTurn(turn.player);
    }
  }

  private endTurn(player: Player): void {
    player.turnsPlayed += 1;
    this.listener.player(player);
    this.passTurn();
  }

  private owesTurn({ turnsPlayed }: Player): boolean {
    const limit = this.battle.mode === 'turns' ? this.battle.turns : this.lastRound;
    return limit === undefined || turnsPlayed < limit;
  }

  /** On to the next player who still has a turn; without one the game is over. */
  private passTurn(): void {
    const last = this.turn ? this.players.indexOf(this.turn.player) : -1;
    const order = [...this.players.slice(last + 1), ...this.players.slice(0, last + 1)];
    const next = playing(order).find((player) => this.owesTurn(player));
    if (next) {
      this.takeTurn(next);
    } else {
      this.finish(this.lastRound ? 'Time is over' : 'All turns are played');
    }
  }

  /** The turn that runs is played out, and nobody gets fewer turns than another. */
  private endTime(): void {
    const rounds = playing(this.players).map(
      (player) => player.turnsPlayed + (player === this.turn?.player ? 1 : 0),
    );
    this.lastRound = Math.max(...rounds);
    this.listener.variables();
  }

  private takeOut(player: Player, reason: string): void {
    this.leavers.push(player);
    if (this.turn?.player === player) {
      this.turn.movable = [];
    }
    this.listener.left(player);
    const [stayer, ...others] = playing(this.players);
    if (this.humans().length === 0) {
      this.finish(reason);
    } else if (others.length > 0) {
      this.goOnWithout(player);
    } else if (stayer && this.battle.league && this.phase === 'running') {
      this.phase = 'offer';
      this.gameClock.pause();
      this.listener.offer(stayer);
      this.next(TIMES.offer, () => this.finish(reason));
    } else {
      this.finish(reason);
    }
  }

  private goOnWithout(player: Player): void {
    if (this.phase === 'waiting') {
      this.beginWhenReady();
    } else if (this.turn?.player === player) {
      this.endExtraTime(this.turn);
      this.passTurn();
    }
  }

  private finish(reason: string, searchesAgain = false): void {
    this.phase = 'over';
    this.cancelNext();
    this.gameClock.pause();
    const standings = standingsOf(this.players, this.leavers, this.battle);
    this.listener.over(
      reason,
      standings.map((standing) => ({
        ...standing,
        searchesAgain: searchesAgain && standing.rank === 1,
      })),
    );
  }
}
