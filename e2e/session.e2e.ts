import assert from 'node:assert/strict';
import { awaitTurn, expectWalletChanges, leaveTable, staysAway, walletChanges } from './game';
import type { EndToEndTest } from './run';
import { enterCode } from './signUp';
import type { Player, TestEnvironment } from './testEnvironment';

async function signIn(environment: TestEnvironment, player: Player, mobile: string): Promise<void> {
  await player.type('Mobile number', mobile);
  await player.press('Get Started');
  await enterCode(environment, player, mobile);
}

export const tests: EndToEndTest[] = [
  {
    name: 'the start survives a broken server, a missing connection, a full store and an ended session',
    async run({ control, phone }) {
      const { network, page, context, press, see } = await phone({ signedIn: '9000000011' });
      await see('My Games');

      // Much of the app's code is still on its way.
      network.disconnect();
      await see('No Internet Connection');
      network.unblock();
      await see('Internet connection is back');
      await press('Rules');
      await see('Every step is a point');

      await control('fail', { path: 'api/user/session' });
      await page.reload();
      await see("Couldn't reach our servers");
      await press('Retry');
      await see('My Games');

      const backendCalls = /\/(reachable|api|bfm)/;
      await context.route(backendCalls, (route) => route.abort());
      await page.reload();
      await see('No Internet Connection');
      await context.unroute(backendCalls);
      await see('My Games');

      await context.addInitScript(() => {
        Storage.prototype.setItem = () => {
          throw new DOMException('Full', 'QuotaExceededError');
        };
      });
      await page.reload();
      await see('My Games');

      await context.clearCookies();
      await page.reload();
      await see('Get Started');
    },
  },
  {
    name: 'a sign-out waits for the end of a game that is paid for, and all windows learn of it',
    async run(environment) {
      const mobile = '9000000014';
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('Open menu');
      // He doesn't wait for the answer, which comes when he plays.
      await environment.control('fail', { path: 'api/auth/logout', late: true, delay: 600_000 });
      const answer = player.page.waitForResponse(/auth\/logout/);
      await player.press('Logout');
      await player.page.keyboard.press('Escape');
      await player.press('Play for ₹10');
      await awaitTurn(player);
      await environment.control('heal');
      await answer;
      await leaveTable(player);
      await player.see('Get Started');
      await expectWalletChanges(environment, mobile, 'fee -10');

      const next = await environment.phone({ signedIn: '9000000015' });
      const window = await next.openWindow();
      await window.see('All Battles');
      await window.page.keyboard.press('Escape');
      const question = window.page.getByRole('alertdialog');
      await question.waitFor();
      await next.press('Open menu');
      // The answer never comes. What he hears of first is the end of his session, as he has asked for.
      await next.page.route(/auth\/logout/, async (route) => void (await route.fetch()));
      await next.press('Logout');
      await next.see('Get Started');
      await staysAway(next.page.getByText('Session got expired'));
      await window.see('Get Started');
      await question.waitFor({ state: 'detached' });
    },
  },
  {
    name: 'a window whose player has gone sends nothing in the name of the next one',
    async run(environment) {
      const [mobile, next] = ['9000000016', '9000000017'];
      const { id } = await environment.control<{ id: number }>('league', {
        state: 'LEADERBOARD_STARTED',
      });
      // Somebody who signs in for the first time would have a past of his own.
      await environment.control('signIn', { mobile: next });
      // Both windows wait for somebody to sign in.
      const player = await environment.phone({ knowsRules: true });
      const other = await player.openWindow();
      await signIn(environment, player, mobile);
      await player.see('My Games');
      await player.page.evaluate((link) => {
        window.dispatchEvent(new CustomEvent('applink', { detail: link }));
      }, `raratarvine://app/leaderboard?id=${id}`);
      await player.see('610 winners');

      // He hasn't heard of it when he presses: only what a join asks gets through.
      const others = /\/(api|bfm)\/(?!.*(cumulativeBuyInStatus|blockStatus|leaderboard\/join))/;
      await player.page.route(others, (route) => route.abort());
      await signIn(environment, other, next);
      await other.see('My Games');
      await player.pressLast('Join for ₹30');
      await player.see('Get Started');
      assert.deepEqual(await walletChanges(environment, next), []);
      assert.deepEqual(await walletChanges(environment, mobile), []);
      await other.page.reload();
      await other.press('Open menu');
      await other.see('Player0017');
    },
  },
  {
    name: 'after a logout the next player finds only what is his',
    async run(environment) {
      const { control, phone } = environment;
      const next = '9000000013';
      // Somebody who signs in for the first time would have a past of his own.
      await control('signIn', { mobile: next });
      const player = await phone({ signedIn: '9000000012' });
      const { page, press, see, type } = player;
      await see('₹790.50');
      await press('Open menu');
      await see('Player0012');
      await control('fail', { path: 'api/connect/chatbot', delay: 600_000, late: true });
      await press('Chat Support');
      await press('Logout');

      await type('Mobile number', next);
      await press('Get Started');
      // The old balance must not be there while the new one is on its way.
      const path = 'bfm/api/currentBalance';
      await control('fail', { path, times: 100, delay: 600_000, late: true });
      await enterCode(environment, player, next);
      await see('My Games');
      if (await page.getByText('₹790.50').isVisible()) {
        throw new Error("The last player's balance is still there");
      }
      // The answer that the last player has waited for comes as well, and opens nothing.
      await control('heal');
      await see('₹790.50');
      await press('Open menu');
      await see('Player0013');
    },
  },
];
