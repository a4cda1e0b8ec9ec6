/*
 * Checks the wallet through its exported functions. Accounts start with the welcome amounts:
 * 750.50 rupees of deposits, 40 of bonus and 120 of credits. The ledger is shared by the tests, so
 * each uses its own phone number and transaction keys.
 */
import { openAccount } from './accounts';
import { addTransaction, balance, payFee, payPrize, refund } from './wallet';

const account = (mobile: string) => openAccount(mobile).userId;

test('a fee is taken once from the balances in their order, and refunded once to the same balances', () => {
  const user = account('9000000001');
  payPrize('prize-0', user, 250_00, 'cash');
  const before = balance(user);
  // The bonus pays its limit of 10 rupees, the deposits all their 750.50 and the winnings the
  // other 9.50. Credits stay at 120, because no limit for them is given.
  expect(payFee('fee-1', user, 770_00, { bonus: 10_00 })).toBe('booked');
  expect(payFee('fee-1', user, 770_00, { bonus: 10_00 })).toBe('known');
  expect(balance(user)).toEqual({ deposit: 0, winnings: 240_50, bonus: 30_00, credits: 120_00 });
  expect([refund('fee-1'), refund('fee-1')]).toEqual(['booked', 'known']);
  expect(balance(user)).toEqual(before);
});

test('a transaction that the balances don’t cover is refused completely', () => {
  const user = account('9000000002');
  const before = balance(user);
  expect(payFee('fee-2', user, 800_00, { bonus: 10_00 })).toBe('refused');
  expect(addTransaction('fee-3', user, 'fee', { deposit: -1_00, credits: -121_00 })).toBe(
    'refused',
  );
  expect(balance(user)).toEqual(before);
  // A refused fee never enters the ledger, so there is nothing to reverse.
  expect(refund('fee-2')).toBe('refused');
  expect(() => addTransaction('odd', user, 'odd', { deposit: 0.5 })).toThrow('whole number');
});

test('a prize with the same key is paid only once', () => {
  const user = account('9000000003');
  payPrize('prize-1', user, 18_00, 'cash');
  payPrize('prize-1', user, 18_00, 'cash');
  expect(balance(user).winnings).toBe(18_00);
});
