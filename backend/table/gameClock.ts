export interface Clock {
  now(): number;
  /** Runs a function once, after `ms`. Returns a function that cancels it. */
  after(ms: number, run: () => void): () => void;
}

/** Measures how long a game has been played. Stops while a player uses extra time. */
export class GameClock {
  private cancel = () => {};
  private played = 0;
  private runningSince: number | undefined;
  private hasEnded = false;

  /**
   * Calls `onEnd` when the game has been played for `duration`. Without a duration the clock only
   * measures.
   */
  constructor(
    private readonly clock: Clock,
    readonly duration = 0,
    private readonly onEnd = () => {},
  ) {}

  get elapsed(): number {
    const running = this.runningSince === undefined ? 0 : this.clock.now() - this.runningSince;
    return this.played + running;
  }

  get left(): number {
    return Math.max(0, this.duration - this.elapsed);
  }

  run(): void {
    if (this.runningSince !== undefined) {
      return;
    }
    this.runningSince = this.clock.now();
    // The timer is also needed if no time is left: the clock may have been paused at the very
    // moment of the end.
    if (this.duration > 0 && !this.hasEnded) {
      this.cancel = this.clock.after(this.left, () => {
        this.hasEnded = true;
        this.onEnd();
      });
    }
  }

  pause(): void {
    this.cancel();
    this.played = this.elapsed;
    this.runningSince = undefined;
  }
}
