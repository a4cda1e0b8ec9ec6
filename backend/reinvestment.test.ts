import { Hono } from 'hono';
import { findAccountByMobile } from './accounts';
import './auth';
import { controlRoutes } from './control';
import { addFinishedGame } from './lobby/history';
import { findTemplate } from './lobby/templates';
import { reinvestmentRoutes } from './reinvestment';
import { addTransaction, balance, payPrize } from './wallet';

const MOBILE = '9700000011';

async function signedIn() {
  const app = new Hono();
  controlRoutes(app);
  reinvestmentRoutes(app);
  const body = JSON.stringify({ mobile: MOBILE });
  const signIn = await app.request('/control/signIn', { method: 'POST', body });
  const headers = { Cookie: signIn.headers.get('Set-Cookie') ?? '' };
  const post = async (path: string, data: object) =>
    (await app.request(path, { method: 'POST', headers, body: JSON.stringify(data) })).json();
  return { post, userId: findAccountByMobile(MOBILE)?.userId ?? 0 };
}

test('a prize can be reinvested once, and only while the player still has the winnings', async () => {
  const { post, userId } = await signedIn();
  const template = findTemplate(5006);
  if (!template) {
    throw new Error('Battle 5006 does not exist');
  }
  const play = (battleId: string, prize: number) => {
    const prizeKey = `prize:${battleId}`;
    payPrize(prizeKey, userId, prize, 'cash');
    const game = { battleId, userId, template, seats: [], standings: [], startedAt: 0, endedAt: 0 };
    addFinishedGame({ ...game, prizeKey });
  };
  play('11', 80_00);
  const reinvest = async (tId: string) =>
    (await post('/bfm/api/rara/reinvest', { tId })).data.done as boolean;
  const before = balance(userId);
  expect([await reinvest('CG_11'), await reinvest('CG_11')]).toEqual([true, true]);
  expect(balance(userId)).toEqual({
    ...before,
    deposit: before.deposit + 80_00,
    winnings: before.winnings - 80_00,
    credits: before.credits + 20_00,
  });
  expect([await reinvest('CG_12'), await reinvest('11')]).toEqual([false, false]);

  play('13', 50_00);
  addTransaction('all', userId, 'withdrawal', { winnings: -balance(userId).winnings });
  expect(await reinvest('CG_13')).toBe(false);
});
