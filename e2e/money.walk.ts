/*
 * These walks check that a player pays for a search, game or league entry only what he agreed to,
 * and gets back what he is owed. They act through one or more windows, and use house.control to
 * hold back calls, change wallets or decide how a search ends. Most start in lobby() with the same
 * known balance and end by comparing the booked fees and refunds with an expected list.
 * Disturbances must be set up before the press they are meant for, and computersAfter: null keeps
 * a search open until the walk itself ends it.
 */
import assert from 'node:assert/strict';
import {
  awaitTurn,
  booked,
  bookings,
  cancelSearch,
  eventually,
  leaveTable,
  playQuickly,
  staysAway,
  tapOnce,
  tapTwice,
} from './game';
import { type House, PATIENCE, PATIENT_LOBBY, type Player } from './kit';
import type { Walk } from './run';

/**
 * Serves both as the path for control calls and as the ending of the request URL that a walk waits
 * for.
 */
const JOIN = 'api/casual/v3/battleJoin';
const JOIN_LEAGUE = 'api/casual/leaderboard/join/v1';
const WALLET = 'bfm/api/currentBalance';
/**
 * The balance on which the later sums rest: 790.50 less a fee of 10 is 780.50, and less another 25
 * is 755.50.
 */
const FULL = '₹790.50';

/**
 * The wallet counts in hundredths of a rupee, so 300 is returned as 3, the unit that the "money"
 * control takes.
 */
async function creditsOf({ control }: House, mobile: string): Promise<number> {
  const { balance } = await control<{ balance: { credits: number } }>('wallet', { mobile });
  return balance.credits / 100;
}

/**
 * Waiting for the full balance makes sure that the lobby has loaded its wallet before a walk
 * presses anything. With knowsRules the explanation of the rules does not come between Play and
 * the search.
 */
async function lobby(house: House, signedIn: string): Promise<Player> {
  const player = await house.phone({ signedIn, knowsRules: true });
  await player.see(FULL);
  return player;
}

