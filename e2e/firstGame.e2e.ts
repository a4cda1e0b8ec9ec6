/*
 * Plays whole games and checks that the balance on the screen agrees with the transactions that
 * the backend has booked. The winner isn't fixed in advance, so the tests read the prize from the
 * transactions first and derive from it which result and which balance the app has to show. The
 * test with two players also compares their boards after a move, and adds up both prizes.
 */
import assert from 'node:assert/strict';
import {
  AFTER_GAME,
  awaitTurn,
  boardOf,
  eventually,
  makeGamesShort,
  playToTheEnd,
  walletChanges,
} from './game';
import type { EndToEndTest } from './run';
import { LARGE, type TestEnvironment, WIDE } from './testEnvironment';

/**
 * After a fee of 10 and a prize of 18, the app has to show 798.50.
 */
const START_BALANCE = 790.5;

/**
 * Checks that the player's transactions begin with those in `before`. Returns the prize that
 * follows them, or 0 if there is none.
 */
async function prizeOf(
  environment: TestEnvironment,
  mobile: string,
  ...before: string[]
): Promise<number> {
  const transactions = await walletChanges(environment, mobile);
  assert.deepEqual(transactions.slice(0, before.length), before);
  // For "fee -10" followed by "prize 18" it returns 18. A transaction of another kind in that
  // place gives NaN, which then fails the checks of the callers.
  return Number(transactions[before.length]?.replace('prize ', '') ?? 0);
}

export const tests: EndToEndTest[] = [
  {
    name: 'a first game shows the rules, and changes the balance by exactly the fee and the prize',
    async run(environment) {
      const mobile = '9000000021';
      await makeGamesShort(environment, 2);
      const player = await environment.phone({ signedIn: mobile });
      await player.see('All Battles');
      await player.press('Play for ₹10');
      // The press comes last, when both waits are already running, because these states pass
      // quickly.
      await Promise.all([
        // "Matching..." is followed by "Match found" after a moment.
        player.see(/^Match/),
        player.find('Opponent: ready').waitFor(),
        player.press('Start Searching'),
      ]);
      await playToTheEnd(player);

      const prize = await prizeOf(environment, mobile, 'fee -10');
      // Nothing for a defeat, 18 for the whole prize, or half of it.
      assert.ok([0, 9, 18].includes(prize), `${prize}`);
      await player.see(prize ? 'Congratulations!' : 'Better luck next time');
      await player.press(AFTER_GAME);
      await player.see(`₹${(START_BALANCE - 10 + prize).toFixed(2)}`);
      // The second join goes straight to the search, without the rules and their "Start Searching"
      // button.
      await player.press('Play for ₹10');
      await player.see(/^Match/);
    },
  },
  {
    name: 'a game in the free build costs nothing and pays discount credits',
    builds: ['free'],
    async run(environment) {
      const mobile = '9000000024';
      await makeGamesShort(environment, 1);
      const player = await environment.phone({ signedIn: mobile, size: LARGE });
      await player.see('120.00');
      await player.press('Play for FREE');
      await player.press('Start Searching');
      await playToTheEnd(player);

      // No fee is passed, so the first transaction, if there is one, has to be the prize. A fee
      // there would fail the test.
      const prize = await prizeOf(environment, mobile);
      await player.see(prize ? 'Congratulations!' : 'Better luck next time');
      await player.press(AFTER_GAME);
      await player.see(`${(120 + prize).toFixed(2)}`);
    },
  },
  {
    name: 'two players see the same board and each other’s moves, and share one prize',
    async run(environment) {
      const mobiles = ['9000000022', '9000000023'];
      await makeGamesShort(environment, 2);
      await environment.control('matchmaking', { computersAfter: null });
      const [one, two] = await Promise.all([
        environment.phone({ signedIn: mobiles[0], knowsRules: true }),
        environment.phone({ signedIn: mobiles[1], knowsRules: true, size: WIDE }),
      ]);
      await Promise.all([one, two].map((player) => player.press('Play for ₹10')));
      await one.see('Player0023');
      await two.see('Player0022');

      // Puts the player whose turn comes first in front, so the steps below work for either order.
      const [first, second] = await Promise.race([
        awaitTurn(one).then(() => [one, two] as const),
        awaitTurn(two).then(() => [two, one] as const),
      ]);
      const before = await boardOf(second);
      await first.find('Roll the dice').tap();
      await first.find(/^Move /).tap();
      // Waits for the move to arrive on the other phone. Without this step, two boards that have
      // not changed yet could pass the comparison that follows.
      await eventually(async () => assert.notDeepEqual(await boardOf(second), before));
      await eventually(async () =>
        assert.deepEqual(await boardOf(first), await boardOf(second, true)),
      );

      // Both have to play at the same time, since each one waits for the other's moves.
      await Promise.all([one, two].map((player) => playToTheEnd(player)));
      await Promise.all([one, two].map((player) => player.press(AFTER_GAME)));
      let total = 0;
      for (const [index, player] of [one, two].entries()) {
        const prize = await prizeOf(environment, mobiles[index] ?? '', 'fee -10');
        total += prize;
        await player.see(`₹${(START_BALANCE - 10 + prize).toFixed(2)}`);
      }
      // Either one player gets all 18, or the two shares add up to it.
      assert.equal(total, 18);
    },
  },
];
