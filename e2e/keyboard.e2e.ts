/*
 * Plays and navigates with the Tab, Enter and Escape keys, and checks which controls get the
 * focus. `pressByKeyboard` moves on with `focusNext` until the wanted name has the focus, and
 * returns the names it passed, in which the first test looks for controls that should be out of
 * reach. Names are compared exactly, so a control counts as found only if its whole label or text
 * matches.
 */
import assert from 'node:assert/strict';
import { AFTER_GAME, eventually, makeGamesShort, walletChanges } from './game';
import type { EndToEndTest } from './run';
import type { Player } from './testEnvironment';

/** More than the number of controls on any screen of this test. */
const MAX_TABS = 60;

/** Returns the label or text of the element that has the focus. */
const focusedName = ({ page }: Player): Promise<string> =>
  page.evaluate(() => {
    const { ariaLabel, textContent } = document.activeElement ?? document.body;
    // The label wins over the text. If nothing has the focus, the body is read, and its whole text
    // is returned as the name.
    return ariaLabel ?? textContent;
  });

/** Moves the focus to the next control, and returns its label or text. */
async function focusNext(player: Player): Promise<string> {
  await player.page.keyboard.press('Tab');
  return focusedName(player);
}

/** Goes to a control with the tab key, and presses Enter. Returns the controls on the way. */
async function pressByKeyboard(player: Player, name: string): Promise<string[]> {
  const passed: string[] = [];
  // Each pass presses Tab first, so a control that already has the focus is found only after going
  // round. After 60 other names the search fails, and the error lists them.
  while (passed.length < MAX_TABS) {
    const focused = await focusNext(player);
    if (focused === name) {
      await player.page.keyboard.press('Enter');
      return passed;
    }
    passed.push(focused);
  }
  throw new Error(`The tab key doesn't reach "${name}", but ${passed.join(' | ')}`);
}

export const tests: EndToEndTest[] = [
  {
    name: 'a paid game can be played by keyboard, which never reaches hidden controls',
    async run(environment) {
      const mobile = '9000000601';
      await makeGamesShort(environment, 2);
      // Without `knowsRules`, the dialog with 'Start Searching' comes before the game.
      const player = await environment.phone({ signedIn: mobile });
      await player.see('All Battles');
      const lobby = await pressByKeyboard(player, 'Play for ₹10');
      assert.ok(!lobby.includes('Logout'), 'The closed menu has the focus');
      await player.see('Start Searching');
      const dialog = await pressByKeyboard(player, 'Start Searching');
      assert.ok(!dialog.includes('Play for ₹10'), 'The lobby behind the dialog has the focus');

      while (!(await player.find('Score').isVisible())) {
        if (/^(Roll the dice$|Move )/.test(await focusNext(player))) {
          await player.page.keyboard.press('Enter');
        }
      }
      await pressByKeyboard(player, AFTER_GAME);
      await player.see('All Battles');
      // Only the first entry is compared, because a prize may follow.
      assert.equal((await walletChanges(environment, mobile))[0], 'fee -10');

      await pressByKeyboard(player, 'My Games');
      await player.see('Tournaments');
      const myGames = await pressByKeyboard(player, 'Home');
      assert.ok(!myGames.includes('Play for ₹10'), 'The lobby behind My Games has the focus');
    },
  },
  {
    name: 'the focus moves into the menu when it opens, and back when it closes',
    async run(environment) {
      const player = await environment.phone({ signedIn: '9000000602' });
      await player.see('All Battles');
      await pressByKeyboard(player, 'Open menu');
      assert.match(await focusNext(player), /^My Profile/);
      await player.page.keyboard.press('Escape');
      await eventually(async () => assert.equal(await focusedName(player), 'Open menu'));
    },
  },
  {
    name: 'the table cannot be reached while the player waits for the opponent',
    async run(environment) {
      await makeGamesShort(environment, 2);
      const player = await environment.phone({ signedIn: '9000000603', knowsRules: true });
      // Closes the table's sockets on the page's side without connecting them to the server, so
      // the game can't begin. It must be in place before the join opens one.
      await player.context.routeWebSocket(/\/table\?/, (socket) => void socket.close());
      await player.press('Play for ₹10');
      await player.see('Waiting for opponent');
      await eventually(async () => assert.equal(await focusedName(player), 'Waiting for opponent'));
      // The pattern accepts only the error of the exhausted search, so another failure isn't taken
      // for success.
      await assert.rejects(pressByKeyboard(player, 'Leave the game'), /doesn't reach/);
    },
  },
];
