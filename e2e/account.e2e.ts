/*
 * Tests what players see of their own account: finished games, profile, display name, the menu and
 * the deletion of the account. Each test opens a phone with a mobile number that no other test
 * here uses, so balances and names don't mix. `environment.control` changes the backend, and has
 * to be called before the press whose request should meet the change.
 */
import { AFTER_GAME, makeGamesShort, playToTheEnd, walletTotal } from './game';
import type { EndToEndTest } from './run';

export const tests: EndToEndTest[] = [
  {
    name: 'My Games shows a finished game with the amount by which it changed the balance',
    async run(environment) {
      await makeGamesShort(environment, 1);
      const mobile = '9000000161';
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('My Games');
      // The list is loaded once while it is empty. The second visit below must therefore show the
      // new game and not the remembered empty list.
      await player.see('No Games Played Yet');

      await player.press('Home');
      await player.press('Play for ₹10');
      await playToTheEnd(player);
      await player.press(AFTER_GAME);
      await player.see('All Battles');
      await player.press('My Games');
      await player.see('Entry fee: ₹10');
      const net = await walletTotal(environment, mobile);
      // The player starts with ₹790.50. A lost game has a net of -10 and leaves ₹780.50; a net of
      // 8 leaves ₹798.50.
      await player.see(`₹${(790.5 + net).toFixed(2)}`);
      // The sign stands apart from the number, so the number itself must be positive: -10 becomes
      // "- ₹10", and 8 becomes "+ ₹8".
      const amount = `${net < 0 ? '-' : '+'} ₹${Math.abs(net)}`;
      await player.see(amount);
      await player.press('Entry fee: ₹10');
      await player.see('Battle Details');
      await player.see(`${amount} ${net < 0 ? 'Lost' : 'Won'}`);

      await player.press('Contact Support');
      await player.see('Rara | Fast 2 Player');

      const profile = encodeURIComponent('raratarvine://app/myprofile');
      // The link is encoded because it is itself a URL inside a query. Only the origin of the
      // current page is kept, as the app may be at any path by now.
      await player.page.goto(`${new URL(player.page.url()).origin}/?link=${profile}`);
      await player.press('Verify Email');
      await player.press('Link Google Account');
      await player.press(/@/);
      await player.see('Email Added Succesfully');
      await player.press('Play Games');
      await player.see('All Battles');
    },
  },
  {
    name: 'the display name can be changed, unless the new one is invalid or taken',
    async run(environment) {
      // Creates the player who owns the name "Asha". The later attempt with "asha" is refused, so
      // upper and lower case don't make names different.
      await environment.control('signIn', { mobile: '9000000162', displayName: 'Asha' });
      const player = await environment.phone({ signedIn: '9000000163' });
      await player.see('All Battles');
      await player.press('Open menu');
      // Has to be set before the profile opens, because the summary is loaded then. The press on
      // Retry must get a proper answer.
      await environment.control('fail', { path: 'api/v2/total-game-summary' });
      await player.press(/^My Profile, /);
      await player.press('Retry');
      await player.see('Total Winnings');
      await player.press('Edit Profile');
      // Enters a name and presses the button. Each call first skips the time in which the button
      // would ignore the press, so calls can follow each other directly.
      const save = async (name: string) => {
        await player.type('Name', name);
        // The button ignores a second press within two seconds.
        await player.skipTime(2000);
        await player.page.getByText('Update Profile', { exact: true }).last().click();
      };
      // The space makes this name invalid. The same name with a dot is accepted below.
      await save('Asha Rao');
      await player.see('You can use only');
      await save('asha');
      await player.see('Another player has this name.');
      await save('Asha.Rao');
      await player.see('Profile Successfully Updated');
      await player.page.getByText('Asha.Rao').last().waitFor();
      // After a reload, the page's memory is gone, so the name in the menu at the end must have
      // been saved.
      await player.page.reload();
      await player.see('All Battles');
      await player.press('Open menu');
      await player.press('VERIFY EMAIL');
      await player.press('Link Google Account');
      await player.press(/@/);
      await player.see('Total Winnings');
      await player.page.keyboard.press('Escape');
      await player.press('My Profile, Asha.Rao');
    },
  },
  {
    name: 'a double tap on Back closes only one screen',
    async run(environment) {
      const { page, press, see } = await environment.phone({ signedIn: '9000000165' });
      await see('All Battles');
      await press('Open menu');
      await press(/^My Profile, /);
      await press('Edit Profile');
      await see('Update Profile');
      // The app ignores taps just after a screen has opened.
      await page.getByLabel('Back').last().click({ trial: true });
      // The box is null if the button isn't visible. The point would then be 20, 20 from the
      // corner of the page.
      const back = await page.getByLabel('Back').last().boundingBox();
      const { x, y } = back ?? { x: 0, y: 0 };
      // Both clicks go to a fixed point of the page, whatever is there by the time of the second
      // one. If both counted, the profile would close as well, and "Total Winnings" would not be
      // seen.
      await page.mouse.dblclick(x + 20, y + 20);
      await see('Total Winnings');
    },
  },
  {
    name: 'the back button closes the menu, but not the tab below it',
    async run(environment) {
      const { page, press, pressLast, see } = await environment.phone({ signedIn: '9000000166' });
      await press('My Games');
      await see('No Games Played Yet');
      await pressLast('Open menu');
      // A trial click only waits until the button could be clicked. This makes sure that the menu
      // is open before Escape is pressed.
      await page.getByLabel('Close menu').click({ trial: true });
      await page.keyboard.press('Escape');
      // Passes only if the tab is still selected and the menu no longer covers it.
      await page.getByRole('tab', { name: 'My Games', selected: true }).click({ trial: true });
    },
  },
  {
    name: 'deleting the account signs the player out only if the server accepts it',
    builds: ['free'],
    async run(environment) {
      const mobile = '9000000164';
      const player = await environment.phone({ signedIn: mobile });
      await player.see('All Battles');
      await player.press('Open menu');
      await player.press(/^My Profile, /);
      await player.press('Delete Account');
      await player.see('You will lose your 120');
      // The refusal comes with HTTP status 200, so the app has to read `success` in the body to
      // notice it.
      const refusal = { status: { success: false, errors: [{ code: 400, message: 'No' }] } };
      const path = 'api/user/playstore/delete';
      await environment.control('fail', { path, status: 200, body: refusal });
      await player.press('Delete account');
      await player.see('The deletion has not been confirmed. No');
      // The question is still open after the refusal, so the player is still signed in and can try
      // again.
      await player.see('Are you sure you want to delete your account??');

      await player.press('Delete account');
      await player.see('Your account has been deleted');
      await player.press('Ok! got it');
      // Signing in with the same number shows that the backend has deleted the account, and not
      // just the app its session.
      await player.type('Mobile number', mobile);
      await player.press('Get Started');
      await player.see('This account was deleted');
    },
  },
];
