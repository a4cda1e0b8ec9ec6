// `npm run android [-- --free]`: the app on a phone at this machine's cable, with the backend of `npm start`.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { installPackages, run } from './prepare.mjs';

const port = process.env.PORT ?? '8080';
const isFree = process.argv.includes('--free');
const options = process.argv.slice(2).filter((option) => option !== '--free');

// Waits for a phone, which may only be started below; then its `localhost` is this machine.
const sdk = process.env.ANDROID_HOME;
const adb = sdk ? join(sdk, 'platform-tools', 'adb') : 'adb';
const tunnel = spawn(adb, ['wait-for-device', 'reverse', `tcp:${port}`, `tcp:${port}`], {
  stdio: ['ignore', 'ignore', 'inherit'],
});
process.on('exit', () => tunnel.kill());
await once(tunnel, 'spawn').catch(() => {
  console.error(`${adb} is missing: install the Android SDK, and set ANDROID_HOME to its folder.`);
  process.exit(1);
});

await installPackages();
// What an earlier build left would keep its id, version and settings.
rmSync('android', { recursive: true, force: true });
await run('expo', ['run:android', ...options], {
  EXPO_PUBLIC_ORIGIN: process.env.EXPO_PUBLIC_ORIGIN ?? `http://localhost:${port}`,
  EXPO_PUBLIC_APP_ENV: isFree ? 'FREE_PROD' : (process.env.EXPO_PUBLIC_APP_ENV ?? 'PRIMARY_PROD'),
});
