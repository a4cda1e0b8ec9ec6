import assert from 'node:assert/strict';
import { errors, type Locator } from 'playwright-core';
import type { WalletTransaction } from '../backend/wallet';
import { type Player, type TestEnvironment, TIMEOUT_MS } from './testEnvironment';

/** Label of the button that closes the result of a game. */
export const AFTER_GAME = 'Close';

/**
 * Makes all following games short: a computer player joins at once, and the result appears as
 * soon as each player has had this number of turns.
 */
export async function makeGamesShort({ control }: TestEnvironment, turns: number): Promise<void> {
  const rules = { mode: 'turns', turns, endsPlainly: true };
  await control('matchmaking', { shortest: 300, computersAfter: 300, rules });
}

const nextTap = ({ page }: Player) =>
  page
    .getByLabel('Roll the dice', { exact: true })
    .or(page.getByLabel(/^Move /))
    .first();

/** Waits until the player is at the table and can roll or move. */
export async function awaitTurn(player: Player): Promise<void> {
  await nextTap(player).waitFor();
}

/**
 * Waits for a new WebSocket of the app over which messages go both ways. Attempts that fail don't
 * count.
 */
export const awaitNewConnection = ({ page }: Player, path: string) =>
  new Promise<void>((done) => {
    page.on('websocket', (socket) => {
      if (socket.url().includes(path)) {
        socket.once('framereceived', () => socket.once('framesent', () => done()));
      }
    });
  });

/** Rolls the dice or moves a pawn, whichever is next. */
export async function rollOrMove(player: Player): Promise<void> {
  await nextTap(player).tap();
}

/** Taps the same spot twice, 100 ms apart. The second tap hits whatever is there by then. */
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

/** Forfeits the game, so the fee is lost. */
export async function leaveTable(player: Player): Promise<void> {
  await player.press('Leave the game');
  await player.see('Want to leave the game?');
  await player.page.getByText('Leave the game', { exact: true }).click();
}

/** Rolls and moves until the game's result appears, or the given element. */
export async function playToTheEnd(player: Player, end = player.find('Score')): Promise<void> {
  // At first the previous game's result may still be on the screen.
  await awaitTurn(player);
  while (true) {
    await end.or(nextTap(player)).first().waitFor();
    if (await end.isVisible()) {
      return;
    }
    // The tap fails if the game has just ended.
    await nextTap(player)
      .tap({ timeout: 3000 })
      .catch(() => {});
  }
}

/** Number of equal frames after which all pawns have stopped moving. */
const FRAMES_AT_REST = 10;

/**
 * Waits until no pawn moves, and returns their positions on the screen, as in "green -2.5 3.0":
 * colour, and column and row in cells, measured from the centre of all pawns. `isOpposite` turns
 * the board by 180 degrees, because the opponent sees it that way.
 */
export async function boardOf({ page }: Player, isOpposite = false): Promise<string[]> {
  const drawn = await page
    .getByLabel(/^\w+ pawn \d/)
    .evaluateAll(async (elements, framesAtRest) => {
      let now = '';
      for (let same = 0; same < framesAtRest; ) {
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
    }, FRAMES_AT_REST);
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

/** Repeats a check until it no longer throws. */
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

/** How long `expectAbsent` waits. Anything that appears later goes unnoticed. */
const ABSENCE_MS = 2000;

/** Fails if the element becomes visible within two seconds. */
export async function expectAbsent(element: Locator): Promise<void> {
  const appearance = element.filter({ visible: true }).first().waitFor({ timeout: ABSENCE_MS });
  await assert.rejects(appearance, errors.TimeoutError, `${element} has appeared`);
}

/**
 * Returns the player's transactions, as in `['fee -10', 'prize 18']`, without the welcome bonus.
 * With `onlyReason`, returns only transactions of this kind.
 */
export async function walletChanges(
  { control }: TestEnvironment,
  mobile: string,
  onlyReason?: string,
): Promise<string[]> {
  const { movements } = await control<{ movements: WalletTransaction[] }>('wallet', { mobile });
  return movements
    .filter(({ reason }) => (onlyReason ? reason === onlyReason : reason !== 'welcome'))
    .map(({ reason, amounts }) => {
      const paise = Object.values(amounts).reduce((sum, amount) => sum + amount, 0);
      return `${reason} ${paise / 100}`;
    });
}

/**
 * Waits until the player's wallet has exactly these transactions. The app may show the end of a
 * game before the backend has paid the prize.
 */
export function expectWalletChanges(
  environment: TestEnvironment,
  mobile: string,
  ...expected: string[]
): Promise<void> {
  return eventually(async () =>
    assert.deepEqual(await walletChanges(environment, mobile), expected),
  );
}

/** Returns the sum of all transactions except the welcome bonus, in rupees or credits. */
export async function walletTotal(environment: TestEnvironment, mobile: string): Promise<number> {
  const lines = await walletChanges(environment, mobile);
  return lines.reduce((sum, line) => sum + Number(line.split(' ')[1]), 0);
}
