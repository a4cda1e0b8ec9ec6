// `npm run dev`: the app with live reload, on one origin with its backend.
import { spawn } from 'node:child_process';
import { demandFreePorts, installPackages, QUIET_BUNDLER, run } from './prepare.mjs';

const BUNDLER_PORT = process.env.BUNDLER_PORT ?? '8090';

await demandFreePorts({ PORT: process.env.PORT ?? '8080', BUNDLER_PORT });
installPackages();
const bundler = spawn('npx', ['expo', 'start', '--web', '--port', BUNDLER_PORT], {
  stdio: ['ignore', 'inherit', 'inherit'],
  env: {
    ...process.env,
    ...QUIET_BUNDLER,
    BROWSER: 'none',
    EXPO_PUBLIC_APP_ENV: process.argv.includes('--free') ? 'FREE_PROD' : 'PRIMARY_PROD',
  },
});
process.on('exit', () => bundler.kill());
run('npx', ['tsx', 'watch', 'backend/main.ts'], { BUNDLER: `http://localhost:${BUNDLER_PORT}` });
