/*
 * Tests how the lobby handles failed joins, scheduled battles and a balance that arrives late.
 * Each test prepares the backend with `control`, and the second also moves the backend's clock, so
 * that ten minutes pass without waiting.
 */
import assert from 'node:assert/strict';
import { eventually, expectWalletChanges } from './game';
import type { EndToEndTest } from './run';

const PLAY = 'Play for ₹10';
const TEN_MINUTES_MS = 600_000;
const JOIN_FAILED = 'Game join failed. Please try again.';

export const tests: EndToEndTest[] = [
  {
    name: 'a refused or failed join returns to the lobby and shows the reason',
    async run(environment) {
      const mobile = '9000000061';
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      // Each entry holds a command, its options and the text the player must see. The first two
      // show the server's own message, the other three the app's general one.
      const refusals: [command: string, options: object, text: string][] = [
        ['joinStatus', { statusCode: 1033, message: 'Not in your state' }, 'Not in your state'],
        ['joinStatus', { statusCode: 1030, shouldExit: true, message: 'Closed' }, 'Closed'],
        ['reply', { call: 'battleJoin', reply: { err: true } }, JOIN_FAILED],
        ['reply', { call: 'battleJoin', reply: 'no record' }, JOIN_FAILED],
        ['fail', { path: 'api/casual/v3/battleJoin' }, JOIN_FAILED],
      ];
      for (const [command, options, text] of refusals) {
        await environment.control(command, options);
        await player.press(PLAY);
        await player.see(text);
        await player.see('All Battles');
        // The last three cases share one text, so a notice left over from one would satisfy the
        // check of the next.
        await player.waitUntilGone(text);
      }
      await expectWalletChanges(environment, mobile);
    },
  },
  {
    name: 'a scheduled battle can be played only between its start and its end',
    async run(environment) {
      // The schedule is based on the backend's clock and not on that of the machine running the
      // test, because the backend's is the one being moved.
      const now = await environment.control<number>('clock');
      const battle = { battleID: 77, gameID: 300, numberOfPlayers: 2, winnerCount: 1 };
      const times = { startTime: now + TEN_MINUTES_MS, endTime: now + 2 * TEN_MINUTES_MS };
      const schedule = Object.entries(times).map(([name, time]) => [name, String(time)]);
      await environment.control('battles', {
        extra: [{ ...battle, entryValue: 7, isScheduled: true, ...Object.fromEntries(schedule) }],
      });
      const player = await environment.phone({ signedIn: '9000000062' });
      const play = player.page.getByLabel('Play for ₹7', { exact: true });
      // `isDisabled` reads the state once without waiting for a change, so the check is repeated
      // until the button has caught up.
      const isClosed = (expected: boolean) =>
        eventually(async () => assert.equal(await play.isDisabled(), expected));
      // After a return from the background, the app always accepts the server's new time.
      const passTime = async () => {
        await player.leaveApp();
        // The first move brings the clock to the start, `now` + 600,000, and the second to the
        // end, `now` + 1,200,000.
        await environment.control('clock', { move: TEN_MINUTES_MS });
        await player.returnToApp();
      };
      await player.see('Starts in');
      await isClosed(true);
      await passTime();
      await player.see('Ends in');
      await isClosed(false);
      await passTime();
      await play.waitFor({ state: 'hidden' });
    },
  },
  {
    name: 'in the free build the battles do not move when the banners appear',
    builds: ['free'],
    async run(environment) {
      const { page, press, see } = await environment.phone({
        signedIn: '9000000063',
        knowsRules: true,
      });
      await see('All Battles');
      // The balance is held back, so that the heading can be measured before anything that depends
      // on it appears.
      await environment.control('fail', {
        path: 'bfm/api/currentBalance',
        late: true,
        delay: 600_000,
      });
      await page.reload();
      const heading = page.getByText('All Battles', { exact: true });
      await heading.waitFor();
      const before = await heading.boundingBox();
      await environment.control('heal');
      await page.getByLabel('120', { exact: true }).waitFor();
      // The comparison comes after the balance is visible. Made earlier, it would pass without the
      // late content ever having been drawn.
      assert.deepEqual(await heading.boundingBox(), before);

      await environment.control('money', { mobile: '9000000063', credits: 5 });
      // Screens that open within a second after a request share its result.
      await page.waitForTimeout(1000);
      await press('My Games');
      await press('Home');
      // The 5 credits are added to the 120 seen before, which gives 125.00.
      await see('125.00');
    },
  },
];
