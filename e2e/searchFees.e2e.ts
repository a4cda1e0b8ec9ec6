/*
 * Presses Play, Cancel and Retry in a browser as a player would, and checks which fees and refunds
 * this leaves in the wallet. Each test uses a mobile number of its own, sets up the server through
 * `environment.control`, acts on one or two windows, and compares the list of wallet changes with
 * the expected one. The order of steps matters: a server setting must be in place before the press
 * that it should affect, and waiting for a text on the screen makes sure that the app has reached
 * the state in which the next step is meant to happen.
 */
import assert from 'node:assert/strict';
import {
  awaitTurn,
  cancelSearch,
  eventually,
  expectAbsent,
  expectWalletChanges,
  leaveTable,
  makeGamesShort,
  rollOrMove,
  tapTwice,
  walletChanges,
} from './game';
import type { EndToEndTest } from './run';
import { PATIENT_LOBBY, type Player, type TestEnvironment, TIMEOUT_MS } from './testEnvironment';

/**
 * Used in two ways: it tells the server which call to disturb, and it recognises the request in
 * the browser by the end of its URL. So it must stay the last part of that URL.
 */
const JOIN = 'api/casual/v3/battleJoin';
const JOIN_LEAGUE = 'api/casual/leaderboard/join/v1';
const WALLET = 'bfm/api/currentBalance';
/**
 * The amounts in the tests follow from this one: after a fee of 10 the lobby shows ₹780.50, and
 * after another 25 ₹755.50. Seeing the start balance again means that the fees were paid back.
 */
const START_BALANCE = '₹790.50';

/**
 * The server reports credits in hundredths, so 300 becomes 3. The result can then be combined with
 * the amounts that the tests pass to the `money` control.
 */
async function creditsOf({ control }: TestEnvironment, mobile: string): Promise<number> {
  const { balance } = await control<{ balance: { credits: number } }>('wallet', { mobile });
  return balance.credits / 100;
}

/**
 * Waiting for the balance makes sure that the lobby has loaded before a test disturbs the server
 * or the network. It also requires an untouched wallet, so a mobile number that has already paid a
 * fee would fail here. Tests of the payment dialog and the rules open the phone themselves,
 * without `knowsRules`.
 */
async function openLobby(environment: TestEnvironment, signedIn: string): Promise<Player> {
  const player = await environment.phone({ signedIn, knowsRules: true });
  await player.see(START_BALANCE);
  return player;
}

