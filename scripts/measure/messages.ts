import { startBackend } from '../../backend/server';
import { playToTheEnd } from '../../e2e/game';
import type { TestEnvironment } from '../../e2e/testEnvironment';
import type { Pair } from './pairs';

/** Plays a game, and returns the bytes of all messages that the table server has sent. */
export async function recordGame(environment: TestEnvironment): Promise<number[][]> {
  const player = await environment.phone({ signedIn: '9000000092', knowsRules: true });
  const frames: number[][] = [];
  player.page.on('websocket', (socket) => {
    if (socket.url().includes('/table?')) {
      socket.on('framereceived', ({ payload }) => frames.push([...Buffer.from(payload)]));
    }
  });
  await player.press('Play for ₹25');
  await playToTheEnd(player);
  await player.context.close();
  return frames;
}

/**
 * Measures the milliseconds in which the app handles the recorded messages. The baseline only
 * decodes them.
 */
export async function measureMessages(
  environment: TestEnvironment,
  web: string,
  frames: number[][],
): Promise<Pair[]> {
  const { url, close } = await startBackend({ port: 0, web });
  const { page, context } = await environment.phone({ path: '/icon.svg' });
  await page.goto(url);
  const rounds = await page.evaluate<Pair[]>(`measureMessages(${JSON.stringify(frames)})`);
  await context.close();
  await close();
  return rounds;
}
