/*
 * Follows a referral from the invitation to the reward, on the phones of both players and in the
 * wallet of the backend. A code consists of "rara" and the user id of the inviter, so the tests
 * sign a host in first to learn the id and then build codes from it. Reloads, a lost reply and a
 * failed refresh are placed in the middle of the steps, to check that the app keeps the invitation
 * and the content it had.
 */
import assert from 'node:assert/strict';
import { awaitTurn, eventually, leaveTable, makeGamesShort, walletChanges } from './game';
import type { EndToEndTest } from './run';
import { enterCode, inviteFrom, signUp } from './signUp';

export const tests: EndToEndTest[] = [
  {
    name: 'an invited friend and the inviter are each rewarded once after the friend’s first battle',
    async run(environment) {
      await makeGamesShort(environment, 1);
      const [host, guest] = ['9000000171', '9000000172'] as const;
      const inviter = await environment.phone({ signedIn: host, knowsRules: true });
      // The path from the invitation is the link between the two accounts. The friend's sign-up
      // opens the app with it.
      const path = await inviteFrom(inviter);
      const friend = await signUp(environment, guest, { path, knowsRules: true });

      await friend.see('All Battles');
      // The friend may already have a referral reward from the sign-up, so the later check counts
      // from here.
      const before = await walletChanges(environment, guest, 'referral');
      await friend.press('Play for ₹25');
      await awaitTurn(friend);
      // Leaving the table is enough to finish the first battle, so it needn't be played to the
      // end.
      await leaveTable(friend);
      // The rewards may be booked a moment after the battle ends, so both lists are read again
      // until they match.
      await eventually(async () => {
        assert.deepEqual(await walletChanges(environment, host, 'referral'), ['referral 20']);
        assert.equal(
          (await walletChanges(environment, guest, 'referral')).length,
          before.length + 1,
        );
      });

      await inviter.press('My Earnings');
      await inviter.press('Explore Player0172');
      await inviter.see('You won 20');
      await inviter.see('₹25 played so far');
      await inviter.pressLast('Close');
      // The totals below have to come from a fresh load, not from what the page has shown so far.
      await inviter.page.reload();
      await inviter.press('Referral');
      await inviter.page.getByLabel('Total Referral 1').waitFor();
      await inviter.page.getByLabel('Total Earnings 20.00 discount credits').waitFor();
    },
  },
  {
    name: 'unknown and own referral codes are refused, and a valid one works despite a lost reply',
    async run(environment) {
      // Creates the account whose id makes the valid code. No phone is needed for it.
      const { userId } = await environment.control<{ userId: number }>('signIn', {
        mobile: '9000000173',
      });
      const player = await signUp(environment, '9000000174', { knowsRules: true });
      const enter = async (code: string) => {
        await player.page.getByTestId('referral-input').fill(code);
        await player.press('Apply');
      };
      await enter('nobody1');
      await player.see('Invalid referral code');
      // Relies on ids being given out in sequence: the player signed up right after the host, so
      // no other account may be created between the two.
      await enter(`rara${userId + 1}`);
      await player.see('You cannot use your own referral code');
      await enter(`rara${userId}`);
      // The reply to the first attempt is lost, so the app shows an error. The second press of
      // "Continue" has to lead on all the same.
      await player.dropReplies(/\/referralAttach$/, 1);
      await player.press('Continue');
      await player.see('Something went wrong. Try again');
      await player.press('Continue');
      await player.press('Referral');
      await player.press('My Earnings');
      // The name belongs to the first account, so the code was attached to the right inviter.
      await player.see('Referred by Player0173');
    },
  },
  {
    name: 'a restart during the sign-up keeps the invitation and the question for a referral code',
    async run(environment) {
      const [host, invited, asked] = ['9000000176', '9000000177', '9000000178'] as const;
      const { userId } = await environment.control<{ userId: number }>('signIn', { mobile: host });
      const path = `/login?reco=rara${userId}`;
      const friend = await environment.phone({ path });
      await friend.see('Referral Code Applied!');
      // Reloaded before the number is typed, so the invitation has to survive without an account.
      await friend.page.reload();
      await friend.see('Referral Code Applied!');
      await friend.type('Mobile number', invited);
      await friend.press('Get Started');
      await enterCode(environment, friend, invited);
      await friend.see('All Battles');

      const player = await signUp(environment, asked);
      // The question has to be on the screen before the reload, or the test would not show that it
      // comes back.
      await player.page.getByTestId('referral-input').waitFor();
      await player.page.reload();
      await player.page.getByTestId('referral-input').fill(`rara${userId}`);
      await player.press('Apply');
      await player.press('Continue');
      await player.see('All Battles');
      // Once the question is answered, another start must go to the lobby directly.
      await player.page.reload();
      await player.see('All Battles');
    },
  },
  {
    name: 'after a failed refresh the referral page shows its old content while it loads again',
    async run(environment) {
      // The functions are taken out of the player and called on their own, so they have to work
      // without it as "this".
      const { page, press, see } = await environment.phone({ signedIn: '9000000175' });
      await press('Referral');
      await see('Referral Rewards');
      // Several failures in a row, so that repeated attempts of the app fail too.
      await environment.control('fail', { path: 'api/referral/summary', times: 9 });
      await page.mouse.move(180, 300);
      await page.mouse.down();
      // Pulls the page down by 120 pixels to refresh it. The steps send moves in between, as a
      // finger would, instead of a single jump.
      await page.mouse.move(180, 420, { steps: 5 });
      await page.mouse.up();
      await see("Couldn't load content");
      // Ends the failures that are left over before the delay is set for the same path.
      await environment.control('heal');
      await environment.control('fail', {
        path: 'api/referral/summary',
        late: true,
        delay: 60_000,
      });
      // On a busy machine the connection may be renewed. Then the app retries by itself.
      await page
        .getByText('Retry')
        .click({ timeout: 3000 })
        .catch(() => {});
      // The new reply is held back for a minute, so what appears here is the content from the
      // first load.
      await see('Referral Rewards');
    },
  },
];
