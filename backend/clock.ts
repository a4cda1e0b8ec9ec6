interface Timer {
  due: number;
  run: () => void;
  handle?: NodeJS.Timeout;
}

/** Longest delay that `setTimeout` accepts. */
const MAX_DELAY_MS = 2 ** 31 - 1;

const timers = new Set<Timer>();
let offset = 0;

/**
 * Returns the backend's time in milliseconds. Developers and tests can move it with `moveClock`.
 */
export function now(): number {
  return Date.now() + offset;
}

const INDIA_UTC_OFFSET_MS = 5.5 * 60 * 60_000;

/** Returns a date whose `getUTC…` methods return Indian local time. */
export const inIndia = (time: number): Date => new Date(time + INDIA_UTC_OFFSET_MS);

const DAY = 24 * 60 * 60_000;

/** Returns the last midnight in India before this time. */
export const startOfDayInIndia = (time: number): number =>
  time - ((time + INDIA_UTC_OFFSET_MS) % DAY);

/** Returns the date in India at this time, such as "5 Jan 2027". */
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
  // Only the open server keeps the process running, not the timers of unfinished games.
  timer.handle.unref();
}

/** Like `setTimeout`, but on the backend's clock. Returns a function that cancels the timer. */
export function after(ms: number, run: () => void): () => void {
  const timer: Timer = { due: now() + ms, run };
  timers.add(timer);
  arm(timer);
  return () => {
    clearTimeout(timer.handle);
    timers.delete(timer);
  };
}

/**
 * Moves the clock by `ms`. Timers that are then due run as soon as the calling code has finished,
 * in the order of their times.
 */
export function moveClock(ms: number): void {
  offset += ms;
  for (const timer of [...timers].sort((a, b) => a.due - b.due)) {
    arm(timer);
  }
}
