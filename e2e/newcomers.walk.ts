/*
 * Walks newcomers and restricted players through the web app, from sign-up to logout, and checks
 * the screens and the money booked. `house` steers the backend, while the helpers of `player`
 * press and read the page. The order matters: a backend command comes before the step that should
 * feel its effect, and a check for absence comes after a wait for the page itself. `bookings`
 * returns lines of text, which the walks compare exactly.
 */
import assert from 'node:assert/strict';
import {
  AFTER_GAME,
  awaitTurn,
  bookings,
  leaveTable,
  playQuickly,
  playToTheEnd,
  staysAway,
} from './game';
import { MUMBAI, type Player } from './kit';
import type { Walk } from './run';
import { inviteFrom, signUp } from './signUp';

const HOUR = 3_600_000;

/**
 * Returns right after the last press. The reply differs by walk, either a question to confirm or
 * an error, so each caller waits for its own.
 */
const sendPan = async (player: Player) => {
  await player.type('PAN', 'BQTPM4821K');
  await player.page.getByRole('checkbox').setChecked(true);
  await player.press('Check my PAN');
};

export const walks: Walk[] = [
  {
    name: 'a newcomer is left in peace until his first game is over, then meets one thing at each return',
    async run(house) {
      const mobile = '9000000514';
      await house.control('evening', { isTold: true, delay: 0 });
      await playQuickly(house, 20);
      const player = await signUp(house, mobile, { knowsRules: true });
      const { page, press, pressLast, see } = player;
      await press('Skip');
      // Matches labels such as "Gold League", but not "Close league", whose second word is in
      // lower case.
      const league = page.getByLabel(/^\w+ League$/);
      const introduction = page.getByText('RARA ZORVAK');
      // A union of three locators, so one call to `staysAway` fails for whichever offer shows up.
      const tiles = league.or(introduction).or(page.getByLabel('Close the contest'));
      // One full round: start a free game, win it by command and leave the result page. The walk
      // runs it twice, because each return should bring one offer: first the league, then the
      // introduction.
      const playAndReturn = async () => {
        await press('Play for FREE');
        await awaitTurn(player);
        await house.control('endGame', { mobile, outcome: 'won' });
        await press(AFTER_GAME);
      };
      // The home page must be there first, or the offers would be absent merely because nothing
      // has loaded.
      await see('All Battles');
      await staysAway(tiles);

      await playAndReturn();
      await league.waitFor();
      // Checks at once, without waiting, that the introduction did not come together with the
      // league.
      assert.equal(await introduction.count(), 0);
      await press('Close league');
      await playAndReturn();
      await introduction.waitFor();
      await pressLast('Close');
      // The introduction has to be gone before the next check, which covers it as well and would
      // otherwise still find it.
      await introduction.waitFor({ state: 'detached' });
      await staysAway(tiles);
    },
  },
  {
    name: 'a newcomer follows a friend’s link and finds all that there is',
    async run(house) {
      const mobile = '9000000511';
      await playQuickly(house, 1);
      const inviter = await house.phone({ signedIn: '9000000512', knowsRules: true });
      const path = await inviteFrom(inviter);
      // With no place given at sign-up, the ₹1000 game below has to ask for the location.
      const player = await signUp(house, mobile, { path, place: null });
      const { context, press, pressLast, see, miss } = player;
      await press('Play for FREE');
      await press('Start Searching');
      await playToTheEnd(player);
      await house.control('money', { mobile, deposit: 500 });
      await press(AFTER_GAME);

      // Marks the starting point: the deposit and the free game come before it and are cut off
      // later.
      const before = await bookings(house, mobile);
      await press('Play for ₹1000');
      await see('Allow Location Access');
      // Position first, permission second. In the other order the app could ask while no position
      // is set.
      await context.setGeolocation(MUMBAI);
      await context.grantPermissions(['geolocation']);
      await press('ALLOW PERMISSION');
      await awaitTurn(player);
      await house.control('endGame', { mobile, outcome: 'won' });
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
      const { id } = await house.control<{ id: number }>('league', {
        state: 'LEADERBOARD_STARTED',
      });
      // Uses the id that the backend has just returned, so the tile shows the league made for this
      // walk.
      await house.control('leagueTile', { ids: [id] });
      await press(/^\w+ League$/);
      await pressLast('Join for ₹30');
      await see('joined the League');
      await pressLast('Close');
      await pressLast('Back');

      await press('Earn Cash');
      await press('Claim Reward');
      await see('successfully claimed');
      await miss('successfully claimed');
      // Assumes that bookings are only added at the end. If `before` has three lines, the slice
      // starts with the fourth.
      const since = (await bookings(house, mobile)).slice(before.length);
      // Lines that start with "referral" are left out, since the player came through an invitation
      // and the walk does not check its rewards.
      const own = since.filter((line) => !line.startsWith('referral'));
      // Order counts as well as amounts. The ₹10 game has a fee but no prize, because the player
      // leaves the table.
      assert.deepEqual(own, ['fee -1000', 'prize 1800', 'fee -10', 'fee -30', 'mission 5']);

      await pressLast('Home');
      await press('Open menu');
      await press('Logout');
      await see('Get Started');
    },
  },
  {
    name: 'one whom the law keeps out always learns why, and pays nothing',
    async run(house) {
      const mobile = '9000000513';
      await house.control('matchmaking', { computersAfter: null });
      await house.control('signIn', { mobile });
      await house.control('place', { mobile, state: 'Assam' });
      const player = await house.phone({ signedIn: mobile, knowsRules: true });
      const { press, pressLast, see, page } = player;
      await press('Play for ₹10');
      await see('Cash games are not allowed in your state as per govt policies');
      await pressLast('Close');

      // The same command without a state ends the ban, and the reload lets the app start under the
      // new conditions.
      await house.control('place', { mobile });
      await page.reload();
      const reply = { cumulativeWinningKycPopup: true, userTotalWinningAmount: 1200 };
      // Replaces the backend's reply to this one call. It has to be in place before the press,
      // which then leads to the PAN form.
      await house.control('reply', { call: 'cumulativeBuyInStatus', reply });
      await press('Play for ₹10');
      await see('Enter your PAN');
      await house.control('kycNext', { is: 'taken' });
      await sendPan(player);
      await see('Another player uses this number. Please enter your own.');
      // An empty list shows that both attempts ended before any fee was booked.
      assert.deepEqual(await bookings(house, mobile), []);
    },
  },
  {
    name: 'past his own time limit a player is told so once a day, and plays on',
    async run(house) {
      await playQuickly(house, 20);
      const player = await house.phone({ signedIn: '9000000515', knowsRules: true });
      const { page, press, see } = player;
      await see('All Battles');
      // Runs inside the page, where `HOUR` does not exist, so the finished values are handed over.
      // Three hours played against a limit of two puts the player past it, and the current time
      // makes the record count for today.
      await page.evaluate(
        (timeLimit) =>
          localStorage.setItem('preference:RESPONSIBLE_GAMING_DATA', JSON.stringify({ timeLimit })),
        { limit: 2, totalPlayTime: 3 * HOUR, lastTimeStamp: Date.now() },
      );
      await page.reload();
      const notice = 'You have reached your daily time limit of 2 hours.';
      await see(notice);
      await press('Okay');
      await press('Play for ₹10');
      await awaitTurn(player);
      await leaveTable(player);
      await see('All Battles');
      // Checked only after a whole game and the return home, where a repeated notice could show
      // up.
      await staysAway(page.getByText(notice));
    },
  },
];
