import { randomUUID } from 'node:crypto';
import { accountOf, onAccountOpened } from './accounts';
import { now } from './clock';
import { onControl } from './control';

/**
 * Money lies in pockets, in whole paisa. An entry fee takes the bonus as far as the game allows
 * it, then deposits, then winnings. Discount credits are a currency of their own.
 */
type Pocket = 'deposit' | 'winnings' | 'bonus' | 'credits';
export type Amounts = Partial<Record<Pocket, number>>;
export type Currency = 'cash' | 'credits';

export interface WalletTransaction {
  key: string;
  userId: number;
  reason: string;
  amounts: Amounts;
  at: number;
}

const START: Amounts = { deposit: 750_50, bonus: 40_00, credits: 120_00 };
const POCKETS: readonly Pocket[] = ['deposit', 'winnings', 'bonus', 'credits'];

const balances = new Map<number, Record<Pocket, number>>();
const ledger = new Map<string, WalletTransaction>();

export function paisa(rupees: number): number {
  return Math.round(rupees * 100);
}

export function rupees(paise: number): number {
  return paise / 100;
}

export function balance(userId: number): Readonly<Record<Pocket, number>> {
  return balances.get(userId) ?? { deposit: 0, winnings: 0, bonus: 0, credits: 0 };
}

/** What is in the pockets after a movement, unless one would be left below zero. */
function balanceAfter(held: Record<Pocket, number>, reason: string, amounts: Amounts) {
  const next = { ...held };
  for (const pocket of POCKETS) {
    const amount = amounts[pocket] ?? 0;
    if (!Number.isSafeInteger(amount)) {
      throw new Error(`${reason}: ${amount} is not a whole number of paisa`);
    }
    next[pocket] += amount;
    if (next[pocket] < 0) {
      return undefined;
    }
  }
  return next;
}

/**
 * The one way to move money. The same key books once, however often it is asked for; a movement
 * that would leave a pocket below zero is refused whole.
 */
export function addTransaction(
  key: string,
  userId: number,
  reason: string,
  amounts: Amounts,
  at = now(),
): 'booked' | 'known' | 'refused' {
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

/** What of a fee may come from other pockets than cash, in paisa. */
export interface Usable {
  bonus?: number;
  credits?: number;
}

/** How a fee (in paisa) would be paid now. The winnings take the rest, also beyond what is there. */
export function splitFee(userId: number, fee: number, usable: Usable): Record<Pocket, number> {
  const held = balance(userId);
  const credits = Math.min(fee, usable.credits ?? 0, held.credits);
  const bonus = Math.min(fee - credits, usable.bonus ?? 0, held.bonus);
  const deposit = Math.min(fee - credits - bonus, held.deposit);
  return { credits, bonus, deposit, winnings: fee - credits - bonus - deposit };
}

/** Takes an entry fee (in paisa). */
export function payFee(
  key: string,
  userId: number,
  fee: number,
  usable: Usable,
  at?: number,
): 'booked' | 'known' | 'refused' {
  const { credits, bonus, deposit, winnings } = splitFee(userId, fee, usable);
  const amounts = { credits: -credits, bonus: -bonus, deposit: -deposit, winnings: -winnings };
  return addTransaction(key, userId, 'fee', amounts, at);
}

/** Gives back exactly what a movement took, to the pockets it came from. */
export function refund(key: string): 'booked' | 'known' | 'refused' {
  const taken = ledger.get(key);
  if (!taken) {
    return 'refused';
  }
  const amounts: Amounts = {};
  for (const pocket of POCKETS) {
    amounts[pocket] = -(taken.amounts[pocket] ?? 0);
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

/** What was booked under a key; no key and no booking move nothing. */
export function amountsOf(key: string | undefined): Amounts {
  return ledger.get(key ?? '')?.amounts ?? {};
}

/** In the order of their time, which for those of earlier days is not that of the booking. */
export function transactionsOf(userId: number): WalletTransaction[] {
  return [...ledger.values()]
    .filter((movement) => movement.userId === userId)
    .sort((a, b) => a.at - b.at);
}

onAccountOpened(({ userId, since }) => {
  addTransaction(`welcome:${userId}`, userId, 'welcome', START, since);
});

/** What comes from outside: the payment system, or a present of the house. In paisa. */
const OUTSIDE: Readonly<Record<string, (amount: number) => Amounts>> = {
  deposit: (amount) => ({ deposit: amount }),
  withdrawal: (amount) => ({ winnings: -amount }),
  bonus: (amount) => ({ bonus: amount }),
  credits: (amount) => ({ credits: amount }),
  prize: (amount) => ({ winnings: amount }),
};

onControl(
  'money',
  `{mobile, deposit, withdrawal, bonus, credits, prize}: books so many rupees in or out, as the
payment system or a game would, all of them or none; answers what the player holds then, in rupees too.`,
  ({ mobile, ...rupeesOf }) => {
    const { userId } = accountOf(mobile);
    let held = balance(userId);
    const asked = Object.entries(rupeesOf).map(([reason, amount]) => {
      const amounts = typeof amount === 'number' && OUTSIDE[reason]?.(paisa(amount));
      const next = amounts && balanceAfter(held, reason, amounts);
      if (!amounts || !next) {
        throw new Error(`No ${reason} of ${JSON.stringify(amount)} rupees is possible`);
      }
      held = next;
      return { reason, amounts };
    });
    for (const { reason, amounts } of asked) {
      addTransaction(randomUUID(), userId, reason, amounts);
    }
    return Object.fromEntries(POCKETS.map((pocket) => [pocket, rupees(balance(userId)[pocket])]));
  },
);

onControl(
  'wallet',
  '{mobile}: what this player holds, and how it came to that, in paisa.',
  ({ mobile }) => {
    const { userId } = accountOf(mobile);
    return { balance: balance(userId), movements: transactionsOf(userId) };
  },
);
