interface Timer {
  due: number;
  run: () => void;
  handle?: NodeJS.Timeout;
}

/** The longest delay that Node's timers take in one go. */
const MAX_DELAY_MS = 2 ** 31 - 1;

const timers = new Set<Timer>();
let offset = 0;

/** The backend's one clock, in milliseconds. A developer or a test can move it. */
export function now(): number {
  return Date.now() + offset;
}

/** So far the players' clocks are ahead of UTC. */
const INDIA = 5.5 * 60 * 60_000;

/** What the players' clocks show at a moment: read its fields by `getUTC…`. */
export const inIndia = (time: number): Date => new Date(time + INDIA);

/** "5 Jan 2027" */
export const dayInIndia = (time: number): string =>
  inIndia(time).toUTCString().slice(5, 16).replace(/^0/, '');

function arm(timer: Timer): void {
  clearTimeout(timer.handle);
  const wait = Math.max(0, timer.due - now());
  timer.handle = setTimeout(
    () => {
      if (timer.due > now()) {
        arm(timer);
        return;
      }
      timers.delete(timer);
      timer.run();
    },
    Math.min(wait, MAX_DELAY_MS),
  );
  // The open server keeps the process up; a game that nobody finishes must not.
  timer.handle.unref();
}

/** Runs something once on the backend's clock; the answer cancels it. */
export function after(ms: number, run: () => void): () => void {
  const timer: Timer = { due: now() + ms, run };
  timers.add(timer);
  arm(timer);
  return () => {
    clearTimeout(timer.handle);
    timers.delete(timer);
  };
}

/** Moves the clock; what is due by then happens at once, in its order. */
export function moveClock(ms: number): void {
  offset += ms;
  for (const timer of [...timers].sort((a, b) => a.due - b.due)) {
    arm(timer);
  }
}
