import assert from 'node:assert/strict';
import { errors, type Locator } from 'playwright-core';
import type { WalletTransaction } from '../backend/wallet';
import { type Player, type TestEnvironment, TIMEOUT_MS } from './testEnvironment';

/** The way out of the result. */
export const AFTER_GAME = 'Close';

/** Games of so many turns each, at once against a computer; the result follows the last turn. */
export async function playQuickly({ control }: TestEnvironment, turns: number): Promise<void> {
  const rules = { mode: 'turns', turns, endsPlainly: true };
  await control('matchmaking', { shortest: 300, computersAfter: 300, rules });
}

const nextTap = ({ page }: Player) =>
  page
    .getByLabel('Roll the dice', { exact: true })
    .or(page.getByLabel(/^Move /))
    .first();

/** The player is at the table and has the turn. */
export async function awaitTurn(player: Player): Promise<void> {
  await nextTap(player).waitFor();
}

/** The app has opened a new connection of this kind, and speaks over it; earlier ones may have failed. */
export const awaitNewLine = ({ page }: Player, path: string) =>
  new Promise<void>((done) => {
    page.on('websocket', (line) => {
      if (line.url().includes(path)) {
        line.once('framereceived', () => line.once('framesent', () => done()));
      }
    });
  });

/** Rolls or moves. */
export async function tapOnce(player: Player): Promise<void> {
  await nextTap(player).tap();
}

/** As an impatient finger does: the second tap lands on whatever is there by then. */
export async function tapTwice({ page, find }: Player, name: string): Promise<void> {
  await find(name).click({ trial: true });
  const box = await find(name).boundingBox();
  assert.ok(box);
  const tap = () => page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
  await tap();
  await page.waitForTimeout(100);
  await tap();
}

export async function cancelSearch(player: Player): Promise<void> {
  await player.press('Cancel search');
  await player.press('Cancel');
}

/** Gives the game up; the fee is gone. */
export async function leaveTable(player: Player): Promise<void> {
  await player.press('Leave the game');
  await player.see('Want to leave the game?');
  await player.page.getByText('Leave the game', { exact: true }).click();
}

/** Rolls and moves, one tap at a time, until the result shows, or what stands in its place. */
export async function playToTheEnd(player: Player, end = player.find('Score')): Promise<void> {
  // Before the first turn the last game's result may still be there.
  await awaitTurn(player);
  while (true) {
    await end.or(nextTap(player)).first().waitFor();
    if (await end.isVisible()) {
      return;
    }
    // The game may have ended at this moment.
    await nextTap(player)
      .tap({ timeout: 3000 })
      .catch(() => {});
  }
}

/** Pictures in a row that show the pawns where they were: nothing moves any more. */
const AT_REST = 10;

/**
 * Where pawns stand once all have arrived, as drawn: colour, column and row in cells from the middle
 * of them all. The player opposite sees the board the other way round.
 */
export async function boardOf({ page }: Player, isOpposite = false): Promise<string[]> {
  const drawn = await page.getByLabel(/^\w+ pawn \d$/).evaluateAll(async (elements, atRest) => {
    let now = '';
    for (let same = 0; same < atRest; ) {
      await new Promise(requestAnimationFrame);
      const next = JSON.stringify(
        elements.map((element) => {
          const { x, y, width } = element.getBoundingClientRect();
          return { colour: element.getAttribute('aria-label')?.split(' ')[0], x, y, width };
        }),
      );
      same = next === now ? same + 1 : 0;
      now = next;
    }
    return now;
  }, AT_REST);
  const pawns: { colour: string; x: number; y: number; width: number }[] = JSON.parse(drawn);
  const middle = (axis: 'x' | 'y') =>
    pawns.reduce((sum, pawn) => sum + pawn[axis], 0) / pawns.length;
  const [left, top] = [middle('x'), middle('y')];
  const cells = (distance: number, width: number) =>
    (Math.round(((isOpposite ? -distance : distance) / width) * 4) / 4 + 0).toFixed(1);
  return pawns
    .map(
      ({ colour, x, y, width }) => `${colour} ${cells(x - left, width)} ${cells(y - top, width)}`,
    )
    .sort();
}

/** Waits until it holds. */
export async function eventually(check: () => Promise<void>): Promise<void> {
  const end = Date.now() + TIMEOUT_MS;
  while (true) {
    try {
      return await check();
    } catch (error) {
      if (Date.now() > end) {
        throw error;
      }
    }
    await new Promise((done) => setTimeout(done, 100));
  }
}

/** No test can wait for nothing: what would still come after this long is missed. */
const A_WHILE = 2000;

/** It doesn't come, not even for a moment. */
export async function staysAway(thing: Locator): Promise<void> {
  const coming = thing.filter({ visible: true }).first().waitFor({ timeout: A_WHILE });
  await assert.rejects(coming, errors.TimeoutError, `${thing} has come`);
}

/** What was booked since the account was opened, or only what for: `['fee -10', 'prize 18']`. */
export async function walletChanges(
  { control }: TestEnvironment,
  mobile: string,
  wanted?: string,
): Promise<string[]> {
  const { movements } = await control<{ movements: WalletTransaction[] }>('wallet', { mobile });
  return movements
    .filter(({ reason }) => (wanted ? reason === wanted : reason !== 'welcome'))
    .map(({ reason, amounts }) => {
      const paise = Object.values(amounts).reduce((sum, amount) => sum + amount, 0);
      return `${reason} ${paise / 100}`;
    });
}

/** Waits until this has been booked, and nothing else: the app may show an end before it is paid. */
export function expectWalletChanges(
  environment: TestEnvironment,
  mobile: string,
  ...expected: string[]
): Promise<void> {
  return eventually(async () =>
    assert.deepEqual(await walletChanges(environment, mobile), expected),
  );
}

/** What those bookings come to, in rupees or credits. */
export async function walletTotal(environment: TestEnvironment, mobile: string): Promise<number> {
  const lines = await walletChanges(environment, mobile);
  return lines.reduce((sum, line) => sum + Number(line.split(' ')[1]), 0);
}
