import { choosePawn, thinkingTime } from './computer';
import type { RandomInteger } from './dice';
import type { Clock, GameClock } from './gameClock';
import type { Listener } from './listener';
import {
  allHome,
  type Move,
  missTurn,
  movablePawns,
  movePawn,
  type Pawn,
  type Player,
  playersInGame,
  winsExtraTurn,
} from './rules';
import type { StepTimer } from './stepTimer';
import { TIMES } from './times';
import type { Battle, Phase } from './types';

export interface Turn {
  id: number;
  player: Player;
  /** The player rolls, then picks a pawn, then all players watch the pawn move. */
  step: 'roll' | 'pick' | 'watch';
  /** 0 before the roll. */
  roll: number;
  movable: Pawn[];
  endsAt: number;
  extraTimeSince?: number;
}

/** The parts of a match that its turns use. */
export interface Game {
  readonly phase: Phase;
  readonly battle: Battle;
  readonly players: Player[];
  readonly clock: Clock;
  readonly gameClock: GameClock;
  readonly stepTimer: StepTimer;
  readonly listener: Listener;
  finish(reason: string): void;
  takeOut(player: Player, reason: string): void;
}

/** Decides whose turn it is, what the player may do, and for how long. */
export class Turns {
  current: Turn | undefined;
  /** Total number of turns of each player. Set when the time of the game is over. */
  private lastRound: number | undefined;
  private readonly extraTimes = new Map<Player, number>();

  constructor(
    private readonly game: Game,
    private readonly dice: RandomInteger,
    private readonly otherRandom: RandomInteger,
  ) {}

  /** Players who still get a turn after the time of the game is over. */
  get finalTurns(): Player[] {
    return this.lastRound
      ? playersInGame(this.game.players).filter((player) => this.owesTurn(player))
      : [];
  }

  extraTimeOf(player: Player): number {
    return this.extraTimes.get(player) ?? TIMES.extra;
  }

  roll(userId: number, turnId: number): void {
    const { stepTimer, listener } = this.game;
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
      stepTimer.next(TIMES.noMove, () => {
        turn.step = 'watch';
        listener.variables();
        this.endMove(turn);
      });
    }
    listener.rolled();
    this.letComputerAct(turn);
  }

  pick(userId: number, turnId: number, pawnId: string): void {
    const { players, battle, stepTimer, listener } = this.game;
    const turn = this.turnOf(userId, turnId, 'pick');
    const pawn = turn?.movable.find(({ id }) => id === pawnId);
    if (!turn || !pawn) {
      return;
    }
    this.endExtraTime(turn);
    const move = movePawn(players, turn.player, pawn, turn.roll, battle.bonus);
    turn.step = 'watch';
    turn.movable = [];
    listener.moved(pawn, move);
    const watching =
      turn.roll * TIMES.cell +
      (move.killed.length > 0 ? TIMES.kill : 0) +
      (move.isHome ? TIMES.home : 0);
    stepTimer.next(watching, () => this.endMove(turn, move));
  }

  /** Starts the turn of the next player who has turns left. Ends the game if there is none. */
  pass(): void {
    const { players } = this.game;
    const last = this.current ? players.indexOf(this.current.player) : -1;
    const order = [...players.slice(last + 1), ...players.slice(0, last + 1)];
    const next = playersInGame(order).find((player) => this.owesTurn(player));
    if (next) {
      this.begin(next);
    } else {
      this.game.finish(this.lastRound ? 'Time is over' : 'All turns are played');
    }
  }

  /** Ends the turn of a player who is out of the game while the others play on. */
  skip(player: Player): void {
    if (this.current?.player === player) {
      this.endExtraTime(this.current);
      this.pass();
    }
  }

  /**
   * Called when the time of the game is over. The current turn is played to its end, and then all
   * players get the same number of turns.
   */
  endTime(): void {
    const rounds = playersInGame(this.game.players).map(
      (player) => player.turnsPlayed + (player === this.current?.player ? 1 : 0),
    );
    this.lastRound = Math.max(...rounds);
    this.game.listener.variables();
  }

  /**
   * Returns the current turn if this player may now take this step. Apps may send anything at any
   * time.
   */
  private turnOf(userId: number, turnId: number, step: Turn['step']): Turn | undefined {
    const { current } = this;
    const fits =
      this.game.phase === 'running' &&
      current?.player.userId === userId &&
      current.id === turnId &&
      current.step === step;
    return fits ? current : undefined;
  }

  private begin(player: Player): void {
    const { clock, stepTimer, listener } = this.game;
    const turn: Turn = {
      id: (this.current?.id ?? 0) + 1,
      player,
      step: 'roll',
      roll: 0,
      movable: [],
      endsAt: clock.now() + TIMES.turn,
    };
    this.current = turn;
    stepTimer.next(TIMES.turn, () => this.runOut(turn));
    // Send the variables first: while `isTurnProcessed` is true, the app doesn't offer the dice.
    listener.variables();
    listener.turn();
    this.letComputerAct(turn);
  }

  private letComputerAct(turn: Turn): void {
    const { player, movable, roll, id } = turn;
    if (!player.isComputer) {
      return;
    }
    const { players, clock } = this.game;
    if (turn.step === 'roll') {
      clock.after(thinkingTime(this.otherRandom), () => this.roll(player.userId, id));
    } else {
      const thinking = TIMES.reveal + thinkingTime(this.otherRandom, movable.length);
      clock.after(thinking, () => {
        this.pick(player.userId, id, choosePawn(players, player, movable, roll)?.id ?? '');
      });
    }
  }

  /**
   * Called when a turn has taken too long. Gives the player extra time if any is left, and else
   * takes a life.
   */
  private runOut(turn: Turn): void {
    const { clock, gameClock, stepTimer, listener } = this.game;
    const extraTime = this.extraTimeOf(turn.player);
    if (turn.extraTimeSince === undefined && extraTime > 0) {
      turn.extraTimeSince = clock.now();
      gameClock.pause();
      listener.variables();
      stepTimer.next(extraTime, () => this.runOut(turn));
      return;
    }
    this.endExtraTime(turn);
    turn.step = 'watch';
    turn.movable = [];
    missTurn(turn.player);
    listener.player(turn.player);
    listener.pawns();
    listener.variables();
    if (turn.player.out) {
      this.game.takeOut(turn.player, 'Max miss moves reached');
    } else {
      this.end(turn.player);
    }
  }

  private endExtraTime(turn: Turn): void {
    const { clock, gameClock } = this.game;
    if (turn.extraTimeSince !== undefined) {
      const used = clock.now() - turn.extraTimeSince;
      this.extraTimes.set(turn.player, Math.max(0, this.extraTimeOf(turn.player) - used));
      turn.extraTimeSince = undefined;
      gameClock.run();
    }
  }

  private endMove(turn: Turn, move?: Move): void {
    if (allHome(turn.player)) {
      this.game.finish('All pawns are home');
    } else if (winsExtraTurn(turn.roll, move)) {
      this.game.listener.extraTurn();
      this.begin(turn.player);
    } else {
      this.end(turn.player);
    }
  }

  private end(player: Player): void {
    player.turnsPlayed += 1;
    this.game.listener.player(player);
    this.pass();
  }

  private owesTurn({ turnsPlayed }: Player): boolean {
    const { mode, turns } = this.game.battle;
    const limit = mode === 'turns' ? turns : this.lastRound;
    return limit === undefined || turnsPlayed < limit;
  }
}
