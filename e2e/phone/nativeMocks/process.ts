/**
 * The app as a process of the phone: none of its timers outlives it, and in the background none runs
 * (`JavaTimerManager.kt`).
 */
interface Process {
  isOver: boolean;
  isInFront: boolean;
  /** What its timers would have done in the background. */
  overdue: (() => void)[];
  /** Its connections. */
  endings: Set<() => void>;
}

type Run = (...args: unknown[]) => void;

const { setTimeout, setInterval, setImmediate, clearInterval } = globalThis;

const newProcess = (): Process => ({
  isOver: false,
  isInFront: true,
  overdue: [],
  endings: new Set(),
});

let running = newProcess();

/** Of the test itself, which goes on without the app. */
export const pause = (ms: number): Promise<void> => new Promise((done) => setTimeout(done, ms));

/** Undone when the app ends, unless the answered function is called before. */
export function untilEnd(undo: () => void): () => void {
  const { endings } = running;
  endings.add(undo);
  return () => endings.delete(undo);
}

export function beginProcess(): void {
  const own = newProcess();
  running = own;
  const act = (run: () => void) => {
    if (!own.isOver) {
      own.isInFront ? run() : own.overdue.push(run);
    }
  };
  // Nobody waits for them: the run of the tests may end before.
  Object.assign(globalThis, {
    setTimeout: (run: Run, ms?: number, ...args: unknown[]) =>
      setTimeout(() => act(() => run(...args)), ms).unref(),
    setInterval(run: Run, ms?: number, ...args: unknown[]) {
      const timer = setInterval(() => {
        if (own.isOver) {
          clearInterval(timer);
        } else if (own.isInFront) {
          run(...args);
        }
      }, ms);
      return timer.unref();
    },
    setImmediate: (run: Run, ...args: unknown[]) =>
      setImmediate(() => own.isOver || run(...args)).unref(),
    // As often as a phone draws.
    requestAnimationFrame: (draw: (time: number) => void) =>
      globalThis.setTimeout(() => draw(performance.now()), 16),
  });
}

export function setInFront(isInFront: boolean): void {
  running.isInFront = isInFront;
  for (const run of isInFront ? running.overdue.splice(0) : []) {
    run();
  }
}

/** Without a word to the app. */
export function endProcess(): void {
  running.isOver = true;
  for (const end of running.endings) {
    end();
  }
}
