import type { Account } from '../accounts';
import { rupees, transactionsOf } from '../wallet';
import { hasKnownPan, isKycComplete } from './workflows';

/**
 * In rupees, over all games. Before the next paid game, a player who has won more than `winnings` must verify the
 * PAN, and a player who has paid more than `fees` must complete the whole KYC.
 */
const LIMITS = { winnings: 1000, fees: 10_000 };

function sumOf(account: Account, ...reasons: string[]): number {
  const amounts = transactionsOf(account.userId)
    .filter(({ reason }) => reasons.includes(reason))
    .flatMap(({ amounts: { deposit = 0, winnings = 0, bonus = 0 } }) => deposit + winnings + bonus);
  return rupees(Math.abs(amounts.reduce((sum, amount) => sum + amount, 0)));
}

/** The app requests this status before it joins a battle or league. */
export function cumulativeStatusOf(account: Account) {
  const won = sumOf(account, 'prize');
  const paid = sumOf(account, 'fee', 'refund');
  return {
    cumulativeWinningKycPopup: won > LIMITS.winnings && !hasKnownPan(account),
    userTotalWinningAmount: won,
    cumulativeBuyinKycPopup: paid > LIMITS.fees && !isKycComplete(account),
    cumulativeBuyinKycPopupMessage: `You have played for more than ₹${LIMITS.fees}. Please complete your KYC to go on.`,
    userTotalBuyInAmount: paid,
    userTotalBuyInLimit: LIMITS.fees,
  };
}

/**
 * Returns the message for a player who may not join a paid game because of these limits. The server checks
 * them again, whatever the app has checked.
 */
export function kycLimitRefusal(account: Account): string | undefined {
  const status = cumulativeStatusOf(account);
  if (status.cumulativeWinningKycPopup) {
    return `You have won more than ₹${LIMITS.winnings}. Please verify your PAN to play on for money.`;
  }
  return status.cumulativeBuyinKycPopup ? status.cumulativeBuyinKycPopupMessage : undefined;
}
