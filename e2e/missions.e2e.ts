/*
 * These browser tests cover mission rewards, the stories and the banners, each as an entry in the
 * exported list with its own mobile number, so that no test meets another's wallet. The steps go
 * through the screen, while environment.control disturbs the backend or moves its clock. The two
 * reward tests finish by comparing walletChanges with the expected list, because a success message
 * alone would not show that the reward was paid just once.
 */
import assert from 'node:assert/strict';
import { awaitTurn, leaveTable, makeGamesShort, walletChanges } from './game';
import type { EndToEndTest } from './run';

export const tests: EndToEndTest[] = [
  {
    name: 'the reward of a mission that a battle has completed can be claimed only once',
    builds: ['web', 'free'],
    async run(environment) {
      await makeGamesShort(environment, 1);
      const mobile = '9000000211';
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.page
        .getByLabel(/^Play for (free|₹10)$/i)
        .first()
        .click();
      await awaitTurn(player);
      await leaveTable(player);
      await player.pressLast('View all missions');
      await player.see('Total Earned');
      // The second window has to load its missions before the first one claims, or it would no
      // longer offer the reward.
      const other = await player.openWindow();
      await other.pressLast('View all missions');
      await other.see('Total Earned');

      const claim = player.page.getByLabel('Claim Reward').last();
      // Both clicks of the double click hit the same button, so the app must cope with a second
      // claim straight after the first.
      await claim.dblclick();
      await player.see('successfully claimed');
      await player.page.getByLabel('Total Earned 5.00 discount credits').waitFor();
      await environment.control('fail', { path: 'api/mission/reward', late: true, delay: 1500 });
      // Back follows at once, while the delayed reward call is still under way. The message must
      // then appear although the page with the button has been left.
      await other.pressLast('Claim Reward');
      await other.pressLast('Back');
      await other.see('successfully claimed');
      // The whole list is compared: a second payment would add another "mission 5", and a missing
      // one would leave the list empty.
      assert.deepEqual(await walletChanges(environment, mobile, 'mission'), ['mission 5']);

      // The bottom sheet closes automatically.
      await player.waitUntilGone('successfully claimed');
      await player.press('Completed');
      await player.see('You won 5');
    },
  },
  {
    name: 'the reward for entering a name is paid once, despite a lost reply and a claim on a second phone',
    async run(environment) {
      const mobile = '9000000212';
      const player = await environment.phone({ signedIn: mobile });
      await player.press('Earn Cash');
      await player.pressLast('View all');
      await player.pressLast('Update');
      await player.type('Name', 'Asha');
      await player.page.getByText('Update Profile', { exact: true }).last().click();
      await player.waitUntilGone('Update Profile');
      await player.pressLast('Back');

      const other = await environment.phone({ signedIn: mobile });
      await other.press('Earn Cash');
      // Locators look up their element only when used, so they can be made before the buttons are
      // there.
      const claims = [player, other].map(({ page }) => page.getByLabel('Claim Reward').first());
      for (const claim of claims) {
        // Both phones must show the button before either claims. Otherwise the second could load
        // the missions after the payment and have nothing to press.
        await claim.waitFor();
      }
      // One reply to a claim is lost, yet this phone must still report success.
      await player.dropReplies(/\/api\/mission\/reward\//, 1);
      await claims[0]?.click();
      await player.see('successfully claimed');
      await environment.control('clock', { move: 60_000 });
      await claims[1]?.click();
      await other.see('Reward already claimed');
      for (const claim of claims) {
        // The locator means the first match at any time, so it counts as detached only when no
        // such button is left on that phone.
        await claim.waitFor({ state: 'detached' });
      }
      assert.deepEqual(await walletChanges(environment, mobile, 'mission'), ['mission 5']);
    },
  },
  {
    name: 'stories advance by themselves and by taps, and close after the last one',
    async run(environment) {
      const player = await environment.phone({ signedIn: '9000000213' });
      await player.press('Earn Cash');
      await player.pressLast('How to win');
      const story = (number: number) => player.page.getByLabel(`Story ${number} of 3`).waitFor();
      await story(1);
      await player.press('Next story');
      await story(2);
      await player.press('Previous story');
      await story(1);
      // Nothing is pressed between story 1 and story 2 here, so this wait passes only if the story
      // advances by itself.
      await story(2);
      await player.press('Next story');
      await story(3);
      await player.press('Next story');
      await player.page.getByLabel(/^Story/).waitFor({ state: 'detached' });
      await player.see(/^Missions \(/);
    },
  },
  {
    name: 'each banner opens its page',
    async run(environment) {
      const player = await environment.phone({ signedIn: '9000000214' });
      // The methods are called without their object below, so they must not depend on "this".
      const { page, press, pressLast, see, context } = player;
      await press('Earn Cash');
      await pressLast('New missions');
      await see('New this month');
      await press('See missions');
      await see('Total Earned');
      await pressLast('Back');
      await pressLast('Close');

      // The wait has to begin before the press, or the new page could open unnoticed.
      const opened = context.waitForEvent('page');
      await pressLast('Fair play');
      await (await opened).waitForURL(/fair-play-policy/);
      await page.bringToFront();

      await pressLast('Bring a friend');
      await see('Total Referral');
      await press('Home');
      await see('All Battles');
      // The banners above the battles change automatically. "New missions" is one of them too.
      await page.getByLabel('New missions').first().waitFor();
    },
  },
];
