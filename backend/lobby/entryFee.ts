import { missingIdentity } from '../kyc/limits';
import { mayPlayForMoney } from '../location';
import type { Session } from '../sessions';
import { addTransaction, balance, paisa, payFee, splitFee } from '../wallet';
import { type Template, usableFor } from './templates';

/** Why this player may not pay for any game now, whatever his app has checked before. */
export function paidGamesRefusal(session: Session): string | undefined {
  return mayPlayForMoney(session)
    ? missingIdentity(session.account)
    : 'Cash games are not allowed where you are';
}

/** Takes the fee of a battle from where its players pay it. */
export function payEntry(
  key: string,
  userId: number,
  template: Template,
  at?: number,
): 'booked' | 'known' | 'refused' {
  const fee = paisa(template.fee);
  return template.takesCredits
    ? addTransaction(key, userId, 'fee', { credits: -fee }, at)
    : payFee(key, userId, fee, usableFor(template), at);
}

/** What the player would pay in credits, and how much he is short of, in paisa. */
export function priceFor(template: Template, userId: number): { credits: number; missing: number } {
  const fee = paisa(template.fee);
  const wallet = balance(userId);
  if (template.takesCredits) {
    return { credits: fee, missing: Math.max(0, fee - wallet.credits) };
  }
  const { credits, winnings } = splitFee(userId, fee, usableFor(template));
  return { credits, missing: Math.max(0, winnings - wallet.winnings) };
}
