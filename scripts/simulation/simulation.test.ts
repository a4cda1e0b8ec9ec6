import './setup';
import { SimulatedClock } from './clock';
import { playGame } from './game';
import { SimulatedSocket } from './network';

jest.mock('@device/nextTurn', () => ({ nextTurn: (run: () => void) => setTimeout(run, 0) }));
jest.mock('@device/collector', () => ({ collect: () => {} }));
jest.mock('@device/vibration', () => ({ vibrate: () => {} }));
jest.mock('@app/assets/sounds', () => ({ soundFiles: {} }));

// Logs are written, and lost.
jest.mock('@device/files', () => ({
  files: {
    documents: '',
    exists: async () => false,
    makeFolder: async () => {},
    write: async () => {},
  },
}));

const clock = new SimulatedClock();
const { setImmediate: nextTurn } = globalThis;

beforeAll(() => {
  clock.install();
  Object.assign(globalThis, { WebSocket: SimulatedSocket });
});

test('plays', async () => {
  const t = process.hrtime.bigint();
  for (let seed = Number(process.env.FROM ?? 0); seed < Number(process.env.GAMES ?? 12); seed += 1) {
    try {
      const { standings, ...r } = playGame(clock, { seed, mishaps: true, cheats: seed % 3 === 0 });
      process.stdout.write(`${seed} ${JSON.stringify(r)} ${standings.map((s) => s.outcome)}\n`);
    } catch (error) {
      process.stdout.write(`${seed} ${(error as Error).stack}\n`);
      throw error;
    }
    await new Promise((done) => nextTurn(done));
    if (process.env.TIMERS) for (const t of (clock as any).timers.values()) process.stdout.write(`   ${t.due - clock.now} ${t.every} ${String(t.run).slice(0,150).replace(/\s+/g,' ')}\n`);
  }
  process.stdout.write(`${Number(process.hrtime.bigint() - t) / 1e9} s\n`);
}, 1e9);
