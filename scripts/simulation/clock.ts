/** As in Node.js, a started timer is an object. */
interface Timer {
  due: number;
  run: () => void;
  every?: number;
  unref(): void;
}

/**
 * One clock for server, app and players. Nothing waits: `step` goes to whatever is due next, so an
 * hour at the table passes in moments, and the same way each time.
 */
export class SimulatedClock {
  now = 1_800_000_000_000;
  private readonly timers = new Set<Timer>();

  /** From here on all code of this process lives by this clock. */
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

  /** Runs what is due next; tells whether more is due at that same moment. */
  step(): boolean {
    const timer = this.next();
    if (!timer) {
      throw new Error('Nothing will ever happen again');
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
