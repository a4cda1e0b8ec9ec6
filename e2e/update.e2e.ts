/*
 * Checks how players get new code and new packages, from the first offer to the running update.
 * The tests steer the environment through `control`, which announces versions and makes requests
 * fail, be late or arrive incomplete; then they press buttons and wait for texts as a player
 * would. A setting has to be made before the app asks for what it affects, so `control` calls
 * usually come before `phone`, `reload` or the press that needs them. Where an update succeeds, a
 * changed text, the installer's question or the return to the lobby proves it.
 */
import assert from 'node:assert/strict';
import { advertisementData } from '../backend/paidApp';
import { NEXT_VERSION as NEXT, versionAfter } from '../backend/updates/packages';
import { AFTER_GAME, awaitTurn, expectAbsent, leaveTable, makeGamesShort } from './game';
import type { EndToEndTest } from './run';
import { PATIENT_LOBBY, type TestEnvironment } from './testEnvironment';

/**
 * The version for a second update, once NEXT itself is installed and so no longer counts as newer.
 */
const LATER = versionAfter(NEXT);
/**
 * Sent with HTTP status 200 in the tests below, so the app has to recognise the refusal by the
 * body alone.
 */
const REFUSED = {
  status: { success: false, errors: [{ code: 412, data: { message: 'Please update to play' } }] },
};

/**
 * Without `more` the player can close the offer; with `mandatoryUpdateVersion` the update is
 * required. `more` is spread last, so it could also replace `latestApkVersion`.
 */
const offerPackage = ({ control }: TestEnvironment, more: object = {}) =>
  control('updates', { latestApkVersion: NEXT, ...more });

