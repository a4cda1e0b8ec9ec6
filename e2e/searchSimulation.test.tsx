// Imported before the app, so that it uses the simulated clock and phone.
import './searchSimulation/time';
import './searchSimulation/mocks';
import { runSearchSimulation } from './searchSimulation/simulation';

/**
 * Environment variables are strings, hence the conversions with `Number` below. SEED=7 RUNS=1
 * repeats simulation 7 alone and prints its log even if it finds no fault.
 */
const { SEED = 1, RUNS = 100 } = process.env;

/** Counts the simulations with each kind of fault, and lists the seeds of some of them. */
class Tally {
  private readonly seedsByKind = new Map<string, Set<number>>();

  add(seed: number, descriptions: string[]): void {
    for (const text of descriptions) {
      // Removes the ids, so that faults about 5002 and "league 9001" with otherwise equal texts
      // count as one kind.
      const kind = text.replace(/(league )?\d+/g, '…');
      this.seedsByKind.set(kind, (this.seedsByKind.get(kind) ?? new Set()).add(seed));
    }
  }

  toString(): string {
    // The number counts every seed of this kind once, but only the first eight are listed.
    const lines = [...this.seedsByKind].map(
      ([kind, seeds]) => `${seeds.size} × ${kind}: SEED=${[...seeds].slice(0, 8).join(', ')}`,
    );
    return lines.join('\n');
  }
}

test.each([
  { quality: 'good', runs: Math.ceil(Number(RUNS) / 10) },
  { quality: 'bad', runs: Number(RUNS) },
])(
  'on a $quality connection, the player gets only the wanted games, and pays only for those',
  async ({ quality, runs }) => {
    const faults = new Tally();
    const unavoidable = new Tally();
    let firstLog = '';
    for (let seed = Number(SEED); seed < Number(SEED) + runs; seed += 1) {
      const simulation = await runSearchSimulation(seed, quality === 'bad');
      faults.add(seed, simulation.faults);
      unavoidable.add(seed, simulation.unavoidable);
      const log = `The simulation of SEED=${seed}, in seconds:\n${simulation.log.join('\n')}`;
      if (simulation.faults.length > 0) {
        // Keeps the log of the first failed seed only. The loop goes on, so that the tally covers
        // all seeds.
        firstLog ||= log;
      } else if (Number(RUNS) === 1) {
        console.info(log);
      }
    }
    // The template calls `toString`, which gives an empty string if nothing was added.
    if (`${unavoidable}`) {
      console.info(`Unavoidable, of ${runs} simulations:\n${unavoidable}`);
    }
    if (firstLog) {
      throw new Error(`Of ${runs} simulations:\n${faults}\n\n${firstLog}`);
    }
  },
  // Enough even on a busy machine.
  60_000 + Number(RUNS) * 3000,
);
