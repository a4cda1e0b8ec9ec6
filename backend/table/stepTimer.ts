import type { Clock } from './gameClock';

/**
 * Timer for the next step of a match. A match waits for one step at a time: planning another one
 * replaces it.
 */
export class StepTimer {
  private cancelNext = () => {};
  private dueAt = 0;

  constructor(private readonly clock: Clock) {}

  /** Milliseconds until the next step. */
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
