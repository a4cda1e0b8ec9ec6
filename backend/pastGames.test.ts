import { Hono } from 'hono';
import { controlRoutes } from './control';
import { myGamesRoutes } from './myGames';
import { openAccountWithHistory } from './pastGames';
import { balance, rupees, transactionsOf } from './wallet';

const MOBILE = '9700000001';

test('the balance of an account with simulated history equals the sum of its games and other transactions', async () => {
  const { userId } = openAccountWithHistory(MOBILE, 'rara_paid');
  const app = new Hono();
  controlRoutes(app);
  myGamesRoutes(app);
  const signIn = await app.request('/control/signIn', {
    method: 'POST',
    body: JSON.stringify({ mobile: MOBILE }),
  });
  const headers = { Cookie: signIn.headers.get('Set-Cookie') ?? '' };
  const read = async (path: string) => (await app.request(path, { headers })).json();

  let net = 0;
  let cursor = '';
  let games = 0;
  while (true) {
    const { data } = await read(`/api/my-games/sport/CASUAL/variant/50?size=10${cursor}`);
    for (const game of data.myGamesList) {
      expect(game.totalwinnings - game.totalbuyin).toBeCloseTo(game.netwinnings, 5);
      net += Math.round(game.netwinnings * 100);
      games += 1;
      cursor = `&timestamp=${game.starttime}`;
    }
    if (data.myGamesList.length < 10) {
      break;
    }
  }
  const { totalSummary } = await read('/api/v2/total-game-summary');
  expect(totalSummary.battle).toBe(games);

  const others = transactionsOf(userId)
    .filter(({ reason }) => reason !== 'fee' && reason !== 'prize')
    .map(({ amounts: { deposit = 0, winnings = 0, bonus = 0 } }) => deposit + winnings + bonus);
  const { deposit, winnings, bonus } = balance(userId);
  const sum = others.reduce((total, amount) => total + amount, net);
  expect(rupees(sum)).toBe(rupees(deposit + winnings + bonus));
});
