import { kycLimitRefusal } from '../kyc/limits';
import { mayPlayForMoney } from '../location';
import type { Session } from '../sessions';
import {
  addTransaction,
  balance,
  paisa,
  payFee,
  splitFee,
  type TransactionResult,
} from '../wallet';
import { type Template, usableFor } from './templates';

/**
 * Returns why the player can't join games for money, or undefined. The app checks the same, but
 * can't be trusted.
 */
export function paidGamesRefusal(session: Session): string | undefined {
  return mayPlayForMoney(session)
    ? kycLimitRefusal(session.account)
    : 'Cash games are not allowed where you are';
}

/** Takes the entry fee of a battle, in cash or in credits. */
export function payEntry(
  key: string,
  userId: number,
  template: Template,
  at?: number,
): TransactionResult {
  const fee = paisa(template.fee);
  return template.takesCredits
    ? addTransaction(key, userId, 'fee', { credits: -fee }, at)
    : payFee(key, userId, fee, usableFor(template), at);
}

/**
 * Returns how much of the fee the player would pay in credits, and how much the player lacks for the
 * fee. Both in paisa.
 */
export function priceFor(template: Template, userId: number): { credits: number; missing: number } {
  const fee = paisa(template.fee);
  const wallet = balance(userId);
  if (template.takesCredits) {
    return { credits: fee, missing: Math.max(0, fee - wallet.credits) };
  }
  const { credits, winnings } = splitFee(userId, fee, usableFor(template));
  return { credits, missing: Math.max(0, winnings - wallet.winnings) };
}
