/*
 * Walks through refused joins and through the life of a scheduled battle, using the real clock for
 * the latter. Both set up the backend through `house.control` before the step that depends on it.
 */
import assert from 'node:assert/strict';
import { bookings } from './game';
import type { Walk } from './run';

const PLAY = 'Play for ₹10';
const JOIN_FAILED = 'Game join failed. Please try again.';

export const walks: Walk[] = [
  {
    name: 'a join that the server refuses ends in the lobby, with the reason',
    async run(house) {
      const mobile = '9000000061';
      const player = await house.phone({ signedIn: mobile, knowsRules: true });
      const refusals: [command: string, options: object, text: string][] = [
        ['joinStatus', { statusCode: 1033, message: 'Not in your state' }, 'Not in your state'],
        ['joinStatus', { statusCode: 1030, shouldExit: true, message: 'Closed' }, 'Closed'],
        ['reply', { call: 'battleJoin', reply: { err: true } }, JOIN_FAILED],
        ['reply', { call: 'battleJoin', reply: 'no record' }, JOIN_FAILED],
        ['fail', { path: 'api/casual/v3/battleJoin' }, JOIN_FAILED],
      ];
      for (const [command, options, text] of refusals) {
        await house.control(command, options);
        await player.press(PLAY);
        await player.see(text);
        await player.see('All Battles');
        // The text must disappear before the next round, because the last three cases expect the
        // same one.
        await player.page.getByText(text).waitFor({ state: 'hidden' });
      }
      // An empty list means that none of the five attempts was charged.
      assert.deepEqual(await bookings(house, mobile), []);
    },
  },
  {
    name: 'a scheduled battle opens and goes by itself',
    async run(house) {
      const now = await house.control<number>('clock');
      const battle = { battleID: 77, gameID: 300, numberOfPlayers: 2, winnerCount: 1 };
      // The battle opens after 8 seconds and closes after 12. The phone has to show the lobby
      // within the first 8, or "Starts in" is missed.
      const times = { currentTime: now, startTime: now + 8000, endTime: now + 12_000 };
      const schedule = Object.entries(times).map(([name, time]) => [name, String(time)]);
      await house.control('battles', {
        extra: [{ ...battle, entryValue: 7, isScheduled: true, ...Object.fromEntries(schedule) }],
      });
      const player = await house.phone({ signedIn: '9000000062' });
      const play = player.page.getByLabel('Play for ₹7', { exact: true });
      await player.see('Starts in');
      assert.equal(await play.isDisabled(), true);
      await player.see('Ends in');
      // This is read once without waiting, so it has to happen within the 4 seconds in which the
      // battle is open.
      assert.equal(await play.isDisabled(), false);
      await play.waitFor({ state: 'hidden' });
    },
  },
];
