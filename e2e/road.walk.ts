import assert from 'node:assert/strict';
import {
  AFTER_GAME,
  awaitSameBoard,
  awaitTurn,
  boardOf,
  bookings,
  playQuickly,
  playToTheEnd,
  tapOnce,
} from './game';
import { LARGE } from './kit';
import type { Walk } from './run';

const START = 790.5;

export const walks: Walk[] = [
  {
    name: 'a player reads the rules once, beats or loses to a computer and is paid to the paisa',
    builds: ['web', 'free'],
    async run(house) {
      const mobile = '9000000021';
      await playQuickly(house, 2);
      const player = await house.phone({ signedIn: mobile });
      await player.see('All Battles');
      await player.press('Play for ₹10');
      await player.press('Start Searching');
      await player.see('Matching...');
      await player.find('Opponent: ready').waitFor();
      await playToTheEnd(player);
      await player.press(AFTER_GAME);
      await player.see('All Battles');

      const booked = await bookings(house, mobile);
      assert.equal(booked[0], 'fee -10');
      const prize = Number(booked[1]?.replace('prize ', '') ?? 0);
      assert.ok([0, 9, 18].includes(prize), `${booked}`);
      if (await player.find('Add Cash').isVisible()) {
        await player.see(`₹${(START - 10 + prize).toFixed(2)}`);
      }
      await player.press('Play for ₹10');
      await player.see('Matching...');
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
        house.phone({ signedIn: mobiles[1], knowsRules: true, size: LARGE }),
      ]);
      await Promise.all([one, two].map((player) => player.press('Play for ₹10')));
      await one.see('Player0023');
      await two.see('Player0022');

      const [first, second] = await Promise.race([
        awaitTurn(one).then(() => [one, two] as const),
        awaitTurn(two).then(() => [two, one] as const),
      ]);
      const before = await boardOf(second);
      await tapOnce(first);
      await tapOnce(first);
      await awaitSameBoard(
        () => boardOf(first),
        () => boardOf(second, true),
      );
      assert.notDeepEqual(await boardOf(second), before);

      await Promise.all([one, two].map(playToTheEnd));
      await Promise.all([one, two].map((player) => player.press(AFTER_GAME)));
      let total = 0;
      for (const [index, player] of [one, two].entries()) {
        const booked = await bookings(house, mobiles[index] ?? '');
        assert.equal(booked[0], 'fee -10');
        const prize = Number(booked[1]?.replace('prize ', '') ?? 0);
        total += prize;
        await player.see(`₹${(START - 10 + prize).toFixed(2)}`);
      }
      assert.equal(total, 18);
    },
  },
];
