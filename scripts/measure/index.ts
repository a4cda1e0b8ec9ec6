// `npm run measure`: what the app takes beside the least that it could take, side by side.
import { join, resolve } from 'node:path';
import { playQuickly } from '../../e2e/game';
import { openTestEnvironment, type TestEnvironment } from '../../e2e/testEnvironment';
import { build, PLAIN_EXPORTS, stampOf } from '../build.mjs';
import { runQuietly } from '../prepare.mjs';
import { measureOpening } from './firstScreen';
import { measureMemory } from './memory';
import { measureMessages, recordGame } from './messages';
import { medianOf, type Pair } from './pairs';
import { slowdownToPhone } from './phoneSpeed';
import { measureFrames } from './table';

/** Where the built pages go. */
const BUILDS = resolve(process.env.BUILDS ?? 'dist');
const GAMES = 20;

const PAGES = 'scripts/measure/pages';

/** A page of the folder `pages`, built as the app is. */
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

/** How many times the processor is slowed for opening and frames. Chromium can't make it faster. */
async function findSlowdown(environment: TestEnvironment): Promise<number> {
  const { page, context } = await environment.phone({ path: '/icon.svg' });
  const slowdown = await slowdownToPhone(page);
  await context.close();
  const speed = 'the speed of a middling phone';
  console.log(
    slowdown < 1
      ? `\nToo slow a machine: ${slowdown.toFixed(2)} times ${speed}. Opening and frames seem worse than they are.`
      : `\nOpening and frames: slowed ${slowdown.toFixed(1)} times, to ${speed}.`,
  );
  return Math.max(1, slowdown);
}

interface Goal {
  /** Times the floor. */
  atMost?: number;
  atLeast?: number;
}

function show(what: string, unit: string, { app, floor }: Pair, { atMost, atLeast }: Goal): void {
  const ratio = app / floor;
  const isMet = ratio <= (atMost ?? ratio) && ratio >= (atLeast ?? ratio);
  const goal = atMost ? `at most ${atMost}` : `at least ${atLeast}`;
  console.log(
    what.padEnd(34),
    `${app.toFixed(1)} ${unit}`.padStart(10),
    `${floor.toFixed(1)} ${unit}`.padStart(10),
    ratio.toFixed(2).padStart(7),
    ` ${goal.padEnd(13)}`,
    isMet ? 'met' : 'MISSED',
  );
}

async function main() {
  const web = await build({ out: join(BUILDS, 'web') });
  const environment = await openTestEnvironment(web);
  await playQuickly(environment, 3);
  // None of these looks at the clock, so they go side by side; what does has the machine to itself.
  const [memory, messages, pages] = await Promise.all([
    measureMemory(environment, GAMES),
    recordGame(environment),
    buildPages(),
  ]);

  const slowdown = await findSlowdown(environment);
  console.log(`\n${'Median of several rounds'.padEnd(34)}        app      floor   ratio  goal`);
  const opening = await measureOpening(
    { web: pages.bare, label: 'Go on' },
    {
      signIn: { web, label: 'login-button' },
      lobby: { web, label: 'Play for', mobile: '9000000090' },
    },
    slowdown,
  );
  // The slower the processor, the more the page's own work weighs beside the browser's: at the full speed
  // of a server's core both are a tenth less.
  show('Opening, until one can sign in', 'ms', medianOf(opening.signIn), { atMost: 1.6 });
  show('Opening, until one can play', 'ms', medianOf(opening.lobby), { atMost: 1.85 });
  const frames = await measureFrames(environment, slowdown);
  show('Frames with four pawns moving', '/s', medianOf(frames.pawns), { atLeast: 0.9 });
  show('The same with two emojis flying', '/s', medianOf(frames.emojis), { atLeast: 0.9 });
  const handling = await measureMessages(environment, pages.messages, messages);
  show("A game's table messages", 'ms', medianOf(handling), { atMost: 3 });
  // A screen that leaked with each game would make it 1.3.
  show(`Memory after ${GAMES} games`, 'MB', medianOf(memory), { atMost: 1.05 });
  await environment.close();

  console.log(`
The floors: a bare page on the same libraries; four plain pictures moving, the processor as slow;
the same messages merely decoded; memory after the second game.`);
  process.exit(0);
}

main();
