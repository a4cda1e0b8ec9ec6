/*
 * Tests that games, searches and the wallet survive a broken or silent connection, a reload, a
 * second window and a stay in the background. Most tests bring a phone to a certain point,
 * interrupt it with `disconnect`, `block` or a reload, and then compare the board or the wallet
 * with what is expected. A board has to be read before the interruption. `awaitNewConnection` has
 * to be called before the step that causes the connection, and its promise awaited after that
 * step.
 */
import assert from 'node:assert/strict';
import {
  AFTER_GAME,
  awaitNewConnection,
  awaitTurn,
  boardOf,
  eventually,
  expectAbsent,
  expectWalletChanges,
  makeGamesShort,
  rollOrMove,
} from './game';
import type { EndToEndTest } from './run';
import { PATIENT_LOBBY, type Player, type TestEnvironment } from './testEnvironment';

/**
 * Starts a ₹10 game and returns when it is the player's turn, so the board can be read and a move
 * made at once. The fee is paid by then, which is why wallet checks of the callers begin with "fee
 * -10".
 */
async function openTable(environment: TestEnvironment, mobile: string): Promise<Player> {
  await makeGamesShort(environment, 20);
  const player = await environment.phone({ signedIn: mobile, knowsRules: true });
  await player.press('Play for ₹10');
  await awaitTurn(player);
  return player;
}

/** Checks that the board is as before the interruption, and that the player can go on. */
async function expectGameContinues(player: Player, before: string[]): Promise<void> {
  // The turn comes first, because the board can't be compared until the app shows the table again.
  await awaitTurn(player);
  // Compares repeatedly, as the board may take a moment to reach its old state.
  await eventually(async () => assert.deepEqual(await boardOf(player), before));
  // An equal board could be a mere picture of the past. A roll or move shows that the game accepts
  // input again.
  await rollOrMove(player);
}

/**
 * Confirms leaving only after the connection is cut, so the server can't learn of it yet. The app
 * must show the lobby all the same. The caller decides when the phone gets its connection back.
 */
async function leaveWhileOffline(player: Player): Promise<void> {
  await player.press('Leave the game');
  await player.see('Want to leave the game?');
  player.network.disconnect();
  // Without `exact`, the question "Want to leave the game?" would match too, since the search
  // ignores case and accepts parts of a text.
  await player.page.getByText('Leave the game', { exact: true }).click();
  await player.see('All Battles');
}

