import assert from 'node:assert/strict';
import { awaitTurn, expectAbsent, expectWalletChanges, leaveTable, walletChanges } from './game';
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
    name: 'the start copes with server errors, a missing connection, full storage and an expired session',
    async run({ control, phone }) {
      const { network, page, context, press, see } = await phone({ signedIn: '9000000011' });
      await see('My Games');

      // The app is still loading much of its code.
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
    name: 'a sign-out waits until a paid game is over, and then reaches all windows',
    async run(environment) {
      const mobile = '9000000014';
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('Open menu');
      // The server handles the sign-out late, so the reply arrives during the game.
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
      // The reply never arrives. The app learns over the lobby socket that the session has ended,
      // and must not call it expired, because the player has asked for the sign-out.
      await next.page.route(/auth\/logout/, async (route) => void (await route.fetch()));
      await next.press('Logout');
      await next.see('Get Started');
      await expectAbsent(next.page.getByText('Session got expired'));
      await window.see('Get Started');
      await question.waitFor({ state: 'detached' });
    },
  },
  {
    name: 'a window of a player who has signed out cannot join a game for the next player',
    async run(environment) {
      const [mobile, next] = ['9000000016', '9000000017'];
      const { id } = await environment.control<{ id: number }>('league', {
        state: 'LEADERBOARD_STARTED',
      });
      // No player is signed in yet, so both windows show the sign-in screen.
      const player = await environment.phone({ knowsRules: true });
      const other = await player.openWindow();
      await signIn(environment, player, mobile);
      await player.see('My Games');
      await player.page.evaluate((link) => {
        window.dispatchEvent(new CustomEvent('applink', { detail: link }));
      }, `raratarvine://app/leaderboard?id=${id}`);
      await player.see('610 winners');

      // All requests but those of a join fail, so the first window doesn't notice that another
      // player has signed in.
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
    name: 'after a sign-out the next player sees nothing of the previous one',
    async run(environment) {
      const { control, phone } = environment;
      const next = '9000000013';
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
      // While the new player's balance is loading, the old one must not be visible.
      const path = 'bfm/api/currentBalance';
      await control('fail', { path, times: 100, delay: 600_000, late: true });
      await enterCode(environment, player, next);
      await see('My Games');
      if (await page.getByText('₹790.50').isVisible()) {
        throw new Error("The app still shows the previous player's balance");
      }
      // "heal" also ends the delay of the previous player's request for the chat. The chat must not
      // open.
      await control('heal');
      await see('₹790.50');
      await press('Open menu');
      await see('Player0013');
    },
  },
];
