import type { Player, TestEnvironment } from './testEnvironment';

/**
 * Returns code that sets a page's clock forward. Only dates change: timers and `performance.now`
 * don't run while a phone sleeps.
 */
export const moveDates = (ms: number) => `{
  const OldDate = Date;
  const now = () => OldDate.now() + ${ms};
  Date = new Proxy(OldDate, {
    construct: (_, values) => new OldDate(...(values.length ? values : [now()])),
    get: (_, name) => (name === 'now' ? now : OldDate[name]),
  });
}`;

/**
 * Leaves the app on these phones for some time, in which they sleep and have no connection.
 * `meanwhile` runs after this time has passed for the backend.
 */
export async function leaveFor(
  { control }: TestEnvironment,
  players: Player[],
  ms: number,
  meanwhile?: () => Promise<unknown>,
): Promise<void> {
  for (const player of players) {
    await player.leaveApp();
    player.network.disconnect();
  }
  await control('clock', { move: ms });
  await meanwhile?.();
  for (const player of players) {
    player.network.unblock();
    // Pages that are loaded later need the new time, too.
    await player.context.addInitScript({ content: moveDates(ms) });
    await player.page.evaluate(moveDates(ms));
    await player.returnToApp();
  }
}
