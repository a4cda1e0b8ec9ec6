import type { Account } from '../accounts';
import { rupees, transactionsOf } from '../wallet';
import { hasKnownPan, isKycComplete } from './workflows';

/** In rupees, over all games. Who has won or paid more plays on once it is known who he is. */
const LIMITS = { winnings: 1000, fees: 10_000 };

function sumOf(account: Account, ...reasons: string[]): number {
  const amounts = transactionsOf(account.userId)
    .filter(({ reason }) => reasons.includes(reason))
    .flatMap(({ amounts: { deposit = 0, winnings = 0, bonus = 0 } }) => deposit + winnings + bonus);
  return rupees(Math.abs(amounts.reduce((sum, amount) => sum + amount, 0)));
}

/** What the app asks before each paid game. */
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

/** What a player over these limits reads when he asks for a paid game all the same. */
export function missingIdentity(account: Account): string | undefined {
  const status = cumulativeStatusOf(account);
  if (status.cumulativeWinningKycPopup) {
    return `You have won more than ₹${LIMITS.winnings}. Please verify your PAN to play on for money.`;
  }
  return status.cumulativeBuyinKycPopup ? status.cumulativeBuyinKycPopupMessage : undefined;
}
