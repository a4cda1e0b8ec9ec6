/*
 * Disturbs the join and leave calls of a battle search, and checks that the player pays for no
 * search that he has left. Each test opens the lobby with a mobile number of its own, presses
 * Play, and leaves the search while a call is late, refused or failing. Disturbances are set
 * through environment.control, and must be in place before the press that triggers the call. The
 * wallet changes then show what the server did, and the texts show what the player sees.
 */
import {
  awaitNewConnection,
  awaitTurn,
  cancelSearch,
  expectAbsent,
  expectWalletChanges,
} from './game';
import type { EndToEndTest } from './run';
import type { Player, TestEnvironment } from './testEnvironment';

const JOIN = 'api/casual/v3/battleJoin';
const LEAVE = 'api/casual/v3/battleLeave';
/** Longer than any test. */
const NEVER_MS = 600_000;

/** Opens the lobby. Searches find no opponent unless the test calls `endSearch`. */
async function openLobby(environment: TestEnvironment, mobile: string): Promise<Player> {
  // Set before the phone opens, so that it already holds for the first search.
  await environment.control('matchmaking', { computersAfter: null });
  const player = await environment.phone({ signedIn: mobile, knowsRules: true });
  await player.see('All Battles');
  return player;
}

/**
 * Holds back a call to the path for this many milliseconds. A test that has to disturb several
 * calls passes `times` to `fail` itself.
 */
const arriveLate = (environment: TestEnvironment, path: string, delay: number) =>
  environment.control('fail', { path, late: true, delay });

/**
 * The runner looks for the name expectWalletChanges in the source of each run function, and never
 * repeats a failed test that contains it. Moving that call into a helper with another name would
 * hide it from the runner.
 */
export const tests: EndToEndTest[] = [
  {
    name: 'the fee is refunded if a join arrives after the player has cancelled and restarted the app',
    async run(environment) {
      const mobile = '9000000601';
      const player = await openLobby(environment, mobile);
      await arriveLate(environment, JOIN, 9000);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      // Lets the join get under way before the cancel. It is still held back then, as 500 ms is
      // far less than 9000 ms.
      await player.page.waitForTimeout(500);
      await cancelSearch(player);
      await player.page.reload();
      await player.see('All Battles');
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
      // Looked at again after the refund, because the late join could have brought the search back
      // onto the screen.
      await player.see('All Battles');
      await expectAbsent(player.page.getByText('Matching...'));
    },
  },
  {
    name: 'the fee is refunded if a join arrives after the return to the lobby, and the next search goes on',
    async run(environment) {
      const mobile = '9000000602';
      const player = await openLobby(environment, mobile);
      await arriveLate(environment, JOIN, 6000);
      await arriveLate(environment, LEAVE, 3000);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      player.network.disconnect();
      await player.see('You have a poor internet connection.');
      await player.press('Go to lobby');
      await player.see('All Battles');
      // Starts to listen before the network returns, because a connection made in between would be
      // missed. It is awaited only after the unblock.
      const isBack = awaitNewConnection(player, '/lobby');
      player.network.unblock();
      await isBack;
      await player.press('Play for ₹25');
      // The second battle costs 25, so its fee can't be mistaken for that of the first. The order
      // also shows that the refund came before the new fee.
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10', 'fee -25');
      await player.see('Matching...');
      await expectAbsent(player.page.getByText('No players found'));
      // Must come after the check above, which needs a search that is still without an opponent.
      await environment.control('endSearch', { mobile });
      await awaitTurn(player);
    },
  },
  {
    name: 'after a slow Cancel, the next search for the same battle continues until a match is found',
    async run(environment) {
      const mobile = '9000000603';
      const player = await openLobby(environment, mobile);
      // The leave is held back longer than the join, so the next search may begin while the first
      // is still being cleared up.
      await arriveLate(environment, JOIN, 2000);
      await arriveLate(environment, LEAVE, 3000);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await cancelSearch(player);
      await player.see('All Battles');
      await player.press('Play for ₹10');
      // Both searches cost 10, so only the number and order of the entries tell them apart. A
      // second refund would mean that the new search was ended too.
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10', 'fee -10');
      await player.see('Matching...');
      await expectAbsent(player.page.getByText('This search has ended'));
      await environment.control('endSearch', { mobile });
      await awaitTurn(player);
    },
  },
  {
    name: 'the search stays on the screen if Cancel is refused or fails, and a later Cancel ends it',
    async run(environment) {
      const mobile = '9000000604';
      const player = await openLobby(environment, mobile);
      await player.press('Play for ₹10');
      // Makes sure that the join has been booked, so that the refusal below meets a search that is
      // really running.
      await expectWalletChanges(environment, mobile, 'fee -10');
      await environment.control('joinStatus', {
        call: 'battleLeave',
        statusCode: 1,
        message: 'Not now',
      });
      await cancelSearch(player);
      await player.see('Not now');
      await player.see('Matching...');
      // Two failures, because the app repeats a failed leave once before it shows the error.
      await environment.control('fail', { path: LEAVE, times: 2 });
      await cancelSearch(player);
      await player.see('Game leave failed. Please try again.');
      await player.see('Matching...');
      // Both failures are used up by the previous Cancel and its repetition, so this leave gets
      // through.
      await cancelSearch(player);
      await player.see('All Battles');
      // Three cancels still lead to a single refund.
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'after Cancel, the app repeats a leave that hangs, and the lobby opens within 30 s',
    async run(environment) {
      const mobile = '9000000605';
      const player = await openLobby(environment, mobile);
      await player.press('Play for ₹10');
      await expectWalletChanges(environment, mobile, 'fee -10');
      // The delay of 600 s exceeds the runner's limit of 240 s for a test, so this leave can't
      // arrive in time. The refund below has to come from the repeated one.
      await arriveLate(environment, LEAVE, NEVER_MS);
      await cancelSearch(player);
      await player.page.getByText('All Battles').waitFor({ timeout: 30_000 });
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'after Cancel, the lobby opens although every leave hangs, and the fee is refunded later',
    async run(environment) {
      const mobile = '9000000606';
      const player = await openLobby(environment, mobile);
      await player.press('Play for ₹10');
      await expectWalletChanges(environment, mobile, 'fee -10');
      // With 100 failures the repeated leaves hang as well, so the lobby has to open without any
      // answer from the server.
      await environment.control('fail', { path: LEAVE, late: true, delay: NEVER_MS, times: 100 });
      await cancelSearch(player);
      await player.see('All Battles');
      // Must come after the lobby has opened, or a leave that succeeds could be what opened it.
      await environment.control('heal');
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
];
