/*
 * Tests what stands between pressing play and a paid game: access to the location, the state the
 * player is in, and accepted policies. Most tests go through `pressPlay`, which opens a phone and
 * makes the first attempt, then read the notice and try again. The wallet shows whether an attempt
 * got through, since the fee is charged on joining.
 */
import assert from 'node:assert/strict';
import { eventually, expectAbsent, expectWalletChanges } from './game';
import type { EndToEndTest } from './run';
import type { TestEnvironment } from './testEnvironment';

/**
 * Null stands for a phone that has not allowed access yet. Leaving the argument out gives one that
 * can join without being asked.
 */
async function pressPlay(environment: TestEnvironment, mobile: string, location?: null) {
  // No computer player takes the other seat, so a successful join stays at "Matching..." long
  // enough to be seen.
  await environment.control('matchmaking', { computersAfter: null });
  const player = await environment.phone({ signedIn: mobile, knowsRules: true, location });
  await player.press('Play for ₹10');
  return player;
}

export const tests: EndToEndTest[] = [
  {
    name: 'a player can play for money only after allowing access to the location',
    async run(environment) {
      const mobile = '9000000061';
      const player = await pressPlay(environment, mobile, null);
      await player.see('Allow Location Access');
      await player.pressLast('Close');
      // Closing the notice must not count as consent, so the second press has to bring it up
      // again.
      await player.press('Play for ₹10');
      await player.see('Allow Location Access');
      await expectWalletChanges(environment, mobile);

      // The position is set before access is granted, so that it is there as soon as the app may
      // read it.
      await player.context.setGeolocation({ latitude: 12.97, longitude: 77.59 });
      await player.context.grantPermissions(['geolocation']);
      await player.press('ALLOW PERMISSION');
      await player.see('Matching...');
      await expectWalletChanges(environment, mobile, 'fee -10');
    },
  },
  {
    name: 'players in a restricted state cannot join, even after a reload or with a false location on the phone',
    async run(environment) {
      const mobile = '9000000062';
      await environment.control('signIn', { mobile });
      // The state is set on the server before the phone opens, because `pressPlay` already makes
      // the first attempt.
      await environment.control('location', { mobile, state: 'Assam' });
      const player = await pressPlay(environment, mobile);
      const why = 'Cash games are not allowed in your state as per govt policies';
      await player.see(why);
      await player.see('Assam (Identified by GPS).');
      await player.pressLast('Close');
      await player.press('Play for ₹10');
      await player.see(why);
      // The notice must not depend on the list of restricted states, which fails to load here.
      await player.dropReplies(/LocationConfig/);
      await player.page.reload();
      await player.press('Play for ₹10');
      await player.see(why);

      // If the phone has stored another location, the app sends the join, and the server refuses
      // it.
      await player.page.evaluate(() => {
        // The current time makes the stored location look freshly fetched, so that the app has
        // reason to rely on it.
        const stored = { blockType: 'none', state: 'Goa', locationFetchedTime: Date.now() };
        localStorage.setItem('preference:LOCATION_DETAIL', JSON.stringify(stored));
      });
      await player.page.reload();
      await player.press('Play for ₹10');
      // This wording differs from the app's own notice above, which shows that the refusal came
      // from the server.
      await player.see('Cash games are not allowed where you are');
      await expectWalletChanges(environment, mobile);
    },
  },
  {
    name: 'a location check that fails does not block the player, and can be repeated',
    async run(environment) {
      const mobile = '9000000063';
      await environment.control('fail', { path: 'api/user/locationV2' });
      const player = await pressPlay(environment, mobile);
      await player.see('Something went wrong while fetching your location.');
      // `count` does not wait, so it comes after the error message is visible. A failed check must
      // not be presented as a ban.
      assert.equal(await player.page.getByText(/not allowed/).count(), 0);
      // No "heal" is sent before this, so the retry works only because the failure does not last
      // beyond the first check.
      await player.press('Retry');
      await player.see('Matching...');
    },
  },
  {
    name: 'new policies are shown until the player has accepted them',
    async run(environment) {
      const mobile = '9000000064';
      const settings = { popup_enabled: true, popup_restricted_routes: ['GameTable'] };
      await environment.control('config', {
        name: 'policyUpdatesPlatform_config',
        value: { CASUAL: { ...settings, interval_wait_time: 500, num_of_accept_retry: 1 } },
      });
      const player = await environment.phone({ signedIn: mobile });
      await player.see('we have updated the following platform policies');
      await player.press('Continue');
      await player.find('Continue').waitFor({ state: 'hidden' });
      // The reload has to wait until the server has recorded both versions, or the policies could
      // rightly be shown again.
      await eventually(async () =>
        assert.deepEqual(await environment.control('consents', { mobile }), ['1.2', '2.3']),
      );
      await player.page.reload();
      await player.see('All Battles');
      await expectAbsent(player.find('Continue'));
    },
  },
];
