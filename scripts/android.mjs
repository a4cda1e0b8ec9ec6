// `npm run android [-- --free]`: builds the Android app, and runs it on a phone that is connected
// by USB. The app uses the backend of `npm start` on this machine.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { installPackages, run } from './prepare.mjs';

const port = process.env.PORT ?? '8080';
const isFree = process.argv.includes('--free');
const options = process.argv.slice(2).filter((option) => option !== '--free');

// Forwards the phone's localhost:PORT to this machine. Runs in the background and waits for a
// phone, because `expo run:android` below may start an emulator first.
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
// Deletes the Android project of an earlier build. Expo would keep its id, version and settings.
rmSync('android', { recursive: true, force: true });
await run('expo', ['run:android', ...options], {
  EXPO_PUBLIC_ORIGIN: process.env.EXPO_PUBLIC_ORIGIN ?? `http://localhost:${port}`,
  EXPO_PUBLIC_APP_ENV: isFree ? 'FREE_PROD' : (process.env.EXPO_PUBLIC_APP_ENV ?? 'PRIMARY_PROD'),
});
