import assert from 'node:assert/strict';
import {
  awaitTurn,
  cancelSearch,
  eventually,
  expectWalletChanges,
  leaveTable,
  playQuickly,
  staysAway,
  tapOnce,
  tapTwice,
  walletChanges,
} from './game';
import type { EndToEndTest } from './run';
import { PATIENT_LOBBY, type Player, type TestEnvironment, TIMEOUT_MS } from './testEnvironment';

const JOIN = 'api/casual/v3/battleJoin';
const JOIN_LEAGUE = 'api/casual/leaderboard/join/v1';
const WALLET = 'bfm/api/currentBalance';
const FULL = '₹790.50';

async function creditsOf({ control }: TestEnvironment, mobile: string): Promise<number> {
  const { balance } = await control<{ balance: { credits: number } }>('wallet', { mobile });
  return balance.credits / 100;
}

async function lobby(environment: TestEnvironment, signedIn: string): Promise<Player> {
  const player = await environment.phone({ signedIn, knowsRules: true });
  await player.see(FULL);
  return player;
}

export const tests: EndToEndTest[] = [
  {
    name: 'of two quick taps on Play the second neither costs nor takes back anything',
    async run(environment) {
      const mobile = '9000000041';
      await playQuickly(environment, 1);
      const player = await lobby(environment, mobile);
      await tapTwice(player, 'Play for ₹10');
      await awaitTurn(player);
      await expectWalletChanges(environment, mobile, 'fee -10');
    },
  },
  {
    name: 'who cancels, before or after the server has heard of the search, pays nothing',
    async run(environment) {
      const mobile = '9000000042';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await lobby(environment, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await cancelSearch(player);
      await player.see(FULL);

      // The join itself arrives after the player has changed his mind.
      await environment.control('fail', { path: JOIN, delay: 2500, late: true });
      await player.press('Play for ₹25');
      await cancelSearch(player);
      await player.see('All Battles');
      await player.see(FULL);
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
    name: 'answers lost on their way neither start a second search nor keep one alive',
    async run(environment) {
      const mobile = '9000000045';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await lobby(environment, mobile);
      await player.loseAnswers(/battle(Join|Leave)$/);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await cancelSearch(player);
      await player.see('All Battles');
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'who is matched while his line is down hears how the game ended, and pays once',
    async run(environment) {
      const mobile = '9000000048';
      await environment.control('matchmaking', { computersAfter: null });
      // The table waits for nobody.
      await environment.control('tableTimes', { join: 500 });
      const player = await lobby(environment, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      player.network.disconnect();
      await player.see('You have a poor internet connection.');
      await environment.control('endSearch', { mobile });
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
    name: 'a search that was cancelled in another window is not begun again',
    async run(environment) {
      const mobile = '9000000049';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await lobby(environment, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      const other = await player.openWindow();
      await other.see('Matching...');
      await cancelSearch(other);
      await player.see('This search has ended.');
      await player.press('Exit');
      await player.see(FULL);
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'a search shows and cancels what is paid for, also when another window began it',
    async run(environment) {
      const mobile = '9000000040';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await lobby(environment, mobile);
      const other = await player.openWindow();
      await other.see(FULL);
      await environment.control('fail', { path: JOIN, delay: 5000 });
      await Promise.all([
        player.page.waitForRequest((request) => request.url().endsWith(JOIN)),
        player.press('Play for ₹10'),
      ]);
      await other.press('Play for ₹25');
      await player.see('Matching...');
      await player.see('₹45');
      await cancelSearch(player);
      await player.see(FULL);
      await expectWalletChanges(environment, mobile, 'fee -25', 'refund 25');
    },
  },
  {
    name: 'a search that was given up without a line ends once the server hears of it',
    async run(environment) {
      const mobile = '9000000050';
      const common = { gameLobby: { ...PATIENT_LOBBY, afterJoinApiReconnTimer: 1 } };
      await environment.control('file', { path: 'app/appConfig.json', value: { common } });
      await environment.control('matchmaking', { computersAfter: null });
      const player = await lobby(environment, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      player.network.disconnect();
      await player.press('Go to lobby');
      await player.see('All Battles');
      await expectWalletChanges(environment, mobile, 'fee -10');
      player.network.unblock();
      await player.page.reload();
      await player.see(FULL);
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'a search that finds nobody gives the fee back, and so does a second one',
    async run(environment) {
      const mobile = '9000000043';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await lobby(environment, mobile);
      const other = await player.openWindow();
      await player.press('Play for ₹10');
      await player.see('Matching...');
      // A cancel that the server refuses changes nothing.
      await environment.control('joinStatus', {
        call: 'battleLeave',
        statusCode: 1090,
        message: 'Late',
      });
      await cancelSearch(player);
      await player.see('Late');
      const lines = ['fee -10', 'refund 10', 'fee -10', 'refund 10'];
      for (const [round, next] of ['Retry', 'Exit'].entries()) {
        await expectWalletChanges(environment, mobile, ...lines.slice(0, 2 * round + 1));
        await player.see('Matching...');
        await other.see('Matching...');
        await other.miss('Uh oh! No players found.');
        await environment.control('endSearch', { mobile, outcome: 'nobody' });
        await player.see('Uh oh! No players found.');
        await other.see('Uh oh! No players found.');
        await player.press(next);
      }
      await player.see(FULL);
      await expectWalletChanges(environment, mobile, ...lines);
    },
  },
  {
    name: 'who leaves the table loses this fee and no other, and plays the next game undisturbed',
    async run(environment) {
      const mobile = '9000000044';
      await playQuickly(environment, 1);
      await environment.control('tableTimes', { longCountdown: TIMEOUT_MS });
      const player = await lobby(environment, mobile);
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
      await tapOnce(player);
      const fees = await walletChanges(environment, mobile, 'fee');
      assert.deepEqual(fees, ['fee -10', 'fee -25', 'fee -10']);
    },
  },
  {
    name: 'while the link is gone nothing is joined; once it is back the search begins',
    async run(environment) {
      const mobile = '9000000046';
      const value = { common: { gameLobby: { ...PATIENT_LOBBY, maxConsecutivePingMisses: 2 } } };
      await environment.control('file', { path: 'app/appConfig.json', value });
      await environment.control('matchmaking', { computersAfter: null });
      const player = await lobby(environment, mobile);
      await environment.control('lobbySocket', { pingDelay: -1 });
      await player.press('Play for ₹10');
      await player.press('Retry');
      await player.see('Trying to connect');
      await expectWalletChanges(environment, mobile);
      await environment.control('lobbySocket', { pingDelay: 20 });
      await player.see('Matching...');
      await expectWalletChanges(environment, mobile, 'fee -10');
    },
  },
  {
    name: 'a fee that was promised back comes back, also when a match was found and he plays on',
    async run(environment) {
      const mobile = '9000000047';
      const gameLobby = { ...PATIENT_LOBBY, afterJoinApiReconnTimer: 1 };
      const value = { common: { gameLobby } };
      await environment.control('file', { path: 'app/appConfig.json', value });
      await environment.control('matchmaking', { computersAfter: null });
      const player = await lobby(environment, mobile);
      await player.page.getByText('4 Player').first().waitFor();
      await player.page.getByLabel('Play for ₹25').nth(1).click();
      await player.see('Matching...');
      await player.page.waitForFunction(() =>
        performance.getEntriesByType('resource').some(({ name }) => name.includes('popupTip')),
      );
      player.network.disconnect();
      await player.see('Your buy-in will be refunded');
      const tip = player.page.locator('img[src*="popupTip"]');
      await tip.evaluate((picture: HTMLImageElement) => picture.decode());
      await environment.control('endSearch', { mobile });
      player.network.unblock();
      // The search is over for him, as the new line has it.
      await player.see('Loading ...');
      await player.press('Go to lobby');
      await player.press('Play for ₹10');
      await player.see('Your last match is still being called off.');
      await player.page.reload();
      await player.see('All Battles');

      await environment.control('endGame', { mobile, outcome: 'cancelled' });
      await player.see(FULL);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await expectWalletChanges(environment, mobile, 'fee -25', 'refund 25', 'fee -10');
    },
  },
  {
    name: 'nobody pays more of his cash than he has confirmed, in a battle or a league',
    async run(environment) {
      const mobile = '9000000051';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await environment.phone({ signedIn: mobile });
      await player.press('Play for ₹50');
      await player.see('₹5 Saved!');
      await environment.control('money', {
        mobile,
        credits: 3 - (await creditsOf(environment, mobile)),
      });
      await player.press('Play Now');
      await player.see('₹3 Saved!');
      await player.press('Play Now');
      // More of them go while he reads the rules, and the rest before he searches again.
      await player.see('Every step is a point');
      await environment.control('money', { mobile, credits: -1 });
      await player.press('Start Searching');
      await player.see('₹2 Saved!');
      await player.press('Play Now');
      await player.see('Matching...');
      assert.equal(await creditsOf(environment, mobile), 0);
      await environment.control('endSearch', { mobile, outcome: 'nobody' });
      await player.see('No players found');
      await environment.control('money', { mobile, credits: -2 });
      await player.press('Retry');
      await player.see('Confirm Payment');
      await player.press('Close dialog');
      await player.see('All Battles');
      await environment.control('money', { mobile, credits: 2 });

      // These go while his entry is on its way.
      const { id } = await environment.control<{ id: number }>('league', {
        state: 'LEADERBOARD_STARTED',
      });
      await environment.control('leagueEntry', { id, mobile, scores: [1, 2, 3] });
      const link = encodeURIComponent(`raratarvine://app/leaderboard?id=${id}`);
      await player.page.goto(new URL(`/?link=${link}`, player.page.url()).href);
      await player.pressLast('Re-join for ₹20');
      await player.see('Re-join League');
      await player.pressLast('Re-join for ₹20');
      await player.see('₹2 Saved!');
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
    name: 'who closes a question while his wallet is asked pays nothing, and a fee needs a yes',
    async run(environment) {
      const mobile = '9000000052';
      await environment.control('matchmaking', { computersAfter: null });
      const player = await environment.phone({ signedIn: mobile });
      const slowDown = () =>
        environment.control('fail', { path: WALLET, times: 99, late: true, delay: 600_000 });
      const staysInLobby = async () => {
        await player.see('All Battles');
        await environment.control('heal');
        await staysAway(player.page.getByText('Matching...'));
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
      await environment.control('fail', { path: WALLET, times: 99 });
      await player.press('Retry');
      await player.see('Something went wrong. Please retry');
      await environment.control('heal');
      await slowDown();
      await player.press('Retry');
      await player.page.keyboard.press('Escape');
      await staysInLobby();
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
