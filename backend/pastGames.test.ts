/*
 * Checks the list of games and the summary against the wallet, reading both through the HTTP
 * routes as a signed-in player. The first test builds three leagues by hand to pin down when one
 * counts as won. The second pages through a simulated history and adds up the games and the
 * remaining transactions, which must give the player's balance.
 */
import assert from 'node:assert/strict';
import { Hono } from 'hono';
import { openAccount } from './accounts';
import { now } from './clock';
import { controlRoutes } from './control';
import { addPastGame, type PlayedGame } from './lobby/history';
import { templatesFor } from './lobby/templates';
import { myGamesRoutes } from './myGames';
import { openAccountWithHistory } from './pastGames';
import { addTransaction, balance, paisa, rupees, transactionsOf } from './wallet';

const MOBILE = '9700000001';

/** Returns a function that reads from the backend as this player. */
async function signIn(mobile: string) {
  const app = new Hono();
  controlRoutes(app);
  myGamesRoutes(app);
  const reply = await app.request('/control/signIn', {
    method: 'POST',
    body: JSON.stringify({ mobile }),
  });
  const headers = { Cookie: reply.headers.get('Set-Cookie') ?? '' };
  return async (path: string) => (await app.request(path, { headers })).json();
}

test('a league counts as won only if its prize is at least as high as its fee', async () => {
  const { userId } = openAccount('9700000002');
  const [template] = templatesFor(undefined);
  assert(template);
  // The fee is 10 rupees, so these prizes give a loss, a draw and a gain. The outcome is 'won' in
  // all three, which leaves the amounts to decide `haswon`.
  for (const prize of [5, 10, 15]) {
    const [battleId, feeKey, prizeKey] = [`league${prize}`, `fee${prize}`, `prize${prize}`];
    addTransaction(feeKey, userId, 'fee', { deposit: -10_00 });
    addTransaction(prizeKey, userId, 'prize', { winnings: paisa(prize) });
    const standings: PlayedGame['standings'] = [
      { userId, outcome: 'won', rank: 1, score: 9, prize },
    ];
    // Start times differ by milliseconds: the league with prize 5 is the newest and comes first in
    // the list, as expected below.
    const startedAt = now() - prize;
    const times = { startedAt, endedAt: startedAt };
    const keys = { battleId, feeKey, prizeKey };
    addPastGame({ ...keys, ...times, userId, template, standings, seats: [], isLeague: true });
  }
  const read = await signIn('9700000002');
  const { data } = await read('/api/my-games/sport/CASUAL/variant/1?size=10');
  expect(data.myGamesList).toMatchObject([
    { netwinnings: -5, haswon: false },
    { netwinnings: 0, haswon: true },
    { netwinnings: 5, haswon: true },
  ]);
});

test('the balance of an account with simulated history equals the sum of its games and other transactions', async () => {
  const { userId } = openAccountWithHistory(MOBILE, 'rara_paid');
  const read = await signIn(MOBILE);

  let net = 0;
  let cursor = '';
  let games = 0;
  while (true) {
    // Variant 50 is neither battles (0) nor leagues (1), so the list contains both.
    const { data } = await read(`/api/my-games/sport/CASUAL/variant/50?size=10${cursor}`);
    for (const game of data.myGamesList) {
      expect(game.totalwinnings - game.totalbuyin).toBeCloseTo(game.netwinnings, 5);
      // Adds up whole paisa, so that fractions of rupees don't pile up rounding errors.
      net += Math.round(game.netwinnings * 100);
      games += 1;
      // After the loop this holds the start of the page's oldest game. The route returns only
      // games that started before it, so none is repeated.
      cursor = `&timestamp=${game.starttime}`;
    }
    // A short page is the last one. If the number of games is a multiple of 10, an empty page ends
    // the loop.
    if (data.myGamesList.length < 10) {
      break;
    }
  }
  // The summary has no age limit, unlike the list, so equal counts also show that no simulated
  // game is too old to be listed.
  const { totalSummary } = await read('/api/v2/total-game-summary');
  expect(totalSummary.battle).toBe(games);

  // Fees and prizes are already contained in `net`; counting them here would double them. Credits
  // are left out on both sides.
  const others = transactionsOf(userId)
    .filter(({ reason }) => reason !== 'fee' && reason !== 'prize')
    .map(({ amounts: { deposit = 0, winnings = 0, bonus = 0 } }) => deposit + winnings + bonus);
  const { deposit, winnings, bonus } = balance(userId);
  const sum = others.reduce((total, amount) => total + amount, net);
  expect(rupees(sum)).toBe(rupees(deposit + winnings + bonus));
});
