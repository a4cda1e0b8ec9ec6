/**
 * The app as a process of the phone. Its timers stop in the background, as in
 * `JavaTimerManager.kt`: timeouts that were due run when it comes back, and intervals skip that
 * time. When the app ends, all of them end.
 */
interface Process {
  isOver: boolean;
  isInFront: boolean;
  /** Timeouts that were due in the background. */
  overdue: (() => void)[];
  /** Called when the process ends, for example to close its connections. */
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

/**
 * Waits in the test. Unlike the app's timers, this works while the app is in the background or
 * gone.
 */
export const pause = (ms: number): Promise<void> => new Promise((done) => setTimeout(done, ms));

/** Calls `undo` when the app ends, unless the returned function is called first. */
export function onProcessEnd(undo: () => void): () => void {
  const { endings } = running;
  endings.add(undo);
  return () => endings.delete(undo);
}

/** Starts a new process: replaces the global timers by ones that belong to it. */
export function beginProcess(): void {
  const thisProcess = newProcess();
  running = thisProcess;
  const runUnlessStopped = (run: () => void) => {
    if (!thisProcess.isOver) {
      thisProcess.isInFront ? run() : thisProcess.overdue.push(run);
    }
  };
  // `unref`, so that Jest can exit while the app's timers are still running.
  Object.assign(globalThis, {
    setTimeout: (run: Run, ms?: number, ...args: unknown[]) =>
      setTimeout(() => runUnlessStopped(() => run(...args)), ms).unref(),
    setInterval(run: Run, ms?: number, ...args: unknown[]) {
      const timer = setInterval(() => {
        if (thisProcess.isOver) {
          clearInterval(timer);
        } else if (thisProcess.isInFront) {
          run(...args);
        }
      }, ms);
      return timer.unref();
    },
    setImmediate: (run: Run, ...args: unknown[]) =>
      setImmediate(() => thisProcess.isOver || run(...args)).unref(),
    // About 60 frames per second.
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

/** Ends the process without notice to the app. */
export function endProcess(): void {
  running.isOver = true;
  for (const end of running.endings) {
    end();
  }
}
