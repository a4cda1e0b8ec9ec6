/*
 * Ends running games from the server to check what the app does next: show the result, offer
 * another battle, open a new table or match again after a cancelled game. Each game has to reach
 * the player's turn before it is ended, so that the app has its table open by then. The wallet is
 * compared as a full list in order, which also reveals a fee or a refund that was booked twice.
 */
import { AFTER_GAME, awaitTurn, expectWalletChanges, makeGamesShort } from './game';
import type { EndToEndTest } from './run';

export const tests: EndToEndTest[] = [
  {
    name: 'the result of a game offers another battle, which then shows its own result',
    async run(environment) {
      const mobile = '9000000071';
      await makeGamesShort(environment, 20);
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      const endWith = async (outcome: string) => {
        await awaitTurn(player);
        await environment.control('endGame', { mobile, outcome });
      };
      await player.press('Play for ₹10');
      await endWith('lost');
      await player.see('Better luck next time');

      // Pressed on the result itself, without a return to the lobby.
      await player.press('Play for ₹25');
      await endWith('won');
      await player.see('Congratulations!');
      await player.waitUntilGone('Better luck next time');
      await player.press(AFTER_GAME);
      await player.see('All Battles');
      await expectWalletChanges(environment, mobile, 'fee -10', 'fee -25', 'prize 45');
      // 790.50 at the start, minus 10 and 25 in fees, plus the prize of 45.
      await player.see('₹800.50');
    },
  },
  {
    name: 'a match that starts while a result is shown opens a new table',
    async run(environment) {
      const mobile = '9000000073';
      await makeGamesShort(environment, 20);
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('Play for ₹10');
      await awaitTurn(player);
      await environment.control('endGame', { mobile, outcome: 'won' });
      await player.see('Congratulations!');

      const join = { gameType: 1, id: 5003, promoCode: '', isFreeApp: false };
      const joinUrl = new URL('/api/casual/v3/battleJoin', player.page.url()).href;
      // Sent with the page's cookies, so the server takes it as this player's own join. The app
      // didn't start it and learns of the match only from the server.
      await player.page.request.post(joinUrl, { data: join });
      await awaitTurn(player);
      await player.waitUntilGone('Congratulations!');

      // The next match starts right after the end of the game, and its table doesn't
      // respond at first.
      await environment.control('endGame', { mobile, outcome: 'won' });
      let isSlow = true;
      // While the flag is set, the table connection opens but leads nowhere, so the app gets no
      // answer. The flag is read when a connection opens, which is why the page is reloaded after
      // it changes.
      await player.page.routeWebSocket(/\/table/, (socket) => {
        if (!isSlow) {
          socket.connectToServer();
        }
      });
      await player.page.request.post(joinUrl, { data: join });
      await player.see('Reconnecting...');
      isSlow = false;
      await player.page.reload();
      await awaitTurn(player);
    },
  },
  {
    name: 'a match that a bad network has ended is refunded, and a new one starts only if the opponent was offline',
    async run(environment) {
      const mobile = '9000000072';
      await makeGamesShort(environment, 20);
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('Play for ₹10');
      await awaitTurn(player);
      const cancel = (gameEndSubType: number) =>
        environment.control('endGame', {
          mobile,
          outcome: 'cancelled',
          details: { gameEndSubType },
        });
      await cancel(1);
      await player.see('Re-matching in');
      // The cancelled game gives its fee back, and the new match takes another one.
      const changes = ['fee -10', 'refund 10', 'fee -10'];
      await expectWalletChanges(environment, mobile, ...changes);
      // The new game has to be running before it can be cancelled in turn.
      await awaitTurn(player);

      await cancel(2);
      await player.see('Your buy-in  will be refunded');
      await player.press('Go to Lobby');
      await player.see('All Battles');
      // One more refund and no further fee: this time no new match has started.
      await expectWalletChanges(environment, mobile, ...changes, 'refund 10');
    },
  },
];
