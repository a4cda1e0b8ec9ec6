import { randomUUID } from 'node:crypto';
import { accountOf, onAccountOpened } from './accounts';
import { now } from './clock';
import { onControl } from './control';

/**
 * The wallet of a player has four balances, in whole paisa. An entry fee in cash is paid from
 * credits and bonus first, up to the battle's limits, then from deposits, then from winnings. Some
 * battles are paid in credits only.
 */
type BalanceType = 'deposit' | 'winnings' | 'bonus' | 'credits';
export type Amounts = Partial<Record<BalanceType, number>>;
export type Currency = 'cash' | 'credits';
/** `known`: there already was a transaction with this key, so nothing has changed. */
export type TransactionResult = 'booked' | 'known' | 'refused';

export interface WalletTransaction {
  key: string;
  userId: number;
  reason: string;
  amounts: Amounts;
  at: number;
}

const WELCOME_AMOUNTS: Amounts = { deposit: 750_50, bonus: 40_00, credits: 120_00 };
const BALANCE_TYPES: readonly BalanceType[] = ['deposit', 'winnings', 'bonus', 'credits'];

const balances = new Map<number, Record<BalanceType, number>>();
const ledger = new Map<string, WalletTransaction>();

export function paisa(rupees: number): number {
  return Math.round(rupees * 100);
}

export function rupees(paise: number): number {
  return paise / 100;
}

export function balance(userId: number): Readonly<Record<BalanceType, number>> {
  return balances.get(userId) ?? { deposit: 0, winnings: 0, bonus: 0, credits: 0 };
}

/** Returns the balances after a transaction, or undefined if one of them would be negative. */
function balanceAfter(held: Record<BalanceType, number>, reason: string, amounts: Amounts) {
  const next = { ...held };
  for (const type of BALANCE_TYPES) {
    const amount = amounts[type] ?? 0;
    if (!Number.isSafeInteger(amount)) {
      throw new Error(`Transaction "${reason}": ${amount} is not a whole number of paisa`);
    }
    next[type] += amount;
    if (next[type] < 0) {
      return undefined;
    }
  }
  return next;
}

/**
 * Adds a transaction and updates the balances. All money moves through this function.
 *
 * - Each key is used once: a repeated transaction changes nothing, and returns 'known'.
 * - If a balance would become negative, the whole transaction is refused.
 */
export function addTransaction(
  key: string,
  userId: number,
  reason: string,
  amounts: Amounts,
  at = now(),
): TransactionResult {
  if (ledger.has(key)) {
    return 'known';
  }
  const next = balanceAfter(balance(userId), reason, amounts);
  if (!next) {
    return 'refused';
  }
  balances.set(userId, next);
  ledger.set(key, { key, userId, reason, amounts, at });
  return 'booked';
}

/** Parts of a fee that may be paid from bonus and credits, in paisa. */
export interface Usable {
  bonus?: number;
  credits?: number;
}

/**
 * Splits a fee (in paisa) between the balances. The rest is charged to the winnings. If they are too
 * low, `addTransaction` refuses the fee.
 */
export function splitFee(userId: number, fee: number, usable: Usable): Record<BalanceType, number> {
  const held = balance(userId);
  const credits = Math.min(fee, usable.credits ?? 0, held.credits);
  const bonus = Math.min(fee - credits, usable.bonus ?? 0, held.bonus);
  const deposit = Math.min(fee - credits - bonus, held.deposit);
  return { credits, bonus, deposit, winnings: fee - credits - bonus - deposit };
}

/** Pays an entry fee (in paisa) from the balances that `splitFee` chooses. */
export function payFee(
  key: string,
  userId: number,
  fee: number,
  usable: Usable,
  at?: number,
): TransactionResult {
  const { credits, bonus, deposit, winnings } = splitFee(userId, fee, usable);
  const amounts = { credits: -credits, bonus: -bonus, deposit: -deposit, winnings: -winnings };
  return addTransaction(key, userId, 'fee', amounts, at);
}

/** Reverses a transaction: each amount goes back to the balance from which it was taken. */
export function refund(key: string): TransactionResult {
  const taken = ledger.get(key);
  if (!taken) {
    return 'refused';
  }
  const amounts: Amounts = {};
  for (const type of BALANCE_TYPES) {
    amounts[type] = -(taken.amounts[type] ?? 0);
  }
  return addTransaction(`refund:${key}`, taken.userId, 'refund', amounts);
}

export function payPrize(
  key: string,
  userId: number,
  prize: number,
  currency: Currency,
  at?: number,
) {
  const amounts = currency === 'cash' ? { winnings: prize } : { credits: prize };
  return addTransaction(key, userId, 'prize', amounts, at);
}

/** Returns the amounts of a transaction, or {} if there is none with this key. */
export function amountsOf(key: string | undefined): Amounts {
  return ledger.get(key ?? '')?.amounts ?? {};
}

/**
 * Returns the player's transactions, the oldest first. They are sorted here, because those of the
 * sample account were added with past dates.
 */
export function transactionsOf(userId: number): WalletTransaction[] {
  return [...ledger.values()]
    .filter((transaction) => transaction.userId === userId)
    .sort((a, b) => a.at - b.at);
}

onAccountOpened(({ userId, since }) => {
  addTransaction(`welcome:${userId}`, userId, 'welcome', WELCOME_AMOUNTS, since);
});

/** Transactions of the `money` command. They take amounts in paisa. */
const CONTROL_TRANSACTIONS: Readonly<Record<string, (amount: number) => Amounts>> = {
  deposit: (amount) => ({ deposit: amount }),
  withdrawal: (amount) => ({ winnings: -amount }),
  bonus: (amount) => ({ bonus: amount }),
  credits: (amount) => ({ credits: amount }),
  prize: (amount) => ({ winnings: amount }),
};

onControl(
  'money',
  `{mobile, deposit, withdrawal, bonus, credits, prize}: adds transactions of so many rupees to a player's wallet,
as the payment system or a game would. If one isn't possible, none is added. Returns the balances in rupees.`,
  ({ mobile, ...rupeesOf }) => {
    const { userId } = accountOf(mobile);
    let held = balance(userId);
    const transactions = Object.entries(rupeesOf).map(([reason, amount]) => {
      const amounts = typeof amount === 'number' && CONTROL_TRANSACTIONS[reason]?.(paisa(amount));
      const next = amounts && balanceAfter(held, reason, amounts);
      if (!amounts || !next) {
        throw new Error(`Can't add ${reason} of ${JSON.stringify(amount)} rupees`);
      }
      held = next;
      return { reason, amounts };
    });
    for (const { reason, amounts } of transactions) {
      addTransaction(randomUUID(), userId, reason, amounts);
    }
    return Object.fromEntries(BALANCE_TYPES.map((type) => [type, rupees(balance(userId)[type])]));
  },
);

onControl(
  'wallet',
  '{mobile}: returns the balances and all transactions of a player, in paisa.',
  ({ mobile }) => {
    const { userId } = accountOf(mobile);
    return { balance: balance(userId), movements: transactionsOf(userId) };
  },
);