export const tests: EndToEndTest[] = [
  {
    name: 'a double tap on Play starts one search and costs one fee',
    async run(environment) {
      const mobile = '9000000041';
      await makeGamesShort(environment, 1);
      const player = await openLobby(environment, mobile);
      // The wallet is read only when the player's turn has come. By then a second join from the
      // second tap would have had time to show up as another fee.
      await tapTwice(player, 'Play for ₹10');
      await awaitTurn(player);
      await expectWalletChanges(environment, mobile, 'fee -10');
    },
  },
  {
    name: 'a cancelled search is refunded, even if its join reaches the server after the cancel',
    async run(environment) {
      const mobile = '9000000042';
      // With null, no computer player ends the search, so it lasts until the test cancels it or
      // calls `endSearch`.
      await environment.control('matchmaking', { computersAfter: null });
      const player = await openLobby(environment, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await cancelSearch(player);
      // The first refund must have arrived before the next search starts, or the wallet changes
      // could come in another order than the one expected below.
      await player.see(START_BALANCE);

      // This join reaches the server only after the player has cancelled.
      await environment.control('fail', { path: JOIN, delay: 2500, late: true });
      await player.press('Play for ₹25');
      // There is no wait for "Matching..." here, because the join is held back for 2.5 s and the
      // cancel has to overtake it.
      await cancelSearch(player);
      await player.see('All Battles');
      await player.see(START_BALANCE);
      // The balance alone proves little, as it would be the same if the second join had never been
      // charged. Only the list shows that 25 was taken and returned.
      await expectWalletChanges(
        environment,
        mobile,
        'fee -10',
        'refund 10',
        'fee -25',
        'refund 25',
      );
    },
  },
  {
    name: 'a search whose replies get lost is started once, and can be cancelled',
    async run(environment) {
      const mobile = '9000000045';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await openLobby(environment, mobile);
      // Only the replies are lost, so the server still starts and ends the search while the app
      // has to find this out in another way. A repeated join must not add a second fee.
      await player.dropReplies(/battle(Join|Leave)$/);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await cancelSearch(player);
      await player.see('All Battles');
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'a player who was matched while offline learns that the game did not start, and gets the fee back',
    async run(environment) {
      const mobile = '9000000048';
      await environment.control('matchmaking', { computersAfter: null });
      // The game is cancelled if the player doesn't come to the table within half a second.
      await environment.control('tableTimes', { join: 500 });
      const player = await openLobby(environment, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      player.network.disconnect();
      // The app must have noticed the lost connection before the match is made, otherwise it could
      // still open the table.
      await player.see('You have a poor internet connection.');
      await environment.control('endSearch', { mobile });
      // Reconnecting before the server has called off the game could bring the player to the table
      // in time, and no refund would follow.
      await eventually(async () => {
        const { last } = await environment.control<{ last?: string }>('games', { mobile });
        assert.ok(last);
      });
      player.network.unblock();
      await player.see('We’re sorry your game didn’t start!');
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'a search that was cancelled in another window is not started again',
    async run(environment) {
      const mobile = '9000000049';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await openLobby(environment, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      // Opened only after the search has started, so that this window finds the running search
      // instead of starting one.
      const other = await player.openWindow();
      await other.see('Matching...');
      await cancelSearch(other);
      await player.see('This search has ended.');
      await player.press('Exit');
      await player.see(START_BALANCE);
      // A second fee here would mean that the first window had joined again after its search had
      // vanished.
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'the search screen shows and cancels the search that is paid for, even if another window started it',
    async run(environment) {
      const mobile = '9000000040';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await openLobby(environment, mobile);
      const other = await player.openWindow();
      await other.see(START_BALANCE);
      await environment.control('fail', { path: JOIN, delay: 5000 });
      // The listener is set up before the press, as the request could otherwise leave unnoticed.
      // The other window may press Play only after that, so that the join for ₹10 is sent first
      // but is still delayed when the one for ₹25 arrives.
      await Promise.all([
        player.page.waitForRequest((request) => request.url().endsWith(JOIN)),
        player.press('Play for ₹10'),
      ]);
      await other.press('Play for ₹25');
      await player.see('Matching...');
      // This amount belongs to the battle for ₹25, so the first window has switched to the search
      // that was paid for. The join for ₹10 must leave no trace in the wallet.
      await player.see('₹45');
      await cancelSearch(player);
      await player.see(START_BALANCE);
      await expectWalletChanges(environment, mobile, 'fee -25', 'refund 25');
    },
  },
  {
    name: 'a search that was left while offline is cancelled and refunded after reconnecting',
    async run(environment) {
      const mobile = '9000000050';
      const common = { gameLobby: { ...PATIENT_LOBBY, afterJoinApiReconnTimer: 1 } };
      await environment.control('file', { path: 'app/appConfig.json', value: { common } });
      await environment.control('matchmaking', { computersAfter: null });
      const player = await openLobby(environment, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      player.network.disconnect();
      await player.press('Go to lobby');
      await player.see('All Battles');
      // The server can't know yet that the player has left, so the fee is still taken and not
      // refunded.
      await expectWalletChanges(environment, mobile, 'fee -10');
      player.network.unblock();
      // The reload discards what the page holds in memory. A cancel that has not been sent by then
      // must come from what the app has saved on the phone.
      await player.page.reload();
      await player.see(START_BALANCE);
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'a search without opponents refunds its fee, and so does its repetition',
    async run(environment) {
      const mobile = '9000000043';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await openLobby(environment, mobile);
      const other = await player.openWindow();
      await player.press('Play for ₹10');
      await player.see('Matching...');
      // If the server refuses the cancel, the search continues.
      await environment.control('joinStatus', {
        call: 'battleLeave',
        statusCode: 1090,
        message: 'Late',
      });
      await cancelSearch(player);
      await player.see('Late');
      const lines = ['fee -10', 'refund 10', 'fee -10', 'refund 10'];
      // Before round 0 ends, only the first fee may be there: `slice(0, 1)`. "Retry" then pays
      // again, so round 1 expects `slice(0, 3)`: fee, refund, fee.
      for (const [round, next] of ['Retry', 'Exit'].entries()) {
        await expectWalletChanges(environment, mobile, ...lines.slice(0, 2 * round + 1));
        await player.see('Matching...');
        await other.see('Matching...');
        // In the second round this window may still show the message of the first one, which would
        // satisfy the check below too early.
        await other.waitUntilGone('Uh oh! No players found.');
        await environment.control('endSearch', { mobile, outcome: 'nobody' });
        await player.see('Uh oh! No players found.');
        await other.see('Uh oh! No players found.');
        await player.press(next);
      }
      await player.see(START_BALANCE);
      await expectWalletChanges(environment, mobile, ...lines);
    },
  },
  {
    name: 'leaving a table costs only the fee of that game, and the next game is not affected',
    async run(environment) {
      const mobile = '9000000044';
      await makeGamesShort(environment, 1);
      // Keeps the countdown running for as long as a test step may wait, so the player can leave
      // before the game starts.
      await environment.control('tableTimes', { longCountdown: TIMEOUT_MS });
      const player = await openLobby(environment, mobile);
      await player.press('Play for ₹10');
      await player.see('Game starts in');
      await leaveTable(player);
      await player.see('₹780.50');

      await player.press('Play for ₹25');
      await awaitTurn(player);
      await player.see('₹45');
      await leaveTable(player);
      await player.see('₹755.50');

      await player.press('Play for ₹10');
      await awaitTurn(player);
      await rollOrMove(player);
      const fees = await walletChanges(environment, mobile, 'fee');
      assert.deepEqual(fees, ['fee -10', 'fee -25', 'fee -10']);
    },
  },
  {
    name: 'without a lobby connection Play joins nothing, and after reconnecting the search starts',
    async run(environment) {
      const mobile = '9000000046';
      const value = { common: { gameLobby: { ...PATIENT_LOBBY, maxConsecutivePingMisses: 2 } } };
      await environment.control('file', { path: 'app/appConfig.json', value });
      await environment.control('matchmaking', { computersAfter: null });
      const player = await openLobby(environment, mobile);
      // Done only after the lobby has loaded, which needs a working connection. The app gives up
      // the connection after the missed pings that the configuration above allows.
      await environment.control('lobbySocket', { pingDelay: -1 });
      await player.press('Play for ₹10');
      await player.press('Retry');
      await player.see('Trying to connect');
      // Without any lines, the check demands that the wallet has not changed.
      await expectWalletChanges(environment, mobile);
      await environment.control('lobbySocket', { pingDelay: 20 });
      // Nobody presses Play again: the search that was asked for earlier must start by itself.
      await player.see('Matching...');
      await expectWalletChanges(environment, mobile, 'fee -10');
    },
  },
  {
    name: 'an announced refund is paid, even if an opponent was found meanwhile',
    async run(environment) {
      const mobile = '9000000047';
      const gameLobby = { ...PATIENT_LOBBY, afterJoinApiReconnTimer: 1 };
      const value = { common: { gameLobby } };
      await environment.control('file', { path: 'app/appConfig.json', value });
      await environment.control('matchmaking', { computersAfter: null });
      const player = await openLobby(environment, mobile);
      await player.page.getByText('4 Player').first().waitFor();
      // Several battles cost ₹25, and `nth` counts from 0, so this presses the second button.
      await player.page.getByLabel('Play for ₹25').nth(1).click();
      await player.see('Matching...');
      // The browser lists a resource once it has been fetched. The picture must be there before
      // the connection is cut, because the refund message shows it offline.
      await player.page.waitForFunction(() =>
        performance.getEntriesByType('resource').some(({ name }) => name.includes('popupTip')),
      );
      player.network.disconnect();
      await player.see('Your buy-in will be refunded');
      const tip = player.page.locator('img[src*="popupTip"]');
      // `decode` rejects if the picture can't be displayed, which makes the test fail.
      await tip.evaluate((picture: HTMLImageElement) => picture.decode());
      await environment.control('endSearch', { mobile });
      player.network.unblock();
      // The app has announced the refund, so it must not open the table of the match that it learns
      // of now.
      await player.see('Loading ...');
      await player.press('Go to lobby');
      await player.press('Play for ₹10');
      await player.see('Your last match is still being called off.');
      await player.page.reload();
      await player.see('All Battles');

      await environment.control('endGame', { mobile, outcome: 'cancelled' });
      await player.see(START_BALANCE);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      // The press on Play that was turned down while the old match was still open must not appear
      // here as a fee.
      await expectWalletChanges(environment, mobile, 'fee -25', 'refund 25', 'fee -10');
    },
  },
  {
    name: 'a player never pays more cash than confirmed, in battles and leagues',
    async run(environment) {
      const mobile = '9000000051';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await environment.phone({ signedIn: mobile });
      await player.press('Play for ₹50');
      await player.see('₹5 Saved!');
      // Sets the credits to exactly 3, whatever they were: with 20 credits, the change is 3 - 20 =
      // -17. The player has confirmed 50 - 5 = 45 in cash, but would now pay 47, so the app must
      // ask again.
      await environment.control('money', {
        mobile,
        credits: 3 - (await creditsOf(environment, mobile)),
      });
      await player.press('Play Now');
      await player.see('₹3 Saved!');
      await player.press('Play Now');
      // The player loses more credits while the rules are shown, and the rest before the next
      // search.
      await player.see('Every step is a point');
      await environment.control('money', { mobile, credits: -1 });
      // With 2 credits left, the cash part rises from the confirmed 47 to 48, so the dialog must
      // come back instead of a search.
      await player.press('Start Searching');
      await player.see('₹2 Saved!');
      await player.press('Play Now');
      await player.see('Matching...');
      assert.equal(await creditsOf(environment, mobile), 0);
      await environment.control('endSearch', { mobile, outcome: 'nobody' });
      await player.see('No players found');
      // Takes away the 2 credits that came back with the refund. "Retry" would now cost 50 in cash
      // instead of 48, so it needs a new confirmation.
      await environment.control('money', { mobile, credits: -2 });
      await player.press('Retry');
      await player.see('Confirm Payment');
      await player.press('Close dialog');
      await player.see('All Battles');
      await environment.control('money', { mobile, credits: 2 });

      // The player loses these credits while the request for the league entry is on its way.
      const { id } = await environment.control<{ id: number }>('league', {
        state: 'LEADERBOARD_STARTED',
      });
      await environment.control('leagueEntry', { id, mobile, scores: [1, 2, 3] });
      const link = encodeURIComponent(`raratarvine://app/leaderboard?id=${id}`);
      await player.page.goto(new URL(`/?link=${link}`, player.page.url()).href);
      await player.pressLast(/^Re-join for ₹20/);
      await player.see('Re-join League');
      // The dialog has a button with the same label as the page behind it, and the last one is
      // that of the dialog.
      await player.pressLast(/^Re-join for ₹20/);
      await player.see('₹2 Saved!');
      // Holds the request back until `heal`, so that the credits are sure to be gone before the
      // server handles it. The player has confirmed 20 - 2 = 18 in cash.
      await environment.control('fail', { path: JOIN_LEAGUE, late: true, delay: 600_000 });
      await Promise.all([
        player.page.waitForRequest((request) => request.url().endsWith(JOIN_LEAGUE)),
        player.press('Join Now'),
      ]);
      await environment.control('money', { mobile, credits: -2 });
      await environment.control('heal');
      await player.see('This entry takes ₹20 of your cash now');
      assert.deepEqual(await walletChanges(environment, mobile, 'fee'), ['fee -50', 'fee -30']);
    },
  },
  {
    name: 'closing a dialog while the balance is loading cancels the join',
    async run(environment) {
      const mobile = '9000000052';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await environment.phone({ signedIn: mobile });
      // Called only when the dialog is already open, since opening it needs the balance, too. The
      // high number of times also catches repeated requests.
      const slowDown = () =>
        environment.control('fail', { path: WALLET, times: 99, late: true, delay: 600_000 });
      // `heal` lets the delayed balance go through after the dialog was closed. That is the moment
      // at which a forgotten join would start, so the check for "Matching..." must come after it.
      const staysInLobby = async () => {
        await player.see('All Battles');
        await environment.control('heal');
        await expectAbsent(player.page.getByText('Matching...'));
      };

      await player.press('Play for ₹50');
      await slowDown();
      await player.press('Play Now');
      await player.press('Close dialog');
      await staysInLobby();

      await player.press('Play for ₹50');
      await player.press('Play Now');
      await player.see('Every step is a point');
      await slowDown();
      await player.press('Start Searching');
      await player.press('Close');
      await staysInLobby();

      await player.press('Play for ₹50');
      await player.press('Play Now');
      await player.press('Start Searching');
      await player.see('Matching...');
      await environment.control('endSearch', { mobile, outcome: 'nobody' });
      await player.see('No players found');
      await slowDown();
      await player.press('Retry');
      await player.press('Exit');
      await staysInLobby();
      await expectWalletChanges(environment, mobile, 'fee -50', 'refund 50');

      await player.press('Play for ₹50');
      await player.press('Play Now');
      await player.see('Matching...');
      await environment.control('endSearch', { mobile, outcome: 'nobody' });
      await player.see('No players found');
      // Without a delay the request fails at once, which leads to the error message with its own
      // "Retry". After that, the balance is made slow again to close this state of the dialog as
      // well.
      await environment.control('fail', { path: WALLET, times: 99 });
      await player.press('Retry');
      await player.see('Something went wrong. Please retry');
      await environment.control('heal');
      await slowDown();
      await player.press('Retry');
      await player.page.keyboard.press('Escape');
      await staysInLobby();
      // Only the two searches that reached "Matching..." were paid. The four closed dialogs add
      // nothing.
      await expectWalletChanges(
        environment,
        mobile,
        'fee -50',
        'refund 50',
        'fee -50',
        'refund 50',
      );
    },
  },
];
