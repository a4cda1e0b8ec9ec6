/*
 * Runs a backend and plays one signed-in user against it over HTTP, checking when paid battles and
 * leagues are refused and when they open again. Prizes and fees are written straight into the
 * wallet by direct calls, which relies on the backend sharing this process. All steps build on the
 * same wallet and cookie, so their order matters.
 */
import { findAccountByMobile } from '../accounts';
import { type Backend, startBackend } from '../server';
import { addTransaction, payPrize, transactionsOf } from '../wallet';

const MOBILE = '9000000192';
let backend: Backend;
let cookie = '';

async function post(path: string, body: object) {
  const init = { method: 'POST', headers: { cookie }, body: JSON.stringify(body) };
  return fetch(backend.url + path, init);
}

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so requests take their address from `backend.url`.
  backend = await startBackend({ port: 0 });
  const reply = await post('/control/signIn', { mobile: MOBILE });
  cookie = reply.headers.get('set-cookie') ?? '';
  await post('/api/user/locationV2', { lat: 19.07, lng: 72.87 });
});
afterAll(() => backend.close());

test('a player above a KYC limit can join no paid battle or league until the documents are verified', async () => {
  const { userId = 0 } = findAccountByMobile(MOBILE) ?? {};
  const { id: leagueId } = await (await post('/control/league', {})).json();
  const joinBattle = async (id: number) =>
    (await (await post('/api/casual/v3/battleJoin', { id })).json()).data;
  const joinLeague = async () => {
    const entry = { tournamentId: leagueId, entryFee: 25 };
    return (await post('/api/casual/leaderboard/join/v1', entry)).json();
  };
  const fees = () => transactionsOf(userId).filter(({ reason }) => reason === 'fee').length;
  const before = fees();

  // Amounts are in hundredths of a rupee: this is ₹1,100, above the ₹1,000 winnings limit.
  payPrize('much', userId, 1100_00, 'cash');
  const message = expect.stringContaining('verify your PAN');
  expect(await joinBattle(5002)).toEqual({ statusCode: 1090, message });
  expect(await joinBattle(5202)).toEqual({ statusCode: 1090, message });
  expect(await joinLeague()).toEqual({ err: true, error: message });
  expect(fees()).toBe(before);

  await post('/control/kycDocument', { mobile: MOBILE, method: 'panNumber' });
  expect((await joinLeague()).err).toBeFalsy();
  expect((await joinBattle(5002)).statusCode).toBe(1030);
  // One fee for the league and one for the battle.
  expect(fees()).toBe(before + 2);

  // Refunded fees don't count towards the limit.
  await post('/api/casual/v3/battleLeave', { gameID: 5002 });
  // The deposit isn't counted; the ₹15,000 fee and its refund cancel out.
  addTransaction('much in', userId, 'deposit', { deposit: 30_000_00 });
  addTransaction('much out', userId, 'fee', { deposit: -15_000_00 });
  addTransaction('back again', userId, 'refund', { deposit: 15_000_00 });
  expect((await joinBattle(5002)).statusCode).toBe(1030);
  await post('/api/casual/v3/battleLeave', { gameID: 5002 });
  // Without a refund, ₹15,000 exceeds the ₹10,000 fee limit, and a PAN alone no longer suffices.
  addTransaction('played', userId, 'fee', { deposit: -15_000_00 });
  expect((await joinBattle(5002)).message).toContain('complete your KYC');
});