export const walks: Walk[] = [
  {
    name: 'of two quick taps on Play the second neither costs nor takes back anything',
    async run(house) {
      const mobile = '9000000041';
      await playQuickly(house, 1);
      const player = await lobby(house, mobile);
      await tapTwice(player, 'Play for ₹10');
      await awaitTurn(player);
      // A second join would show up here as another fee.
      await booked(house, mobile, 'fee -10');
    },
  },
  {
    name: 'who cancels, before or after the server has heard of the search, pays nothing',
    async run(house) {
      const mobile = '9000000042';
      // No computer player steps in, so the search lasts until the player cancels it.
      await house.control('matchmaking', { computersAfter: null });
      const player = await lobby(house, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await cancelSearch(player);
      await player.see(FULL);

      // The join itself arrives after the player has changed his mind.
      await house.control('fail', { path: JOIN, delay: 2500, late: true });
      await player.press('Play for ₹25');
      // Unlike the first time, there is no wait for "Matching..." here, because the cancel has to
      // overtake the join that is being held back.
      await cancelSearch(player);
      await player.see('All Battles');
      await player.see(FULL);
      await booked(house, mobile, 'fee -10', 'refund 10', 'fee -25', 'refund 25');
    },
  },
  {
    name: 'answers lost on their way neither start a second search nor keep one alive',
    async run(house) {
      const mobile = '9000000045';
      await house.control('matchmaking', { computersAfter: null });
      const player = await lobby(house, mobile);
      // The pattern covers the answers to both joining and leaving. The bookings at the end show
      // that the server acted once on each, though the app was not told.
      await player.loseAnswers(/battle(Join|Leave)$/);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await cancelSearch(player);
      await player.see('All Battles');
      await booked(house, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'who is matched while his line is down hears how the game ended, and pays once',
    async run(house) {
      const mobile = '9000000048';
      await house.control('matchmaking', { computersAfter: null });
      // The table waits for nobody.
      await house.control('tableTimes', { join: 500 });
      const player = await lobby(house, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      // The cable is pulled only after "Matching...", when the search is already running on the
      // server.
      player.cable.pull();
      await player.see('You have a poor internet connection.');
      await house.control('endSearch', { mobile });
      await eventually(async () => {
        const { last } = await house.control<{ last?: string }>('games', { mobile });
        // The failed assertion makes eventually() try again. The line comes back only once the
        // server has a finished game, so the player can learn of it only afterwards.
        assert.ok(last);
      });
      player.cable.plugIn();
      await player.see('We’re sorry your game didn’t start!');
      await booked(house, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'a search that was cancelled in another window is not begun again',
    async run(house) {
      const mobile = '9000000049';
      await house.control('matchmaking', { computersAfter: null });
      const player = await lobby(house, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      const other = await player.openWindow();
      // This window shows the running search without a press on Play, which makes it able to
      // cancel it.
      await other.see('Matching...');
      await cancelSearch(other);
      // The first window has to notice the end by itself. If it joined again instead, a second fee
      // would be booked.
      await player.see('This search has ended.');
      await player.press('Exit');
      await player.see(FULL);
      await booked(house, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'a search shows and cancels what is paid for, also when another window began it',
    async run(house) {
      const mobile = '9000000040';
      await house.control('matchmaking', { computersAfter: null });
      const player = await lobby(house, mobile);
      const other = await player.openWindow();
      await other.see(FULL);
      // The join for ₹10 is held back so that the one for ₹25 from the other window reaches the
      // server first.
      await house.control('fail', { path: JOIN, delay: 5000 });
      // The wait for the request starts together with the press, so the request cannot slip by.
      // The other window presses Play only when the join for ₹10 has left.
      await Promise.all([
        player.page.waitForRequest((request) => request.url().endsWith(JOIN)),
        player.press('Play for ₹10'),
      ]);
      await other.press('Play for ₹25');
      await player.see('Matching...');
      // ₹45 goes with the ₹25 battle, so this window has dropped its own choice of ₹10 and shows
      // the search that was paid for.
      await player.see('₹45');
      await cancelSearch(player);
      await player.see(FULL);
      await booked(house, mobile, 'fee -25', 'refund 25');
    },
  },
  {
    name: 'a search that was given up without a line ends once the server hears of it',
    async run(house) {
      const mobile = '9000000050';
      // The later key overrides the value from PATIENT_LOBBY. The file has to be replaced before
      // the phone opens, so that the app starts with it.
      const common = { gameLobby: { ...PATIENT_LOBBY, afterJoinApiReconnTimer: 1 } };
      await house.control('file', { path: 'app/appConfig.json', value: { common } });
      await house.control('matchmaking', { computersAfter: null });
      const player = await lobby(house, mobile);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      player.cable.pull();
      await player.press('Go to lobby');
      await player.see('All Battles');
      // The app is back in the lobby, but without a line the server cannot know, so the fee is
      // still taken.
      await booked(house, mobile, 'fee -10');
      player.cable.plugIn();
      // The reload throws away what the page held in memory, so the wish to cancel must survive it
      // for the refund to come.
      await player.page.reload();
      await player.see(FULL);
      await booked(house, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'a search that finds nobody gives the fee back, and so does a second one',
    async run(house) {
      const mobile = '9000000043';
      await house.control('matchmaking', { computersAfter: null });
      const player = await lobby(house, mobile);
      const other = await player.openWindow();
      await player.press('Play for ₹10');
      await player.see('Matching...');
      // A cancel that the server refuses changes nothing.
      await house.control('joinStatus', { call: 'battleLeave', statusCode: 1090, message: 'Late' });
      await cancelSearch(player);
      await player.see('Late');
      // Two searches are expected, the second begun with Retry, and each is paid and refunded
      // separately.
      const lines = ['fee -10', 'refund 10', 'fee -10', 'refund 10'];
      for (const [round, next] of ['Retry', 'Exit'].entries()) {
        // In round 0 the slice has one line, the first fee. In round 1 it has three: fee, refund
        // and the new fee. So each fee is booked before its search fails.
        await booked(house, mobile, ...lines.slice(0, 2 * round + 1));
        await player.see('Matching...');
        await other.see('Matching...');
        // The message of the previous round must be gone first, or the check after endSearch could
        // be met by the old one.
        await other.miss('Uh oh! No players found.');
        await house.control('endSearch', { mobile, outcome: 'nobody' });
        await player.see('Uh oh! No players found.');
        await other.see('Uh oh! No players found.');
        await player.press(next);
      }
      await player.see(FULL);
      await booked(house, mobile, ...lines);
    },
  },
  {
    name: 'who leaves the table loses this fee and no other, and plays the next game undisturbed',
    async run(house) {
      const mobile = '9000000044';
      await playQuickly(house, 1);
      // A long countdown leaves time to go while the game has not begun yet.
      await house.control('tableTimes', { longCountdown: PATIENCE });
      const player = await lobby(house, mobile);
      await player.press('Play for ₹10');
      await player.see('Game starts in');
      await leaveTable(player);
      // 790.50 - 10: leaving during the countdown brings no refund.
      await player.see('₹780.50');

      await player.press('Play for ₹25');
      await awaitTurn(player);
      await player.see('₹45');
      await leaveTable(player);
      // 780.50 - 25: only the fee of the second game has gone, and the first is not charged again.
      await player.see('₹755.50');

      await player.press('Play for ₹10');
      await awaitTurn(player);
      await tapOnce(player);
      // Only the fees are compared, so a prize from the last game would not matter.
      const fees = await bookings(house, mobile, 'fee');
      assert.deepEqual(fees, ['fee -10', 'fee -25', 'fee -10']);
    },
  },
  {
    name: 'while the link is gone nothing is joined; once it is back the search begins',
    async run(house) {
      const mobile = '9000000046';
      const value = { common: { gameLobby: { ...PATIENT_LOBBY, maxConsecutivePingMisses: 2 } } };
      await house.control('file', { path: 'app/appConfig.json', value });
      await house.control('matchmaking', { computersAfter: null });
      const player = await lobby(house, mobile);
      // The link is cut only after the lobby has opened, since lobby() needs a working start.
      await house.control('lobbySocket', { pingDelay: -1 });
      await player.press('Play for ₹10');
      await player.press('Retry');
      await player.see('Trying to connect');
      // No lines are given, so nothing may have been booked while the app is still trying to
      // connect.
      await booked(house, mobile);
      await house.control('lobbySocket', { pingDelay: 20 });
      // The search begins without another press on Play, and costs one fee.
      await player.see('Matching...');
      await booked(house, mobile, 'fee -10');
    },
  },
  {
    name: 'a fee that was promised back comes back, also when a match was found and he plays on',
    async run(house) {
      const mobile = '9000000047';
      const gameLobby = { ...PATIENT_LOBBY, afterJoinApiReconnTimer: 1 };
      const value = { common: { gameLobby } };
      await house.control('file', { path: 'app/appConfig.json', value });
      await house.control('matchmaking', { computersAfter: null });
      const player = await lobby(house, mobile);
      await player.page.getByText('4 Player').first().waitFor();
      // nth() counts from zero, so this is the second button with that label. The wait above makes
      // sure that the battles for four are listed by then.
      await player.page.getByLabel('Play for ₹25').nth(1).click();
      await player.see('Matching...');
      // The picture has to be fetched while there is still a line, because it is needed after the
      // cable is pulled.
      await player.page.waitForFunction(() =>
        performance.getEntriesByType('resource').some(({ name }) => name.includes('popupTip')),
      );
      player.cable.pull();
      await player.see('Your buy-in will be refunded');
      const tip = player.page.locator('img[src*="popupTip"]');
      // decode() rejects if the picture cannot be shown, so this proves that it is usable without
      // a line.
      await tip.evaluate((picture: HTMLImageElement) => picture.decode());
      // A match is found while the player is cut off and has already been promised his money.
      await house.control('endSearch', { mobile });
      player.cable.plugIn();
      // The search is over for him, as the new line has it.
      await player.see('Loading ...');
      await player.press('Go to lobby');
      await player.press('Play for ₹10');
      // As long as that match is not called off, a new search is refused rather than charged.
      await player.see('Your last match is still being called off.');
      await player.page.reload();
      await player.see('All Battles');

      await house.control('endGame', { mobile, outcome: 'cancelled' });
      await player.see(FULL);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      // The refund stands before the next fee: the first game was settled before he could pay for
      // another.
      await booked(house, mobile, 'fee -25', 'refund 25', 'fee -10');
    },
  },
  {
    name: 'nobody pays more of his cash than he has confirmed, in a battle or a league',
    async run(house) {
      const mobile = '9000000051';
      await house.control('matchmaking', { computersAfter: null });
      // This phone is opened without knowsRules, so the rules appear between the confirmation and
      // the search.
      const player = await house.phone({ signedIn: mobile });
      await player.press('Play for ₹50');
      await player.see('₹5 Saved!');
      // The control adds to the wallet, so the difference is passed to arrive at exactly 3
      // credits. With 5 held, that would be -2.
      await house.control('money', { mobile, credits: 3 - (await creditsOf(house, mobile)) });
      await player.press('Play Now');
      // He agreed to ₹45 of cash and ₹5 of credits. With 3 credits left the cash part would be
      // ₹47, so he must be asked again.
      await player.see('₹3 Saved!');
      await player.press('Play Now');
      // More of them go while he reads the rules, and the rest before he searches again.
      await player.see('Every step is a point');
      await house.control('money', { mobile, credits: -1 });
      await player.press('Start Searching');
      await player.see('₹2 Saved!');
      await player.press('Play Now');
      await player.see('Matching...');
      // The 2 credits that he confirmed last have been used, which leaves ₹48 in cash for the fee
      // of 50.
      assert.equal(await creditsOf(house, mobile), 0);
      await house.control('endSearch', { mobile, outcome: 'nobody' });
      await player.see('No players found');
      // The failed search has given the 2 credits back. Taking them away makes Retry dearer in
      // cash, so it has to ask before it searches.
      await house.control('money', { mobile, credits: -2 });
      await player.press('Retry');
      await player.see('Confirm Payment');
      await player.press('Close dialog');
      await player.see('All Battles');
      await house.control('money', { mobile, credits: 2 });

      // These go while his entry is on its way.
      const { id } = await house.control<{ id: number }>('league', {
        state: 'LEADERBOARD_STARTED',
      });
      await house.control('leagueEntry', { id, mobile, scores: [1, 2, 3] });
      // Encoding keeps the question mark and equals sign of the inner link from being read as part
      // of the outer address.
      const link = encodeURIComponent(`raratarvine://app/leaderboard?id=${id}`);
      await player.page.goto(new URL(`/?link=${link}`, player.page.url()).href);
      await player.pressLast('Re-join for ₹20');
      await player.see('Re-join League');
      // The same label is pressed twice: first on the league's page, then in the dialog that this
      // has opened.
      await player.pressLast('Re-join for ₹20');
      await player.see('₹2 Saved!');
      // The delay is far longer than the walk, so the entry stays under way until "heal" lets it
      // go.
      await house.control('fail', { path: JOIN_LEAGUE, late: true, delay: 600_000 });
      await Promise.all([
        player.page.waitForRequest((request) => request.url().endsWith(JOIN_LEAGUE)),
        player.press('Join Now'),
      ]);
      // The order matters: the request has left with ₹2 of credits confirmed, then the credits
      // vanish, and only then may the server handle it.
      await house.control('money', { mobile, credits: -2 });
      await house.control('heal');
      await player.see('This entry takes ₹20 of your cash now');
      // There is no "fee -20", so the entry was not paid with ₹20 of cash when he had agreed to
      // ₹18.
      assert.deepEqual(await bookings(house, mobile, 'fee'), ['fee -50', 'fee -30']);
    },
  },
  {
    name: 'who closes a question while his wallet is asked pays nothing, and a fee needs a yes',
    async run(house) {
      const mobile = '9000000052';
      await house.control('matchmaking', { computersAfter: null });
      const player = await house.phone({ signedIn: mobile });
      // Holds back the wallet calls, up to 99 of them, so that a question stays undecided until
      // "heal". That leaves time to close it.
      const slowDown = () =>
        house.control('fail', { path: WALLET, times: 99, late: true, delay: 600_000 });
      // The held answers are released only when the lobby is on screen. A late answer must not
      // start a search for a question that has been closed.
      const staysInLobby = async () => {
        await player.see('All Battles');
        await house.control('heal');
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
      // This time the wallet is slow only after the payment is confirmed, so the wait falls on the
      // rules instead.
      await slowDown();
      await player.press('Start Searching');
      await player.press('Close');
      await staysInLobby();

      await player.press('Play for ₹50');
      await player.press('Play Now');
      // The rules come up again, because the last attempt was closed before a search began. After
      // this search they no longer appear.
      await player.press('Start Searching');
      await player.see('Matching...');
      await house.control('endSearch', { mobile, outcome: 'nobody' });
      await player.see('No players found');
      // The third place where the wallet is asked is Retry after a search without opponents.
      await slowDown();
      await player.press('Retry');
      await player.press('Exit');
      await staysInLobby();
      // Of the four tries only the one that reached "Matching..." has left a fee, and its refund.
      await booked(house, mobile, 'fee -50', 'refund 50');

      await player.press('Play for ₹50');
      await player.press('Play Now');
      await player.see('Matching...');
      await house.control('endSearch', { mobile, outcome: 'nobody' });
      await player.see('No players found');
      // Without a delay the calls fail at once, so Retry must report an error and not search with
      // an unknown balance.
      await house.control('fail', { path: WALLET, times: 99 });
      await player.press('Retry');
      await player.see('Something went wrong. Please retry');
      await house.control('heal');
      await slowDown();
      await player.press('Retry');
      // The Escape key must drop the pending question just as the buttons do.
      await player.page.keyboard.press('Escape');
      await staysInLobby();
      // The second pair belongs to the search just before. Neither the failed Retry nor the one
      // that was closed has added a fee.
      await booked(house, mobile, 'fee -50', 'refund 50', 'fee -50', 'refund 50');
    },
  },
];
