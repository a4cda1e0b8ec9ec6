import assert from 'node:assert/strict';
import { AFTER_GAME, makeGamesShort, walletChanges } from './game';
import type { EndToEndTest } from './run';
import type { Player } from './testEnvironment';

/** More than the number of controls on any screen of this test. */
const MAX_TABS = 60;

/** Moves the focus to the next control, and returns its label or text. */
async function focusNext({ page }: Player): Promise<string> {
  await page.keyboard.press('Tab');
  return page.evaluate(() => {
    const { ariaLabel, textContent } = document.activeElement ?? document.body;
    return ariaLabel ?? textContent;
  });
}

/** Goes to a control with the tab key, and presses Enter. Returns the controls on the way. */
async function pressByKeyboard(player: Player, name: string): Promise<string[]> {
  const passed: string[] = [];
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
      assert.equal((await walletChanges(environment, mobile))[0], 'fee -10');

      await pressByKeyboard(player, 'My Games');
      await player.see('Tournaments');
      const myGames = await pressByKeyboard(player, 'Home');
      assert.ok(!myGames.includes('Play for ₹10'), 'The lobby behind My Games has the focus');
    },
  },
];
