// `npm run dev`: the app with live reload. The browser loads everything from the backend, which
// passes requests for code on to the bundler. So the app's code and the API have the same origin.
import { setTimeout as wait } from 'node:timers/promises';
import { attempt, exitIfPortIsTaken, installPackages, isListening, run } from './prepare.mjs';

const BUNDLER_PORT = process.env.BUNDLER_PORT ?? '8090';

await exitIfPortIsTaken({ PORT: process.env.PORT ?? '8080', BUNDLER_PORT });
await installPackages();
const env = {
  BROWSER: 'none',
  // Without this, Expo downloads a debugger for phones.
  EXPO_UNSTABLE_HEADLESS: '1',
  EXPO_PUBLIC_APP_ENV: process.argv.includes('--free') ? 'FREE_PROD' : 'PRIMARY_PROD',
};
// Hides the bundler's URL: the app only works at the URL that the backend prints.
const hear = (text) => process.stdout.write(text.replace(/.*Waiting on .*\s*/, ''));
attempt('expo', ['start', '--web', '--localhost', '--port', BUNDLER_PORT], env, { hear }).then(() =>
  process.exit(1),
);
while (!(await isListening(Number(BUNDLER_PORT), 'localhost'))) {
  await wait(200);
}
await run('tsx', ['watch', 'backend/main.ts'], { BUNDLER: `http://localhost:${BUNDLER_PORT}` });
