// `npm run measure`: what the app takes beside the least that it could take, side by side.
import { join, resolve } from 'node:path';
import { openHouse } from '../e2e/kit';
import { build } from './build.mjs';
import { measureOpening } from './measure/firstScreen';
import { measureMemory } from './measure/memory';
import { measureMessages } from './measure/messages';
import { measureFrames } from './measure/table';
import { run } from './prepare.mjs';

const GAMES = 20;

/** Where the built pages go. */
const BUILDS = resolve(process.env.BUILDS ?? 'dist');

/** A page of `measure/pages`, built as the app is. */
function buildPage(name: string): string {
  const folder = join(BUILDS, 'measure', name);
  const args = ['expo', 'export', '--platform', 'web', '--output-dir', folder];
  const env = { CI: '1', EXPO_PUBLIC_PAGE: name, EXPO_PUBLIC_APP_ENV: 'PRIMARY_PROD' };
  run('npx', args, env, 'scripts/measure/pages');
  return folder;
}

/** `limit` says how many times the floor the app may take, or must reach. */
function show(what: string, unit: string, value: number, floor: number, limit: string): void {
  const ratio = (value / floor).toFixed(2);
  console.log(
    `${what.padEnd(46)}${value.toFixed(1).padStart(8)}${floor.toFixed(1).padStart(8)} ${unit.padEnd(7)}${ratio.padStart(5)}  ${limit}`,
  );
}

async function main() {
  const web = build({ out: join(BUILDS, 'web') });
  const bare = buildPage('bare');
  const messages = buildPage('messages');
  const opening = await measureOpening({
    bare: { web: bare, label: 'Go on' },
    signIn: { web, label: 'Get Started' },
    lobby: { web, label: 'Play for', mobile: '9000000090' },
  });
  const house = await openHouse(web);
  const frames = await measureFrames(house);
  const table = await measureMessages(house, messages);
  const memory = await measureMemory(house, GAMES);

  console.log(`\n${' '.repeat(49)}app   floor${' '.repeat(8)}ratio`);
  show('Opening, until one can sign in', 'ms', opening.signIn, opening.bare, 'at most 1.5');
  show('Opening, until one can play', 'ms', opening.lobby, opening.bare, 'at most 1.5');
  show('Four pawns on the move', 'frames', frames.pawns, frames.pictures, 'at least 0.9');
  show("A game's messages", 'ms', table.handling, table.decoding, 'at most 3');
  show(`Memory after ${GAMES} games`, 'MB', memory.last, memory.second, 'at most 1');
  await house.close();
  process.exit(0);
}

main();