export const tests: EndToEndTest[] = [
  {
    name: 'Play over a connection that no longer responds shows a message and costs nothing',
    async run(environment) {
      const mobile = '9000000030';
      // Takes the patient settings and replaces one of them. The file has to be in place before
      // the phone opens, so that the app starts with it.
      const value = { common: { gameLobby: { ...PATIENT_LOBBY, maxConsecutivePingMisses: 2 } } };
      await environment.control('file', { path: 'app/appConfig.json', value });
      await makeGamesShort(environment, 1);
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.see('All Battles');
      // Blocks instead of disconnecting, so the app still believes that it is connected when Play
      // is pressed.
      player.network.block();
      await player.press('Play for ₹10');
      await player.see('Please check your internet connection');
      player.network.unblock();
      await player.press('Play for ₹10');
      await awaitTurn(player);
      // Play was pressed twice, but only the second press may cost the fee.
      await expectWalletChanges(environment, mobile, 'fee -10');
    },
  },
  {
    name: 'a slow connection does not stop a join, and shows no warning over the search',
    async run(environment) {
      const value = { common: { gameLobby: { ...PATIENT_LOBBY, pingThreshold: 600 } } };
      await environment.control('file', { path: 'app/appConfig.json', value });
      // Without computer opponents, the search goes on, and "Matching..." stays on the screen for
      // the check below.
      await environment.control('matchmaking', { computersAfter: null });
      const player = await environment.phone({ signedIn: '9000000037', knowsRules: true });
      await player.see('All Battles');
      // The delay of 700 lies above the threshold of 600, so the connection counts as slow without
      // being lost.
      player.network.delay(700);
      await environment.control('fail', { path: 'api/user/blockStatus', late: true, delay: 4000 });
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await expectAbsent(player.page.getByText(/internet/i));
    },
  },
  {
    name: 'a turn continues after the connection was closed',
    async run(environment) {
      const player = await openTable(environment, '9000000031');
      await rollOrMove(player);
      // Waits until a move is on offer, so that the connection breaks in the middle of a turn.
      await player.find(/^Move /).waitFor();
      const before = await boardOf(player);
      player.network.disconnect();
      // The app must have noticed the loss before the connection returns. Otherwise, nothing would
      // be tested.
      await player.see(/internet/i);
      player.network.unblock();
      await expectGameContinues(player, before);
    },
  },
  {
    name: 'a turn continues after the connection stopped responding',
    async run(environment) {
      const player = await openTable(environment, '9000000032');
      const before = await boardOf(player);
      player.network.block();
      // Nothing tells the app that the line is dead. It has to find out by itself from the missing
      // answers.
      await player.see(/internet/i);
      player.network.unblock();
      await expectGameContinues(player, before);
    },
  },
  {
    name: 'a turn continues after a reload, and after the app was in the background',
    async run(environment) {
      const player = await openTable(environment, '9000000033');
      const before = await boardOf(player);
      await player.page.reload();
      await expectGameContinues(player, before);

      await awaitTurn(player);
      // The board is read anew, because the check above ended with a roll or move.
      const later = await boardOf(player);
      await player.leaveApp();
      // Starts to listen before the return, as the app may connect at once.
      const isBack = awaitNewConnection(player, '/table');
      await player.returnToApp();
      await isBack;
      await expectGameContinues(player, later);
    },
  },
  {
    name: 'a game that was opened in a second window stays there until the player takes it back',
    async run(environment) {
      const mobile = '9000000035';
      const player = await openTable(environment, mobile);
      const other = await player.openWindow();
      await awaitTurn(other);
      await player.see('You are playing this game in another window');
      // After reconnecting, the server sends the status of the running game again. This window must
      // not open the game.
      const areBack = Promise.all([
        awaitNewConnection(player, '/lobby'),
        awaitNewConnection(other, '/table'),
      ]);
      player.network.disconnect();
      player.network.unblock();
      await areBack;
      // Until this press, the first window is only connected to the lobby. Now the two windows
      // swap roles, and the other one shows the message.
      await player.press('Play here');
      await awaitTurn(player);
      await other.see('You are playing this game in another window');

      await environment.control('endGame', { mobile, outcome: 'won' });
      await player.see('Congratulations!');
      await other.press('OK');
      // ₹790.50 at the start, less the fee of 10, plus a prize of 18. The window that lost the
      // game has to show the new balance, too.
      await other.see('₹798.50');
    },
  },
  {
    name: 'a game that was left offline is forfeited after reconnecting, before or after the next press on Play',
    async run(environment) {
      const mobile = '9000000037';
      const player = await openTable(environment, mobile);
      await leaveWhileOffline(player);
      player.network.unblock();
      await player.page.reload();
      // The app reports the leaving by itself after the reload, without a press. It takes some
      // time, so the check is repeated.
      await eventually(async () =>
        assert.deepEqual(await environment.control('games', { mobile }), {
          count: 1,
          last: 'left',
        }),
      );
      await player.press('Play for ₹10');
      await awaitTurn(player);
      await leaveWhileOffline(player);
      // This time, there is no reload. Play is pressed as soon as the lobby is connected, when the
      // old game may not be forfeited yet.
      const isBack = awaitNewConnection(player, '/lobby');
      player.network.unblock();
      await isBack;
      await player.press('Play for ₹10');
      // Three games were started and none gives a refund, so there are three fees.
      await expectWalletChanges(environment, mobile, 'fee -10', 'fee -10', 'fee -10');
    },
  },
  {
    name: 'a left game whose table cannot be reached blocks new games only until it is over',
    async run(environment) {
      const mobile = '9000000039';
      const player = await openTable(environment, mobile);
      // Affects only connections that are opened from now on. The running game keeps its own until
      // the phone goes offline, and can't get another one afterwards.
      await player.context.routeWebSocket(/\/table\?/, (socket) => void socket.close());
      await leaveWhileOffline(player);
      const isBack = awaitNewConnection(player, '/lobby');
      player.network.unblock();
      await isBack;
      await player.press('Play for ₹10');
      await player.see('Your last match is still being called off');
      // Ends the game on the server, as the app can't reach the table to do so. This frees the
      // player for a new game.
      await environment.control('endGame', { mobile, outcome: 'lost' });
      await player.press('Play for ₹10');
      // Of three presses on Play, the refused one in the middle costs nothing.
      await expectWalletChanges(environment, mobile, 'fee -10', 'fee -10');
    },
  },
  {
    name: 'a player who cannot reach the table is told that the match was cancelled, and returns to the lobby',
    async run(environment) {
      const mobile = '9000000038';
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      // Set before the press on Play, so that this player never reaches the table.
      await player.context.routeWebSocket(/\/table\?/, (socket) => void socket.close());
      await player.press('Play for ₹10');
      await player.see('Waiting for opponent');
      // The message disappears soon, so the wait for it has to begin before the game is cancelled.
      const told = player.seeBriefly('Your match was cancelled, and your buy-in is back');
      await environment.control('endGame', { mobile, outcome: 'cancelled' });
      await told;
      await player.see('₹790.50');
      await player.page.reload();
      await player.see('All Battles');
      // The cancelled game must not be resumed after the reload.
      await expectAbsent(player.page.getByText('Reconnecting...'));
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'a result that the player missed by reloading is shown once',
    async run(environment) {
      const mobile = '9000000036';
      const player = await openTable(environment, mobile);
      await environment.control('endGame', { mobile, outcome: 'won' });
      await player.page.reload();
      await player.see('Congratulations!');
      // The connection breaks, so the server doesn't learn that the player has seen the result.
      player.network.disconnect();
      player.network.unblock();
      await player.press(AFTER_GAME);
      await player.see('All Battles');
      await player.waitUntilGone('Congratulations!');
      await player.leaveApp();
      // A return to the app is a moment at which the result could wrongly appear again. The reload
      // below is another.
      await player.returnToApp();
      await expectAbsent(player.page.getByText('Congratulations!'));
      await player.page.reload();
      // The number of online players shows that the lobby connection is open.
      await player.see(/\d Online/);
      await expectAbsent(player.page.getByText('Reconnecting...'));
    },
  },
  {
    name: 'a search continues after a reload, and its fee is charged once',
    async run(environment) {
      const mobile = '9000000034';
      await makeGamesShort(environment, 1);
      await environment.control('matchmaking', { computersAfter: null });
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await player.page.reload();
      await player.see('Matching...');
      // The search ends only here, after the reload, and leads to a table.
      await environment.control('endSearch', { mobile });
      await awaitTurn(player);
      // The search was shown twice but paid once: the reload must continue the old search and not
      // start a new one.
      await expectWalletChanges(environment, mobile, 'fee -10');
    },
  },
];
