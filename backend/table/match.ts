import { randomUUID } from 'node:crypto';
import { seededRandom } from './dice';
import { type Clock, GameClock } from './gameClock';
import type { Listener } from './listener';
import { type Player, playersInGame, seatPlayers } from './rules';
import { standingsOf } from './standings';
import { StepTimer } from './stepTimer';
import { TIMES } from './times';
import { type Game, type Turn, Turns } from './turns';
import type { Battle, Phase, Seat, Standing } from './types';

const KEEP_SCORE = 1;
const SEARCH_AGAIN = 2;

/**
 * The phases of one game, from waiting for the players to the result. Knows nothing of connections.
 */
export class Match implements Game {
  phase: Phase = 'waiting';
  readonly players: Player[];
  readonly gameClock: GameClock;
  readonly stepTimer: StepTimer;
  readonly turns: Turns;
  startsAt = 0;
  private readonly ready = new Set<number>();
  private readonly leavers: Player[] = [];

  constructor(
    readonly battle: Battle,
    readonly seats: Seat[],
    readonly clock: Clock,
    readonly listener: Listener,
  ) {
    const seed = battle.seed ?? randomUUID();
    // Random numbers for everything but the dice, such as colours and the pace of computer players.
    const otherChance = seededRandom(`${seed} mood`);
    this.players = seatPlayers(seats, otherChance);
    this.turns = new Turns(this, seededRandom(`${seed} dice`), otherChance);
    const duration = battle.mode === 'time' ? battle.duration : 0;
    this.gameClock = new GameClock(clock, duration, () => this.turns.endTime());
    this.stepTimer = new StepTimer(clock);
    this.stepTimer.next(TIMES.join, () => this.begin());
  }

  get turn(): Turn | undefined {
    return this.turns.current;
  }

  playerOf(userId: number): Player | undefined {
    return this.players.find((player) => player.userId === userId);
  }

  /** Called when a player's app has loaded the table. */
  join(userId: number): void {
    this.ready.add(userId);
    this.beginWhenReady();
  }

  leave(userId: number): void {
    const player = this.playerOf(userId);
    if (player && !player.out && this.phase !== 'over') {
      player.out = 'left';
      this.takeOut(player, 'Player left the game');
    }
  }

  /**
   * Handles the choice of the last player in a league game: to keep the score, or to search for a new
   * game.
   */
  answerOffer(userId: number, actionId: number): void {
    const [player] = playersInGame(this.players);
    if (this.phase === 'offer' && player?.userId === userId) {
      if (actionId === KEEP_SCORE || actionId === SEARCH_AGAIN) {
        const searchesAgain = actionId === SEARCH_AGAIN && this.battle.league?.isInProgress();
        this.finish('Opponent left the game', searchesAgain);
      }
    }
  }

  /**
   * Removes a player from the game. The others play on, unless only one player or only computer
   * players are left.
   */
  takeOut(player: Player, reason: string): void {
    this.leavers.push(player);
    this.battle.league?.left(player.userId);
    if (this.turn?.player === player) {
      this.turn.movable = [];
    }
    this.listener.left(player);
    const [stayer, ...others] = playersInGame(this.players);
    if (this.humans().length === 0) {
      this.finish(reason);
    } else if (others.length > 0) {
      this.listener.eliminated(player);
      this.beginWhenReady();
      this.turns.skip(player);
    } else if (stayer && this.battle.league?.isInProgress() && this.phase === 'running') {
      this.phase = 'offer';
      this.gameClock.pause();
      this.stepTimer.next(TIMES.offer, () => this.finish(reason));
      this.listener.offer(stayer);
    } else {
      this.finish(reason);
    }
  }

  /** Ends the game. The scores decide who has won. */
  finish(reason: string, searchesAgain = false): void {
    const standings = standingsOf(this.players, this.leavers, this.battle);
    this.end(
      reason,
      standings.map((standing) => ({
        ...standing,
        searchesAgain: searchesAgain && standing.rank === 1,
      })),
    );
  }

  /** Ends the game without a winner. `missing` are the players who did not come, if others did. */
  cancel(reason = 'Nobody came to play', missing: Player[] = []): void {
    const withoutWinner = { outcome: 'cancelled', rank: 1, score: 0, prize: 0 } as const;
    const missingFor = (player: Player): Standing['missing'] =>
      missing.length === 0 ? undefined : missing.includes(player) ? 'self' : 'other';
    this.end(
      reason,
      this.players.map((player) => ({
        ...withoutWinner,
        userId: player.userId,
        missing: missingFor(player),
      })),
    );
  }

  /** Only the first call counts, because prizes and refunds are paid after it. */
  private end(reason: string, standings: Standing[]): void {
    if (this.phase !== 'over') {
      this.phase = 'over';
      this.stepTimer.clear();
      this.gameClock.pause();
      this.listener.over(reason, standings);
    }
  }

  private humans(): Player[] {
    return playersInGame(this.players).filter(({ isComputer }) => !isComputer);
  }

  private beginWhenReady(): void {
    if (this.phase === 'waiting' && this.humans().every(({ userId }) => this.ready.has(userId))) {
      this.begin();
    }
  }

  private begin(): void {
    const missing = this.humans().filter(({ userId }) => !this.ready.has(userId));
    if (missing.length === this.humans().length) {
      this.cancel();
      return;
    }
    if (missing.length > 0 && this.battle.needsEverybody) {
      this.cancel('Somebody did not come to play', missing);
      return;
    }
    this.phase = 'starting';
    const isLong = this.seats.some(({ isNew }) => isNew);
    const countdown = isLong ? TIMES.longCountdown : TIMES.countdown;
    this.startsAt = this.clock.now() + countdown;
    this.listener.starting(countdown);
    this.stepTimer.next(countdown, () => {
      this.phase = 'running';
      this.gameClock.run();
      this.turns.pass();
    });
  }
}
