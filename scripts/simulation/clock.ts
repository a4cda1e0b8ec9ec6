/** Timer object that `setTimeout`, `setInterval` and `setImmediate` return, as in Node.js. */
interface Timer {
  due: number;
  run: () => void;
  every?: number;
  unref(): void;
}

/**
 * Replaces the timers and `Date.now` of this process, for the app, the server and all players.
 * `step` moves the time to the next timer and runs it, so a simulated hour takes only moments. The
 * same timers always run in the same order.
 */
export class SimulatedClock {
  now = 1_800_000_000_000;
  private readonly timers = new Set<Timer>();

  /** Replaces the global timers and `Date.now`. They can't be restored. */
  install(): void {
    const start = (run: () => void, ms = 0, every?: number) => {
      const timer = { due: this.now + Math.max(0, ms || 0), run, every, unref: () => {} };
      this.timers.add(timer);
      return timer;
    };
    const stop = (timer?: Timer) => void (timer && this.timers.delete(timer));
    Object.assign(globalThis, {
      setTimeout: (run: () => void, ms?: number) => start(run, ms),
      setInterval: (run: () => void, ms: number) => start(run, ms, ms),
      setImmediate: (run: () => void) => start(run),
      clearTimeout: stop,
      clearInterval: stop,
      clearImmediate: stop,
    });
    Date.now = () => this.now;
  }

  /** Runs the next timer. Returns whether another one is due at the same time. */
  step(): boolean {
    const timer = this.next();
    if (!timer) {
      throw new Error('The simulation has no timers left');
    }
    this.now = Math.max(this.now, timer.due);
    if (timer.every) {
      timer.due = this.now + timer.every;
    } else {
      this.timers.delete(timer);
    }
    timer.run();
    return (this.next()?.due ?? Number.POSITIVE_INFINITY) <= this.now;
  }

  private next(): Timer | undefined {
    let next: Timer | undefined;
    for (const timer of this.timers) {
      if (!next || timer.due < next.due) {
        next = timer;
      }
    }
    return next;
  }
}
