import { SimulatedClock } from '../../scripts/simulation/clock';

/**
 * A participant of the simulation: the server, the player, or the app from one start to its end.
 * Each timer belongs to the participant whose code has set it, and no longer runs once `isOver` is
 * true.
 */
export interface Owner {
  name: string;
  isOver: boolean;
  /** Milliseconds by which this participant's clock is fast. */
  ahead: number;
}

const newServer = (): Owner => ({ name: 'server', isOver: false, ahead: 0 });
export let server = newServer();
export const player: Owner = { name: 'player', isOver: false, ahead: 0 };

export const DAY = 86_400_000;

const { setImmediate: afterPromises } = globalThis;
const clock = new SimulatedClock();
// Importing this file replaces the global timers and `Date.now`.
clock.install();
let startOfRun = clock.now;
const { setTimeout, setInterval } = globalThis;
let currentOwner = player;

type Run = (...args: unknown[]) => void;
const withOwner =
  (start: (run: () => void, ms?: number) => NodeJS.Timeout) =>
  (run: Run, ms?: number, ...args: unknown[]) => {
    const owner = currentOwner;
    const timer = start(() => {
      if (owner.isOver) {
        clearInterval(timer);
      } else {
        currentOwner = owner;
        run(...args);
      }
    }, ms);
    return timer;
  };
Object.assign(globalThis, {
  setTimeout: withOwner(setTimeout),
  setInterval: withOwner(setInterval),
});
Date.now = () => clock.now + currentOwner.ahead;
performance.now = () => clock.now;

/**
 * Starts a new server for the next simulation. Each simulation begins at the same time of day, and
 * timers of the previous server no longer run.
 */
export function startServer(): void {
  server.isOver = true;
  server = newServer();
  // From here on, `Date.now` uses the server's clock, not that of the last phone.
  currentOwner = server;
  startOfRun += DAY;
  clock.now = startOfRun;
}

export const now = () => clock.now;
export const owner = () => currentOwner;

/** Runs `act` as the code of this participant, who then owns all timers that it sets. */
export function as<Result>(owner: Owner, act: () => Result): Result {
  const before = currentOwner;
  currentOwner = owner;
  try {
    return act();
  } finally {
    currentOwner = before;
  }
}

/** From here on, all code belongs to this participant, also promises that continue later. */
export function actAs(owner: Owner): void {
  currentOwner = owner;
}

export const later = (owner: Owner, ms: number, act: () => void) =>
  as(owner, () => globalThis.setTimeout(act, ms));

/** API calls that the server is handling at this moment. */
export const openServerCalls = new Set<unknown>();

/** Runs the next timer, and waits until all promises and API calls that follow from it are done. */
export async function step(): Promise<void> {
  clock.step();
  do {
    await new Promise<void>((done) => afterPromises(done));
  } while (openServerCalls.size > 0);
}
