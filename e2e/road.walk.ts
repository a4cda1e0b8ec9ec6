/*
 * Plays whole battles on test phones and compares the prize that was booked with what the screens
 * show. A game may end either way, so a walk plays to the end first, reads the prize through
 * prizeOf, and derives the expected message and balance from it. The paid walks start from START
 * and pay a fee of 10, while the free one starts from 120.00 and pays none.
 */
import assert from 'node:assert/strict';
import {
  AFTER_GAME,
  awaitTurn,
  boardOf,
  bookings,
  eventually,
  playQuickly,
  playToTheEnd,
} from './game';
import { type House, LARGE, WIDE } from './kit';
import type { Walk } from './run';

const START = 790.5;

/** What was won, after exactly these bookings. */
async function prizeOf(house: House, mobile: string, ...before: string[]): Promise<number> {
  const booked = await bookings(house, mobile);
  // Fails as well if there are fewer bookings than expected, since the slice is then shorter.
  // Bookings after the prize are not looked at.
  assert.deepEqual(booked.slice(0, before.length), before);
  // The booking after the expected ones has to be the prize: "prize 18" gives 18, and no further
  // booking gives 0. Any other kind of booking gives NaN, which fails the checks of the callers.
  return Number(booked[before.length]?.replace('prize ', '') ?? 0);
}

export const walks: Walk[] = [
  {
    name: 'a player reads the rules once, beats or loses to a computer and is paid to the paisa',
    async run(house) {
      const mobile = '9000000021';
      await playQuickly(house, 2);
      const player = await house.phone({ signedIn: mobile });
      await player.see('All Battles');
      await player.press('Play for ₹10');
      // The two waits are already running when the button is pressed, so a text that is soon
      // replaced is not missed.
      await Promise.all([
        // "Matching..." or, a moment later, "Match found".
        player.see(/^Match/),
        player.find('Opponent: ready').waitFor(),
        player.press('Start Searching'),
      ]);
      await playToTheEnd(player);

      const prize = await prizeOf(house, mobile, 'fee -10');
      assert.ok([0, 9, 18].includes(prize), `${prize}`);
      await player.see(prize ? 'Congratulations!' : 'Better luck next time');
      await player.press(AFTER_GAME);
      // After a win of 18 this is 790.5 - 10 + 18, shown as ₹798.50. After a loss it is ₹780.50.
      await player.see(`₹${(START - 10 + prize).toFixed(2)}`);
      // The rules were shown before the first game, so this time the search has to begin without a
      // press on Start Searching.
      await player.press('Play for ₹10');
      await player.see(/^Match/);
    },
  },
  {
    name: 'in the free build the same road costs nothing and wins discount credits',
    builds: ['free'],
    async run(house) {
      const mobile = '9000000024';
      await playQuickly(house, 1);
      const player = await house.phone({ signedIn: mobile, size: LARGE });
      await player.see('120.00');
      await player.press('Play for FREE');
      await player.press('Start Searching');
      await playToTheEnd(player);

      // With no bookings expected before it, the prize must be the very first one. A fee here
      // would turn the prize into NaN.
      const prize = await prizeOf(house, mobile);
      await player.see(prize ? 'Congratulations!' : 'Better luck next time');
      await player.press(AFTER_GAME);
      await player.see(`${(120 + prize).toFixed(2)}`);
    },
  },
  {
    name: 'two players meet, see one board and each other’s moves, and share one prize',
    async run(house) {
      const mobiles = ['9000000022', '9000000023'];
      await playQuickly(house, 2);
      await house.control('matchmaking', { computersAfter: null });
      const [one, two] = await Promise.all([
        house.phone({ signedIn: mobiles[0], knowsRules: true }),
        house.phone({ signedIn: mobiles[1], knowsRules: true, size: WIDE }),
      ]);
      await Promise.all([one, two].map((player) => player.press('Play for ₹10')));
      await one.see('Player0023');
      await two.see('Player0022');

      // Chance decides who begins. The race puts the player whose turn comes first in front, and
      // the other wait is simply ignored.
      const [first, second] = await Promise.race([
        awaitTurn(one).then(() => [one, two] as const),
        awaitTurn(two).then(() => [two, one] as const),
      ]);
      // Has to be read before the roll, or the change on the other phone could not be noticed.
      const before = await boardOf(second);
      await first.find('Roll the dice').tap();
      await first.find(/^Move /).tap();
      // Waiting for a change first keeps the next comparison from passing on two boards that have
      // not moved yet.
      await eventually(async () => assert.notDeepEqual(await boardOf(second), before));
      await eventually(async () =>
        assert.deepEqual(await boardOf(first), await boardOf(second, true)),
      );

      // Both must play at the same time, because each game waits for the other player's moves.
      await Promise.all([one, two].map((player) => playToTheEnd(player)));
      await Promise.all([one, two].map((player) => player.press(AFTER_GAME)));
      let total = 0;
      for (const [index, player] of [one, two].entries()) {
        const prize = await prizeOf(house, mobiles[index] ?? '', 'fee -10');
        total += prize;
        await player.see(`₹${(START - 10 + prize).toFixed(2)}`);
      }
      // Holds for 18 + 0 as well as for 9 + 9. A prize paid to both in full would give 36.
      assert.equal(total, 18);
    },
  },
];
