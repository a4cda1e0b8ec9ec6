import { SimulatedClock } from '../../scripts/simulation/clock';

/** Whose code runs: a timer belongs to whoever has set it, and dies with him. */
export interface Owner {
  name: string;
  isOver: boolean;
  /** Milliseconds by which his clock is wrong. */
  ahead: number;
}

const newServer = (): Owner => ({ name: 'server', isOver: false, ahead: 0 });
export let server = newServer();
export const player: Owner = { name: 'player', isOver: false, ahead: 0 };

export const DAY = 86_400_000;

const { setImmediate: afterPromises } = globalThis;
const clock = new SimulatedClock();
clock.install();
let startOfRun = clock.now;
const { setTimeout, setInterval } = globalThis;
let running = player;

type Run = (...args: unknown[]) => void;
const own =
  (start: (run: () => void, ms?: number) => NodeJS.Timeout) =>
  (run: Run, ms?: number, ...args: unknown[]) => {
    const owner = running;
    const timer = start(() => {
      if (owner.isOver) {
        clearInterval(timer);
      } else {
        running = owner;
        run(...args);
      }
    }, ms);
    return timer;
  };
Object.assign(globalThis, { setTimeout: own(setTimeout), setInterval: own(setInterval) });
Date.now = () => clock.now + running.ahead;
performance.now = () => clock.now;

/** Each startOfRun begins at the same time of day, and nothing of the last one goes on into it. */
export function startServer(): void {
  server.isOver = true;
  server = newServer();
  // By its clock, not by that of the last phone.
  running = server;
  startOfRun += DAY;
  clock.now = startOfRun;
}

export const now = () => clock.now;
export const owner = () => running;

/** Does something in another's name, with all that follows from it. */
export function as<Result>(owner: Owner, act: () => Result): Result {
  const before = running;
  running = owner;
  try {
    return act();
  } finally {
    running = before;
  }
}

/** From here on, too: what he has begun goes on in his name. */
export function actAs(owner: Owner): void {
  running = owner;
}

export const later = (owner: Owner, ms: number, act: () => void) =>
  as(owner, () => globalThis.setTimeout(act, ms));

/** Calls that the server answers at this moment. */
export const answering = new Set<unknown>();

/** Goes to whatever is due next, and lets it come to its end. */
export async function step(): Promise<void> {
  clock.step();
  do {
    await new Promise<void>((done) => afterPromises(done));
  } while (answering.size > 0);
}