export const tests: EndToEndTest[] = [
  {
    name: 'new code is offered after the game, and is rolled back if it does not start',
    async run(environment) {
      await makeGamesShort(environment, 3);
      const release = { label: 'v63', texts: { 'All Battles': 'Every Battle' }, cuts: 1 };
      await environment.control('release', release);
      await environment.control('fail', { path: 'releases/v63', late: true, delay: 600_000 });
      const player = await environment.phone({ signedIn: '9000000181', knowsRules: true });
      await player.press('FREE');
      await awaitTurn(player);
      // Not awaited yet: the wait has to begin before `heal`, because a response that arrives
      // earlier would be missed and the test would hang until its timeout.
      const download = player.page.waitForResponse(/\/releases\/v63\//);
      await environment.control('heal');
      await download;
      // The new code has arrived by now, but nothing may cover the table while the game is
      // running.
      await expectAbsent(player.page.getByText('New Experience'));
      await leaveTable(player);
      // The first download was interrupted, so the app offers to repeat it.
      await player.press('Install Now');
      await player.press('Restart Now');
      // This text exists only in v63, where it replaces 'All Battles', so seeing it proves that
      // the new code is running.
      await player.see('Every Battle');

      await environment.control('release', { label: 'v64', broken: true });
      await player.page.reload();
      // The page shows 'Every Battle' before the restart too. Without waiting for the new
      // document, the next check could pass on the old page. The wait starts together with the
      // press, so that a fast restart isn't missed.
      await Promise.all([
        player.page.waitForEvent('domcontentloaded'),
        player.press('Restart Now'),
      ]);
      // The rollback leads to v63, the last release that worked, and not to the code with the
      // original text.
      await player.see('Every Battle');
      await expectAbsent(player.page.getByText('New Experience'));

      // If a file of a release can't be downloaded, the app returns to the last release, but offers
      // the new one again.
      await environment.control('release', {
        label: 'v65',
        texts: { 'All Battles': 'Last Battles' },
      });
      // Aborts just the first matching request, so the second attempt at v65 succeeds. It has to
      // be in place before the reload, which would otherwise load the file undisturbed.
      await player.page.route(/v65.*__common/, (route) => route.abort(), { times: 1 });
      await player.context.addCookies([{ name: 'release', value: 'v65', url: player.page.url() }]);
      await player.page.reload();
      await player.press('Restart Now');
      await player.see('Last Battles');
    },
  },
  {
    name: 'introductions and updates are shown one after the other',
    async run(environment) {
      await environment.control('release', { label: 'v63' });
      await environment.control('contests', { intros: true });
      await offerPackage(environment);
      const { page, see, waitUntilGone, pressLast } = await environment.phone({
        signedIn: '9000000188',
      });
      const titles = ['New Experience', 'New Launch', 'Download the latest app'];
      // Returns the titles that are on the page at this moment, since `count()` doesn't wait.
      // Counts of 0, 1 and 0 give ['New Launch'].
      const visibleTitles = async () => {
        const counts = await Promise.all(titles.map((text) => page.getByText(text).count()));
        return titles.filter((_, index) => counts[index]);
      };
      // The dialogs may come in any order. The loop ends when three different titles have been
      // seen.
      const shownTitles = new Set<string>();
      while (shownTitles.size < titles.length) {
        // Waits only for titles that are still due. Once 'New Launch' has been closed, the pattern
        // is /New Experience|Download the latest app/.
        await see(new RegExp(titles.filter((text) => !shownTitles.has(text)).join('|')));
        // Anything else that is ready appears over the dialog within this time. The test can't wait
        // for an event, because nothing should happen.
        await page.waitForTimeout(1000);
        const [first = '', ...others] = await visibleTitles();
        // A second title at the same time means that two dialogs lie on top of each other.
        assert.deepEqual(others, []);
        shownTitles.add(first);
        await pressLast('Close');
        // A dialog that is still closing would be counted in the next round and look like a second
        // one.
        await waitUntilGone(first);
      }
    },
  },
  {
    name: 'an optional update can be closed, and installed later from the menu',
    async run(environment) {
      await offerPackage(environment);
      const player = await environment.phone({ signedIn: '9000000182', knowsRules: true });
      await player.see('Download the latest app');
      await player.press('Close');
      await player.press('My Games');
      await player.press('Home');
      // `count()` in the next check reads the page at once, so the lobby must be visible first.
      // Otherwise the check would pass on a page that is still empty.
      await player.see('All Battles');
      assert.equal(await player.page.getByText('Download the latest app').count(), 0);
      await player.press('Open menu');
      await player.see(`Version ${NEXT}`);
      await player.press('UPDATE NOW');
      await player.press('Install Now');
      await player.see(`install version ${NEXT}`);
      await player.press('Install');
      await player.see('All Battles');
    },
  },
  {
    name: 'a required update can be repeated until its package is complete and genuine',
    async run(environment) {
      await offerPackage(environment, { mandatoryUpdateVersion: NEXT });
      // Makes the first two downloads fail. Only the third, after the second 'Retry', may reach
      // the installer.
      await environment.control('package', { cuts: 1, damaged: 2 });
      const player = await environment.phone({ signedIn: '9000000183', knowsRules: true });
      const { page, press, see, seeBriefly } = player;
      // The progress text may vanish quickly, so watching for it starts before the press.
      await Promise.all([seeBriefly('Downloading '), press('Update Now')]);
      await see('Failed to update the application');
      await Promise.all([seeBriefly('Downloading '), press('Retry')]);
      await see('Failed to update the application');
      // Neither of the failed packages may have been handed to the installer.
      assert.equal(await page.getByText('install version').count(), 0);
      await press('Retry');
      await see(`install version ${NEXT}`);
      await press('Install');
      await see('All Battles');
    },
  },
  {
    name: 'a running game continues before a required update is shown',
    async run(environment) {
      await makeGamesShort(environment, 5);
      const player = await environment.phone({ signedIn: '9000000187', knowsRules: true });
      await player.press('FREE');
      await awaitTurn(player);
      // Announced only after the game has started. The reload then makes the app start with both a
      // running game and a required update, and the game has to win.
      await offerPackage(environment, { mandatoryUpdateVersion: NEXT });
      await player.page.reload();
      await awaitTurn(player);
      await leaveTable(player);
      await player.see('Update Now');
    },
  },
  {
    name: 'an app version that the server refuses can only be updated',
    async run(environment) {
      const { page, press, see } = await environment.phone({
        signedIn: '9000000184',
        knowsRules: true,
      });
      await see('All Battles');
      // Refuses only requests of My Games, because the lobby may still be sending others.
      await environment.control('fail', {
        path: 'api/my-games',
        times: 3,
        status: 200,
        body: REFUSED,
      });
      await press('My Games');
      await see('Please update to play');
      await page.keyboard.press('Escape');
      await press('Cancel');
      // Neither Escape nor 'Cancel' may take away the way to update: this button must still be
      // there after both.
      await press('Update Now');
      await see(`install version ${NEXT}`);

      await environment.control('fail', { path: 'api/auth/token', status: 200, body: REFUSED });
      // A second phone without a signed-in user shows that the refusal is also reported during
      // sign-in.
      const visitor = await environment.phone();
      await visitor.type('Mobile number', '9000000185');
      await visitor.press('Get Started');
      await visitor.see('Please update to play');
    },
  },
  {
    name: 'a refused app version can be updated while the update screen is open below the dialog',
    async run(environment) {
      await offerPackage(environment, { mandatoryUpdateVersion: NEXT });
      // The delay lets the update screen open first, so that the dialog appears on top of it.
      const refusal = { path: 'api/user/hamburger', status: 200, body: REFUSED, delay: 3000 };
      await environment.control('fail', refusal);
      // The dialog and the screen both download the digest. Slowly, so that they do it while the
      // installer verifies the package.
      const digest = { path: 'app-download/rara-tarvine/md5', times: 99, late: true, delay: 1000 };
      await environment.control('fail', digest);
      const player = await environment.phone({ signedIn: '9000000189', knowsRules: true });
      await player.see('New Experience');
      await player.see('Please update to play');
      // The screen below has an 'Update Now' button as well; the last one belongs to the dialog.
      await player.pressLast('Update Now');
      await player.see(`install version ${NEXT}`);
    },
  },
  {
    name: 'a player can leave the download of the paid app for the result of the last game',
    builds: ['free'],
    async run(environment) {
      const mobile = '9000000180';
      await makeGamesShort(environment, 20);
      const { gameEndBannerContainer } = advertisementData;
      const freeAppData = { advertisementData: { gameEndBannerContainer } };
      const value = { common: { gameLobby: PATIENT_LOBBY }, freeAppData };
      await environment.control('file', { path: 'app/appConfig.json', value });
      // Keeps the download running long enough for the player to leave it and look at the result.
      await environment.control('package', { duration: 20_000 });
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('Play for FREE');
      await awaitTurn(player);
      // Uses the number of the signed-in player, because the game to end is found by it.
      await environment.control('endGame', { mobile, outcome: 'won' });
      await player.press('Upgrade Now');
      await player.press('Download the Pro App Now');
      await player.press('Go on in the background');
      await player.see('Congratulations!');
      await player.press(AFTER_GAME);
      // The installer's question comes without another press on a download button, so the download
      // went on in the background.
      await player.see('Do you want to install');
    },
  },
  {
    name: 'the free app downloads and installs the paid one',
    builds: ['free'],
    async run(environment) {
      const player = await environment.phone({ signedIn: '9000000185', knowsRules: true });
      const { page, press, pressLast, see, seeBriefly } = player;
      // The app shows this card only to players who have played before.
      await page.evaluate(() => localStorage.setItem('value:USER_PLAYED_GAME', 'TRUE'));
      // The app was already running when the value was written, so it has to start again to take
      // it into account.
      await page.reload();
      await press('Get App');
      await Promise.all([seeBriefly('Downloading '), press('Download the Pro App Now')]);
      await see('Do you want to install');
      await press('Install');
      // The card on the screen below has the same button.
      await pressLast("Let's Go");
      await page.getByText('Close', { exact: true }).click();
      await page.keyboard.press('Escape');
      await see('All Battles');
    },
  },
  {
    name: 'the store updates the free app in the background, or immediately if the update is required',
    builds: ['free'],
    async run(environment) {
      const build = 'freeAppData';
      await environment.control('updates', { build, flexibleUpdateMinVersion: NEXT });
      const player = await environment.phone({ signedIn: '9000000186', knowsRules: true });
      // An exact match, because the closed menu contains a similar text.
      await player.page.getByText('Update', { exact: true }).waitFor();
      await player.press('Close');
      await player.press('Open menu');
      await player.press('UPDATE NOW');
      await player.press('Update');
      await player.press('Go ahead');
      await player.see('Updating to a new experience');
      await player.see('Latest app downloaded');
      // The update has been downloaded but not installed. After a restart the app must still offer
      // to install it.
      await player.page.reload();
      await player.press('Install');
      // Runs inside the page, where the test's constants don't exist, so NEXT is passed as an
      // argument. While the key is missing the result is undefined, and the wait goes on.
      await player.page.waitForFunction(
        (version) => localStorage.getItem('installedPackages')?.includes(version),
        NEXT,
      );

      // NEXT is installed by now, so only a later version can require another update. The store
      // has to offer that version too, before the app restarts.
      await environment.control('updates', { build, immediateUpdateMinVersion: LATER });
      await environment.control('store', { version: LATER });
      await player.page.reload();
      await player.press('Update Now');
      await player.press('Go ahead');
      await player.see('All Battles');
    },
  },
];
