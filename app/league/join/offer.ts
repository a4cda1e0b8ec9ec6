import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { entriesIn } from '@app/store/slices/leaderboardTournament';
import { roundTo2 } from '@platform/core/utils/format';
import { BUTTON_STATE, type ButtonState, type League, matchesLeftOf } from '../rules';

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

/**
 * Returns the offer that counts for a press on the button now. `pressed` is the league at the moment of
 * the press. If the player has got the entry since, nothing is left to pay.
 */
export function offerSince(pressed: League, latest: League) {
  // A new list of leagues may lack this one.
  const league = latest.status === undefined ? pressed : latest;
  if (entriesIn(league) > entriesIn(pressed)) {
    return { ...entryOffer(pressed), missingMoney: 0, confirmPayment: false };
  }
  const offer = entryOffer(league);
  // Without the credits that the button has shown, the entry costs more cash.
  const confirmPayment = offer.confirmPayment || entryOffer(pressed).confirmPayment;
  return { ...offer, confirmPayment };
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

/** Returns the second line of a large Play button, or "" if there is none. */
export function gamesLeftText(state: ButtonState, league: League, isLarge: boolean): string {
  const left = matchesLeftOf(league);
  return state === BUTTON_STATE.PLAY && isLarge && left
    ? `( ${left} ${left === 1 ? 'game' : 'games'} available )`
    : '';
}

/**
 * Returns what screen readers say for the button. Never undefined: Android would continue to read the
 * previous label, for example "Join for ₹30" on a button that shows "Play".
 */
export function spokenLabel(state: ButtonState, league: League, isLarge: boolean): string {
  if (state !== BUTTON_STATE.JOIN && state !== BUTTON_STATE.REJOIN) {
    const label = labelOf(state, league, isLarge) || 'Loading';
    return `${label} ${gamesLeftText(state, league, isLarge)}`.trim();
  }
  const verb = state === BUTTON_STATE.JOIN ? 'Join' : 'Re-join';
  const { entryFee, finalFee, dcsUsed } = entryOffer(league);
  const discount = entryFee === finalFee ? '' : ` instead of ₹${entryFee}`;
  const credits = dcsUsed === 0 ? '' : `, use ${dcsUsed} discount credits`;
  return `${verb} for ${feeText(finalFee)}${discount}${credits}`;
}
