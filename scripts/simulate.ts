// `npm run simulate [HOW MANY]`: whole games against the table server, over a bad network.
import { spawnSync } from 'node:child_process';

const { status } = spawnSync(
  'npx',
  [
    'jest',
    '--selectProjects',
    'backend',
    '--runTestsByPath',
    'scripts/simulation/simulation.test.ts',
  ],
  { stdio: 'inherit', env: { SIMULATED_GAMES: process.argv[2] ?? '1000', ...process.env } },
);
process.exit(status ?? 1);
