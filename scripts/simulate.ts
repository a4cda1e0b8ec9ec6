// `npm run simulate:games [NUMBER OF GAMES] [FIRST SEED]`: simulates whole games between the app
// and the table server, over a bad network. The seed decides all that happens, so a failed game can
// be repeated.
import { spawnSync } from 'node:child_process';

const [games = '1000', firstSeed = '0'] = process.argv.slice(2);
const { status } = spawnSync(
  'npx',
  [
    'jest',
    '--selectProjects',
    'backend',
    '--runTestsByPath',
    'scripts/simulation/simulation.test.ts',
  ],
  { stdio: 'inherit', env: { ...process.env, SIMULATED_GAMES: games, FIRST_SEED: firstSeed } },
);
process.exit(status ?? 1);
