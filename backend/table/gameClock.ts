export interface Clock {
  now(): number;
  /** Runs something once; the answer cancels it. */
  after(ms: number, run: () => void): () => void;
}

/** A game's own time. It stands still while a player uses up extra time. */
export class GameClock {
  private cancel = () => {};
  private played = 0;
  private runningSince: number | undefined;
  private hasEnded = false;

  /** Without a duration it only counts; else `onEnd` comes when the duration has been played. */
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
    // Also with nothing left: a pause may have come in the very moment of the end.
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
