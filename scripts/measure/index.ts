// `npm run measure`: compares the app's speed and memory with baselines that are measured in the
// same run, so that the results depend little on the machine. Prints a table with a goal for each
// ratio.
import { join, resolve } from 'node:path';
import { makeGamesShort } from '../../e2e/game';
import { openTestEnvironment, type TestEnvironment } from '../../e2e/testEnvironment';
import { build, PLAIN_EXPORTS, stampOf } from '../build.mjs';
import { runQuietly } from '../prepare.mjs';
import { measureOpening } from './firstScreen';
import { measureMemory } from './memory';
import { measureMessages, recordGame } from './messages';
import { medianOf, type Pair } from './pairs';
import { slowdownToPhone } from './phoneSpeed';
import { measureFrames } from './table';

/** Folder for the builds of the app and of the measured pages. */
const BUILDS = resolve(process.env.BUILDS ?? 'dist');
const GAMES = 20;

const PAGES = 'scripts/measure/pages';

/** Builds `pages/NAME` with the same options as the app. Returns the folder of the build. */
async function buildPage(name: string): Promise<string> {
  const folder = join(BUILDS, 'measure', name);
  const stamp = stampOf(folder, name, [PAGES]);
  if (stamp.isCurrent) {
    return folder;
  }
  const env = {
    ...PLAIN_EXPORTS,
    CI: '1',
    EXPO_PUBLIC_PAGE: name,
    EXPO_PUBLIC_APP_ENV: 'PRIMARY_PROD',
  };
  const args = ['export', '--platform', 'web', '--output-dir', folder];
  await runQuietly('expo', args, env, PAGES);
  stamp.keep();
  return folder;
}

async function buildPages() {
  return { bare: await buildPage('bare'), messages: await buildPage('messages') };
}

/**
 * Returns how many times the processor has to be slowed down to be as slow as that of a mid-range
 * phone. At least 1, because Chromium can't make a slow machine faster.
 */
async function findSlowdown(environment: TestEnvironment): Promise<number> {
  const { page, context } = await environment.phone({ path: '/icon.svg' });
  const slowdown = await slowdownToPhone(page);
  await context.close();
  const speed = 'the speed of a mid-range phone';
  console.log(
    slowdown < 1
      ? `\nThis machine is too slow: ${slowdown.toFixed(2)} times ${speed}. Loading times and frame rates look worse than they are.`
      : `\nLoading times and frame rates: processor slowed down ${slowdown.toFixed(1)} times, to ${speed}.`,
  );
  return Math.max(1, slowdown);
}

/** Limits for the app's value divided by the baseline. */
interface Goal {
  atMost?: number;
  atLeast?: number;
}

function printRow(
  what: string,
  unit: string,
  { app, baseline }: Pair,
  { atMost, atLeast }: Goal,
): void {
  const ratio = app / baseline;
  const isMet = ratio <= (atMost ?? ratio) && ratio >= (atLeast ?? ratio);
  const goal = atMost ? `at most ${atMost}` : `at least ${atLeast}`;
  console.log(
    what.padEnd(34),
    `${app.toFixed(1)} ${unit}`.padStart(10),
    `${baseline.toFixed(1)} ${unit}`.padStart(10),
    ratio.toFixed(2).padStart(7),
    ` ${goal.padEnd(13)}`,
    isMet ? 'met' : 'MISSED',
  );
}

async function main() {
  const web = await build({ out: join(BUILDS, 'web') });
  const environment = await openTestEnvironment(web);
  await makeGamesShort(environment, 3);
  // These steps measure no times, so they can run in parallel. All others need the whole machine.
  const [memory, messages, pages] = await Promise.all([
    measureMemory(environment, GAMES),
    recordGame(environment),
    buildPages(),
  ]);

  const slowdown = await findSlowdown(environment);
  console.log(`\n${'Median of several rounds'.padEnd(34)}        app   baseline   ratio  goal`);
  const opening = await measureOpening(
    { web: pages.bare, label: 'Go on' },
    {
      signIn: { web, label: 'Get Started' },
      lobby: { web, label: 'Play for', mobile: '9000000090' },
    },
    slowdown,
  );
  // The loading ratios depend on the processor: at the full speed of a server they are about 10 %
  // lower, because the browser's own work then takes a larger part of the time.
  printRow('Loading until the sign-in button', 'ms', medianOf(opening.signIn), { atMost: 1.6 });
  printRow('Loading until the Play button', 'ms', medianOf(opening.lobby), { atMost: 1.85 });
  const frames = await measureFrames(environment, slowdown);
  printRow('Frames with four pawns moving', '/s', medianOf(frames.pawns), { atLeast: 0.9 });
  printRow('The same with two flying emojis', '/s', medianOf(frames.emojis), { atLeast: 0.9 });
  const handling = await measureMessages(environment, pages.messages, messages);
  printRow('Handling the messages of a game', 'ms', medianOf(handling), { atMost: 3 });
  // If each game left a screen in memory, this would be about 1.3.
  printRow(`Memory after ${GAMES} games`, 'MB', medianOf(memory), { atMost: 1.05 });
  await environment.close();

  console.log(`
Baselines: loading a bare page with the same libraries; frames of four plain moving images at the same
processor speed; only decoding the same messages; memory after games 2 to 4.`);
  process.exit(0);
}

main();
