// `npm run simulate:games [HOW MANY] [FIRST SEED]`: whole games against the table server, over a bad
// network. A game that failed comes again under its seed.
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
