/*
 * Plays whole simulated games, with the app's sockets connected directly to the table server, and
 * checks what comes out of them. One simulated clock serves all games and is installed once,
 * before the first test. The first test plays a run of consecutive seeds with network failures and
 * adds up the reports. The second plays each seed twice, with and without forbidden actions, and
 * compares the results.
 */
import './setup';
import { SimulatedClock } from './clock';
import { playGame, type Report } from './game';
import { SimulatedSocket } from './network';

jest.mock('@device/tools/nextTask', () => ({
  runInNextTask: (run: () => void) => setTimeout(run, 0),
}));
jest.mock('@device/services/collector', () => ({ collect: () => {} }));
jest.mock('@device/phone/vibration', () => ({ vibrate: () => {} }));
jest.mock('@app/assets/sounds', () => ({ soundFiles: {} }));
// Discards the logs that the app writes about each game.
jest.mock('@device/files/files', () => ({
  files: {
    documents: '',
    exists: async () => false,
    makeFolder: async () => {},
    write: async () => {},
  },
}));

/** `npm run simulate:games` sets other numbers. */
const GAMES = Number(process.env.SIMULATED_GAMES ?? 8);
const FIRST_SEED = Number(process.env.FIRST_SEED ?? 0);
const MINUTE_MS = 60_000;

const clock = new SimulatedClock();
/**
 * Taken while the module loads, before `beforeAll` installs the clock, so that waiting for
 * promises doesn't depend on what the clock does to the globals.
 */
const { setImmediate: afterPromises } = globalThis;

beforeAll(() => {
  clock.install();
  Object.assign(globalThis, { WebSocket: SimulatedSocket });
});

afterEach(() => new Promise<void>((done) => afterPromises(done)));

test(
  'app and server agree on the board and the result, despite network failures',
  async () => {
    const reports: Report[] = [];
    for (let seed = FIRST_SEED; seed < FIRST_SEED + GAMES; seed += 1) {
      reports.push(playGame(clock, { seed, mishaps: true }));
      await new Promise<void>((done) => afterPromises(done));
      if (reports.length % 100 === 0) {
        process.stdout.write(`${reports.length} games\n`);
      }
    }
    // Adds up one figure over all reports, so it must run after the loop has filled them.
    const sum = (count: (report: Report) => number) =>
      reports.reduce((total, report) => total + count(report), 0);
    const comparisons = sum((report) => report.comparisons);
    process.stdout.write(
      `${GAMES} games of ${Math.round(sum(({ minutes }) => minutes))} minutes and ` +
        `${sum(({ turns }) => turns)} turns: ${sum(({ mishaps }) => mishaps)} network failures, ` +
        `the boards of app and server were equal ${comparisons} times\n`,
    );
    // An average over all games: with 8 games, at least 801 comparisons are needed. Without it,
    // games that hardly compare any boards would pass.
    expect(comparisons).toBeGreaterThan(100 * GAMES);
  },
  GAMES * MINUTE_MS,
);

test.each([0, 1, 2, 3])(
  'forbidden actions of other players do not change a game (seed %i)',
  (seed) => {
    // The same seed without cheats gives the expected turns and standings.
    const fair = playGame(clock, { seed });
    const { turns, standings } = playGame(clock, { seed, cheats: true });
    expect({ turns, standings }).toEqual({ turns: fair.turns, standings: fair.standings });
  },
);
