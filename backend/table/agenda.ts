import type { Clock } from './gameClock';

/** The one thing that a match waits for. Whatever is planned next takes its place. */
export class StepTimer {
  private cancelNext = () => {};
  private dueAt = 0;

  constructor(private readonly clock: Clock) {}

  /** Milliseconds until then. */
  get left(): number {
    return Math.max(0, this.dueAt - this.clock.now());
  }

  next(ms: number, step: () => void): void {
    this.clear();
    this.dueAt = this.clock.now() + ms;
    this.cancelNext = this.clock.after(ms, step);
  }

  clear(): void {
    this.cancelNext();
  }
}
