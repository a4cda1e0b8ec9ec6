import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { roundTo2 } from '@platform/core/utils/format';
import { BUTTON_STATE, type ButtonState, type League } from '../rules';

/** Returns the price of the next entry, and what the checks before a join need to know about it. */
export function entryOffer(league: League) {
  const { currentEntryFee = 0, currentDiscount = 0, walletApplied = 0 } = league;
  const finalFee = roundTo2(Math.max(0, currentEntryFee - currentDiscount));
  const isLow = finalFee !== 0 && Boolean(league.isInsufficientFund);
  const usesCredits = league.walletType === WALLET_TYPE.DISCOUNT_CREDITS && walletApplied !== 0;
  return {
    entryFee: currentEntryFee,
    finalFee,
    dcsUsed: walletApplied,
    hasSufficientBalance: !isLow,
    /** Rupees or credits that the player lacks for the fee. */
    missingMoney: isLow ? league.addCashRequired || finalFee : 0,
    confirmPayment: Boolean(league.showCurrencyUsageModal && usesCredits && finalFee !== 0),
  };
}

export const feeText = (fee: number): string => (fee === 0 ? 'FREE' : `₹${fee}`);

const LABELS: Readonly<Partial<Record<ButtonState, string>>> = {
  JOINED: 'Joined',
  CLOSED: 'Closed',
  FULL: 'Full',
  NOTIFY: 'Notify',
};

/** Returns the button's text, or "" for the buttons that show a fee instead. */
export function labelOf(state: ButtonState, league: League, isLarge: boolean): string {
  if (state === BUTTON_STATE.PLAY) {
    const hasPlayed = league.totalMatches !== league.matchesLeft;
    return isLarge && hasPlayed ? 'Play next game' : 'Play';
  }
  return LABELS[state] ?? '';
}
