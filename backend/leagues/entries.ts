import type { Account } from '../accounts';
import { now } from '../clock';
import { type Amounts, addTransaction, balance, paisa, refund, rupees } from '../wallet';
import type { Price } from './kinds';
import { type Entry, entriesOf, gamesLeftFor, type League, sellsEntries } from './league';

/** Returns the price of this player's next entry. */
export function priceFor(league: League, userId: number): Price {
  const { kind, schedule } = league;
  if (entriesOf(league, userId).length > 0) {
    return kind.reEntry;
  }
  return now() < schedule.offerEnds ? kind.early : kind.first;
}

/** Splits the price into the parts paid with discount credits and with cash, in paisa. */
export function splitPrice({ fee, discount, credits }: Price, userId: number) {
  const total = paisa(fee - discount);
  const fromCredits = Math.min(total, paisa(credits), balance(userId).credits);
  return { fromCredits, fromCash: total - fromCredits };
}

/** Returns how much cash the player lacks for the price, in paisa. */
export function missingFor(price: Price, userId: number): number {
  const { deposit, winnings } = balance(userId);
  return Math.max(0, splitPrice(price, userId).fromCash - deposit - winnings);
}

/**
 * Sells an entry at the price that the player has confirmed, and never takes more cash than confirmed.
 * Returns the reason for a refusal, or undefined for success.
 *
 * If the player still has games left, the call repeats one whose reply got lost: it succeeds, and nothing is
 * paid again.
 */
export function buyEntry(
  league: League,
  account: Account,
  shownFee: number,
  shownCredits = 0,
): string | undefined {
  const { userId } = account;
  if (gamesLeftFor(league, userId) > 0) {
    return undefined;
  }
  if (!sellsEntries(league)) {
    return 'This league takes no more entries';
  }
  const price = priceFor(league, userId);
  const fee = price.fee - price.discount;
  if (paisa(fee) !== paisa(shownFee)) {
    return `The Buy-in is ₹${fee} now`;
  }
  const { fromCash } = splitPrice(price, userId);
  if (fromCash > paisa(shownFee - shownCredits)) {
    return `This entry takes ₹${rupees(fromCash)} of your cash now`;
  }
  const number = entriesOf(league, userId).length + 1;
  const feeKey = `league:${league.id}:${userId}:${number}`;
  if (addTransaction(feeKey, userId, 'fee', amountsFor(price, userId)) === 'refused') {
    return 'Your balance is too low for this league';
  }
  addEntry(league, account, number, feeKey);
  return undefined;
}

function amountsFor(price: Price, userId: number): Amounts {
  const { fromCredits, fromCash } = splitPrice(price, userId);
  const deposit = Math.min(fromCash, balance(userId).deposit);
  return { credits: -fromCredits, deposit: -deposit, winnings: -(fromCash - deposit) };
}

function addEntry(league: League, account: Account, number: number, feeKey: string): Entry {
  // Digits only, because the list of past games shows this id.
  const joinedId = `${league.id}${account.userId}${String(number).padStart(2, '0')}`;
  const entry: Entry = {
    joinedId,
    account,
    number,
    feeKey,
    games: [],
    previousRank: 0,
  };
  league.entries.push(entry);
  return entry;
}

/** Refunds exactly what each player has paid. */
export function refundEntries({ entries }: League): void {
  for (const { feeKey } of entries) {
    refund(feeKey);
  }
}
