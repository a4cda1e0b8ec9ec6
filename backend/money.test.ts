/*
 * Runs deposits, withdrawals and the reinvestment of prizes through their HTTP routes on an
 * in-process Hono app, then checks the result in the wallet itself. Both tests sign in by the same
 * mobile number, so they compare with a balance read beforehand instead of fixed totals. Requests
 * take rupees while the wallet counts in paisa, which is why amounts are divided by 100 on the way
 * out.
 */
import { Hono } from 'hono';
import { findAccountByMobile } from './accounts';
import './auth';
import { controlRoutes } from './control';
import { remember } from './lobby/history';
import { findTemplate } from './lobby/templates';
import { moneyRoutes } from './money';
import { reinvestmentRoutes } from './reinvestment';
import { balance, payPrize } from './wallet';

const MOBILE = '9700000011';

async function signedIn() {
  const app = new Hono();
  controlRoutes(app);
  moneyRoutes(app);
  reinvestmentRoutes(app);
  const body = JSON.stringify({ mobile: MOBILE });
  const signIn = await app.request('/control/signIn', { method: 'POST', body });
  // `app.request` keeps no cookies between calls, so the session cookie has to be passed on by
  // hand.
  const headers = { Cookie: signIn.headers.get('Set-Cookie') ?? '' };
  const post = async (path: string, data: object) =>
    (await app.request(path, { method: 'POST', headers, body: JSON.stringify(data) })).json();
  return { post, userId: findAccountByMobile(MOBILE)?.userId ?? 0 };
}

test('money moves once per transfer, and never more than there is', async () => {
  const { post, userId } = await signedIn();
  const start = balance(userId);
  await post('/api/money/deposit', { id: 'a', amount: 12.3 });
  // The same id again: 12.3 rupees are 1230 paisa, and the balance may rise by them only once.
  await post('/api/money/deposit', { id: 'a', amount: 12.3 });
  expect(balance(userId).deposit).toBe(start.deposit + 12_30);
  // 0 and -5 are below the minimum, 'x' becomes NaN, and 1e9 is above the maximum.
  for (const amount of [0, -5, 'x', 1e9]) {
    expect((await post('/api/money/deposit', { id: 'b', amount })).status.success).toBe(false);
  }
  // One rupee more than the winnings, so that even with no winnings the amount reaches the minimum
  // and it is the wallet that refuses.
  const tooMuch = { id: 'c', amount: start.winnings / 100 + 1 };
  expect((await post('/api/money/withdrawal', tooMuch)).status.success).toBe(false);
  expect(balance(userId).winnings).toBe(start.winnings);
});

test('a prize is moved to the deposits once, by whom it belongs to, while it is there', async () => {
  const { post, userId } = await signedIn();
  const template = findTemplate(5006);
  if (!template) {
    throw new Error('No such battle');
  }
  const play = (battleId: string, prize: number) => {
    const prizeKey = `prize:${battleId}`;
    // The wallet entry and the remembered game share this key, which ties the prize to its battle.
    payPrize(prizeKey, userId, prize, 'cash');
    const game = { battleId, userId, template, seats: [], standings: [], startedAt: 0, endedAt: 0 };
    remember({ ...game, prizeKey });
  };
  play('11', 80_00);
  const reinvest = async (tId: string) =>
    (await post('/bfm/api/rara/reinvest', { tId })).data.done as boolean;
  const before = balance(userId);
  // The repeated call also reports success, though the balance below shows that the prize moved
  // once.
  expect([await reinvest('CG_11'), await reinvest('CG_11')]).toEqual([true, true]);
  // 8000 paisa change from winnings to deposits, and a quarter of that, 2000, is added as credits.
  expect(balance(userId)).toEqual({
    ...before,
    deposit: before.deposit + 80_00,
    winnings: before.winnings - 80_00,
    credits: before.credits + 20_00,
  });
  // No battle 12 was played, and '11' lacks the prefix `CG_`.
  expect([await reinvest('CG_12'), await reinvest('11')]).toEqual([false, false]);

  play('13', 50_00);
  // Withdrawing everything takes the new prize along, so nothing is left to reinvest.
  const all = balance(userId).winnings / 100;
  await post('/api/money/withdrawal', { id: 'all', amount: all });
  expect(await reinvest('CG_13')).toBe(false);
});
