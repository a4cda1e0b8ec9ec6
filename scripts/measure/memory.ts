import type { Page } from 'playwright-core';
import { AFTER_GAME } from '../../e2e/game';
import type { TestEnvironment } from '../../e2e/testEnvironment';
import type { Pair } from './pairs';

/**
 * Types of heap objects that are counted. Compiled code and data of the debugger are left out,
 * because they grow without a leak in the app.
 */
const COUNTED_TYPES = [
  'object',
  'closure',
  'array',
  'string',
  'concatenated string',
  'number',
  'regexp',
];

interface Snapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[], ...unknown[]] } };
  nodes: number[];
  strings: string[];
}

/**
 * Returns the megabytes that the app's objects and the elements of its page take after garbage
 * collection.
 */
async function memoryOf(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  const chunks: string[] = [];
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.takeHeapSnapshot');
  await session.detach();

  const { snapshot, nodes, strings } = JSON.parse(chunks.join('')) as Snapshot;
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, name, size] = ['type', 'name', 'self_size'].map((field) => fields.indexOf(field));
  let bytes = 0;
  for (let node = 0; node < nodes.length; node += fields.length) {
    const read = (field = 0) => nodes[node + field] ?? 0;
    const isElement = /^(Detached )?</.test(strings[read(name)] ?? '');
    if (isElement || COUNTED_TYPES.includes(types[0][read(type)] ?? '')) {
      bytes += read(size);
    }
  }
  return bytes / 1e6;
}

/**
 * Number of measurements at the start and at the end. One isn't enough, because the browser
 * sometimes still holds the last screen.
 */
const ROUNDS = 3;
/** Time after which the screens of a finished game no longer take memory. */
const SCREENS_GONE_MS = 3000;

/**
 * Plays games, and compares the memory in the lobby after the last games with that after the second,
 * third and fourth game.
 */
export async function measureMemory(environment: TestEnvironment, games: number): Promise<Pair[]> {
  const mobile = '9000000093';
  const player = await environment.phone({ signedIn: mobile, knowsRules: true });
  const used: number[] = [];
  for (let game = 1; game <= games; game += 1) {
    await player.press('Play for ₹10');
    await player.find('Emojis').waitFor();
    await environment.control('endGame', { mobile });
    await player.press(AFTER_GAME);
    await player.see('All Battles');
    if ((game >= 2 && game < 2 + ROUNDS) || game > games - ROUNDS) {
      await player.page.waitForTimeout(SCREENS_GONE_MS);
      used.push(await memoryOf(player.page));
    }
  }
  await player.context.close();
  const last = used.slice(-ROUNDS);
  return last.map((app, round) => ({ app, baseline: used[round] ?? 0 }));
}
