/*
 * Takes first-time and restricted players through the web app and checks both what they see and
 * what they pay. Each test prepares the backend with `environment.control`, then acts through the
 * helpers of one player, such as `press` and `see`. A command that shapes a screen has to run
 * before the press that leads there. Tests about money compare the lines of `walletChanges` as
 * text, in the order of booking. No two tests share a mobile number.
 */
import assert from 'node:assert/strict';
import {
  AFTER_GAME,
  awaitTurn,
  expectAbsent,
  leaveTable,
  makeGamesShort,
  playToTheEnd,
  walletChanges,
} from './game';
import type { EndToEndTest } from './run';
import { inviteFrom, signUp } from './signUp';
import { MUMBAI, type Player } from './testEnvironment';

const HOUR_MS = 3_600_000;

/**
 * Submits the form but does not wait for an outcome, so the caller has to. One test goes on to
 * confirm the name, the other expects a refusal.
 */
const sendPan = async (player: Player) => {
  await player.type('PAN', 'BQTPM4821K');
  await player.page.getByRole('checkbox').setChecked(true);
  await player.press('Check my PAN');
};

export const tests: EndToEndTest[] = [
  {
    name: 'a new player sees no offers before the first game is over, and then one after each game',
    async run(environment) {
      const mobile = '9000000514';
      // `openBackend` turns announcements off. With them off, finding no offers before the first
      // game would prove less.
      await environment.control('announcements', { isTold: true, delay: 0 });
      await makeGamesShort(environment, 20);
      const player = await signUp(environment, mobile, { knowsRules: true });
      const { page, press, pressLast, see } = player;
      await press('Skip');
      // The pattern is anchored and case-sensitive: one word, a space, then "League". The button
      // "Close league" therefore does not match.
      const league = page.getByLabel(/^\w+ League$/);
      const introduction = page.getByText('RARA ZORVAK');
      // Matches as soon as one of the three offers is on the page, so a single absence check
      // covers them all.
      const tiles = league.or(introduction).or(page.getByLabel('Close the contest'));
      const playAndReturn = async () => {
        await press('Play for FREE');
        await awaitTurn(player);
        // The backend ends the game with a win instead of the test playing it out. `awaitTurn`
        // comes first, so that a game is running when the command arrives.
        await environment.control('endGame', { mobile, outcome: 'won' });
        await press(AFTER_GAME);
      };
      // Without this wait, the absence check could pass on a page that is still loading.
      await see('All Battles');
      await expectAbsent(tiles);

      await playAndReturn();
      await league.waitFor();
      // `count` does not wait. It says something only because the league has already appeared by
      // now.
      assert.equal(await introduction.count(), 0);
      await press('Close league');
      await playAndReturn();
      await introduction.waitFor();
      await pressLast('Close');
      await introduction.waitFor({ state: 'detached' });
      await expectAbsent(tiles);
    },
  },
  {
    name: 'a new player can use an invitation, play, enter the PAN, join a league and claim a mission',
    async run(environment) {
      const mobile = '9000000511';
      await makeGamesShort(environment, 1);
      const inviter = await environment.phone({ signedIn: '9000000512', knowsRules: true });
      const path = await inviteFrom(inviter);
      // Signing up without a location makes the first cash game ask for it below.
      const player = await signUp(environment, mobile, { path, location: null });
      const { context, press, pressLast, see, waitUntilGone } = player;
      await press('Play for FREE');
      await press('Start Searching');
      await playToTheEnd(player);
      await environment.control('money', { mobile, deposit: 500 });
      await press(AFTER_GAME);

      // Read after the free game and the deposit, so that neither is part of the comparison at the
      // end.
      const before = await walletChanges(environment, mobile);
      await press('Play for ₹1000');
      await see('Allow Location Access');
      // The position is set before the permission is granted, so that it is already there when the
      // app may ask for it.
      await context.setGeolocation(MUMBAI);
      await context.grantPermissions(['geolocation']);
      await press('ALLOW PERMISSION');
      await awaitTurn(player);
      await environment.control('endGame', { mobile, outcome: 'won' });
      await see('Congratulations!');
      await pressLast('No');
      await press(AFTER_GAME);

      await press('Play for ₹10');
      await see('Enter your PAN');
      await sendPan(player);
      await press('Yes, this is me');
      await press('Play now');
      await awaitTurn(player);
      await leaveTable(player);

      await see('All Battles');
      // The new league's id is needed for the next command, which puts that league on the home
      // page's tile.
      const { id } = await environment.control<{ id: number }>('league', {
        state: 'LEADERBOARD_STARTED',
      });
      await environment.control('leagueTile', { ids: [id] });
      await press(/^\w+ League$/);
      await pressLast('Join for ₹30');
      await see('joined the League');
      await pressLast('Close');
      await pressLast('Back');

      await press('Earn Cash');
      await press('Claim Reward');
      await see('successfully claimed');
      await waitUntilGone('successfully claimed');
      // New lines are expected at the end of the list, so cutting off the earlier ones leaves what
      // happened since `before`.
      const since = (await walletChanges(environment, mobile)).slice(before.length);
      const own = since.filter((line) => !line.startsWith('referral'));
      // One line per step above: the ₹1000 game and its prize, the ₹10 game that was left without
      // a prize, the league and the mission. Together they make 1800 - 1000 - 10 - 30 + 5 = 765.
      assert.deepEqual(own, ['fee -1000', 'prize 1800', 'fee -10', 'fee -30', 'mission 5']);

      await pressLast('Home');
      await press('Open menu');
      await press('Logout');
      await see('Get Started');
    },
  },
  {
    name: 'a player who may not play for money is told the reason and pays nothing',
    async run(environment) {
      const mobile = '9000000513';
      await environment.control('matchmaking', { computersAfter: null });
      await environment.control('signIn', { mobile });
      await environment.control('location', { mobile, state: 'Assam' });
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      const { press, pressLast, see, page } = player;
      await press('Play for ₹10');
      await see('Cash games are not allowed in your state as per govt policies');
      await pressLast('Close');

      // Leaving out `state` lifts the restriction: the same press now leads to the PAN form
      // instead of the refusal.
      await environment.control('location', { mobile });
      await page.reload();
      const reply = { cumulativeWinningKycPopup: true, userTotalWinningAmount: 1200 };
      await environment.control('reply', { call: 'cumulativeBuyInStatus', reply });
      await press('Play for ₹10');
      await see('Enter your PAN');
      // Has to be set before the PAN is sent, because it decides the answer to that check.
      await environment.control('kycNext', { is: 'taken' });
      await sendPan(player);
      await see('Another player uses this number. Please enter your own.');
      // Neither the refused game nor the rejected PAN may leave a line, not even a fee that is
      // paid back later.
      assert.deepEqual(await walletChanges(environment, mobile), []);
    },
  },
  {
    name: 'a player who exceeds the daily time limit is told once, and can play on',
    async run(environment) {
      await makeGamesShort(environment, 20);
      const player = await environment.phone({ signedIn: '9000000515', knowsRules: true });
      const { page, press, see } = player;
      await see('All Battles');
      // The function runs in the browser and cannot see this module's constants, so the values are
      // passed as an argument. The limit is in hours and the play time in milliseconds: 3 *
      // 3,600,000 = 10,800,000 exceeds a limit of 2 hours.
      await page.evaluate(
        (timeLimit) =>
          localStorage.setItem('preference:RESPONSIBLE_GAMING_DATA', JSON.stringify({ timeLimit })),
        { limit: 2, totalPlayTime: 3 * HOUR_MS, lastTimeStamp: Date.now() },
      );
      // The app has to start again to find the stored play time.
      await page.reload();
      const warning = 'You have reached your daily time limit of 2 hours.';
      await see(warning);
      await press('Okay');
      await press('Play for ₹10');
      await awaitTurn(player);
      await leaveTable(player);
      await see('All Battles');
      await expectAbsent(page.getByText(warning));
    },
  },
];
