import assert from 'node:assert/strict';
import { NEXT_VERSION as NEXT, versionAfter } from '../backend/updates/packages';
import { awaitTurn, leaveTable, playQuickly, staysAway } from './game';
import type { EndToEndTest } from './run';
import type { TestEnvironment } from './testEnvironment';

const LATER = versionAfter(NEXT);
const REFUSED = {
  status: { success: false, errors: [{ code: 412, data: { message: 'Please update to play' } }] },
};

const offerPackage = ({ control }: TestEnvironment, more: object = {}) =>
  control('updates', { latestApkVersion: NEXT, ...more });

export const tests: EndToEndTest[] = [
  {
    name: 'newer code waits for the end of a game, and code that does not start goes back',
    async run(environment) {
      await playQuickly(environment, 3);
      const release = { label: 'v63', texts: { 'All Battles': 'Every Battle' }, cuts: 1 };
      await environment.control('release', release);
      await environment.control('fail', { path: 'releases/v63', late: true, delay: 600_000 });
      const player = await environment.phone({ signedIn: '9000000181', knowsRules: true });
      await player.press('FREE');
      await awaitTurn(player);
      const download = player.page.waitForResponse(/\/releases\/v63\//);
      await environment.control('heal');
      await download;
      await staysAway(player.page.getByText('New Experience'));
      await leaveTable(player);
      // The first download was cut short.
      await player.press('Install Now');
      await player.press('Restart Now');
      await player.see('Every Battle');

      await environment.control('release', { label: 'v64', broken: true });
      await player.page.reload();
      await Promise.all([
        player.page.waitForEvent('domcontentloaded'),
        player.press('Restart Now'),
      ]);
      await player.see('Every Battle');
      await staysAway(player.page.getByText('New Experience'));

      // A file that gets lost on the way says nothing against its code.
      await environment.control('release', {
        label: 'v65',
        texts: { 'All Battles': 'Last Battles' },
      });
      await player.page.route(/v65.*__common/, (route) => route.abort(), { times: 1 });
      await player.context.addCookies([{ name: 'release', value: 'v65', url: player.page.url() }]);
      await player.page.reload();
      await player.press('Restart Now');
      await player.see('Last Battles');
    },
  },
  {
    name: 'what a newcomer has not asked for comes one after the other',
    async run(environment) {
      await environment.control('release', { label: 'v63' });
      await environment.control('contests', { intros: true });
      await offerPackage(environment);
      const { page, see, miss, pressLast } = await environment.phone({ signedIn: '9000000188' });
      const news = ['New Experience', 'New Launch', 'Download the latest app'];
      const seen = async () => {
        const counts = await Promise.all(news.map((text) => page.getByText(text).count()));
        return news.filter((_, index) => counts[index]);
      };
      const order = new Set<string>();
      while (order.size < news.length) {
        await see(new RegExp(news.filter((text) => !order.has(text)).join('|')));
        // Whatever else is ready would come over it by then: nothing tells that it doesn't.
        await page.waitForTimeout(1000);
        const [first = '', ...others] = await seen();
        assert.deepEqual(others, []);
        order.add(first);
        await pressLast('Close');
        await miss(first);
      }
    },
  },
  {
    name: 'an update that nobody needs is put away, and installed another time',
    async run(environment) {
      await offerPackage(environment);
      const player = await environment.phone({ signedIn: '9000000182', knowsRules: true });
      await player.see('Download the latest app');
      await player.press('Close');
      await player.press('My Games');
      await player.press('Home');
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
    name: 'a needed update starts again until its package is whole and genuine',
    async run(environment) {
      await offerPackage(environment, { mandatoryUpdateVersion: NEXT });
      await environment.control('package', { cuts: 1, damaged: 2 });
      const player = await environment.phone({ signedIn: '9000000183', knowsRules: true });
      const { page, press, see, glimpse } = player;
      await Promise.all([glimpse('Downloading '), press('Update Now')]);
      await Promise.all([glimpse('Downloading '), press('Retry')]);
      await see('Failed to update the application');
      assert.equal(await page.getByText('install version').count(), 0);
      await press('Retry');
      await see(`install version ${NEXT}`);
      await press('Install');
      await see('All Battles');
    },
  },
  {
    name: 'a game that runs is played on, however much an update is needed',
    async run(environment) {
      await playQuickly(environment, 5);
      const player = await environment.phone({ signedIn: '9000000187', knowsRules: true });
      await player.press('FREE');
      await awaitTurn(player);
      await offerPackage(environment, { mandatoryUpdateVersion: NEXT });
      await player.page.reload();
      await awaitTurn(player);
      await leaveTable(player);
      await player.see('Update Now');
    },
  },
  {
    name: 'a server that no longer speaks this version leaves only the way to the next',
    async run(environment) {
      const { page, press, see } = await environment.phone({
        signedIn: '9000000184',
        knowsRules: true,
      });
      await see('All Battles');
      // Only what is pressed: the lobby may still be asking for something itself.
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
      await press('Update Now');
      await see(`install version ${NEXT}`);
    },
  },
  {
    name: 'from the free app a player gets the paid one',
    builds: ['free'],
    async run(environment) {
      const player = await environment.phone({ signedIn: '9000000185', knowsRules: true });
      const { page, press, pressLast, see, glimpse } = player;
      // The card is for players who know the game.
      await page.evaluate(() => localStorage.setItem('value:USER_PLAYED_GAME', 'TRUE'));
      await page.reload();
      await press('Get App');
      await Promise.all([glimpse('Downloading '), press('Download the Pro App Now')]);
      await see('Do you want to install');
      await press('Install');
      // The card below the screen has one, too.
      await pressLast("Let's Go");
      await page.getByText('Close', { exact: true }).click();
      await page.keyboard.press('Escape');
      await see('All Battles');
    },
  },
  {
    name: 'the store updates the free app while it is used, or at once where it must',
    builds: ['free'],
    async run(environment) {
      const build = 'freeAppData';
      await environment.control('updates', { build, flexibleUpdateMinVersion: NEXT });
      const player = await environment.phone({ signedIn: '9000000186', knowsRules: true });
      // The closed menu speaks of it too.
      await player.page.getByText('Update', { exact: true }).waitFor();
      await player.press('Close');
      await player.press('Open menu');
      await player.press('UPDATE NOW');
      await player.press('Update');
      await player.press('Go ahead');
      await player.see('Updating to a new experience');
      await player.see('Latest app downloaded');
      await player.page.reload();
      await player.press('Install');
      await player.page.waitForFunction(
        (version) => localStorage.getItem('installedPackages')?.includes(version),
        NEXT,
      );

      await environment.control('updates', { build, immediateUpdateMinVersion: LATER });
      await environment.control('store', { version: LATER });
      await player.page.reload();
      await player.press('Update Now');
      await player.press('Go ahead');
      await player.see('All Battles');
    },
  },
];
