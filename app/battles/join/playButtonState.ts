import { DEFAULT } from '@app/config/texts';
import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import type { ButtonType } from '@app/ui/buttonColors';
import { COLORS } from '@app/ui/theme';
import { roundTo2 } from '@platform/core/utils/format';

export interface Balances {
  depositBalance: number;
  withdrawableBalance: number;
  bonusBalance: number;
  instantCash: number;
}

interface Entry {
  entryValue: number;
  /** Largest part of the fee that may be paid from the bonus. */
  bonusAllowed: number;
  walletType: number;
  isInsufficientFund: boolean;
}

/**
 * Returns whether the player can pay the fee. For discount credits, and until the balance is
 * loaded, relies on `isInsufficientFund`, which the server sends with the battle.
 */
export function hasSufficientBalance(
  { entryValue, bonusAllowed, walletType, isInsufficientFund }: Entry,
  balances: Balances | undefined,
  extraCashEnabled: boolean,
): boolean {
  if (entryValue === 0) {
    return true;
  }
  if (!balances || walletType !== WALLET_TYPE.BONUS) {
    return !isInsufficientFund;
  }
  const usableBonus = Math.min(balances.bonusBalance, bonusAllowed);
  const extraCash = extraCashEnabled ? balances.instantCash : 0;
  const cash = balances.depositBalance + balances.withdrawableBalance + extraCash;
  // Compare whole paisa, because sums of rupees have rounding errors.
  return Math.round(cash * 100) >= Math.round((entryValue - usableBonus) * 100);
}

export type ButtonContentName = 'limitReached' | 'instantRequested' | 'requestInstant' | 'standard';

export interface PlayButtonState {
  freeLimitReached: boolean;
  isInstantContest: boolean;
  enableInstantButton: boolean;
  searchActiveOnCurrentTemplate: boolean;
  /**
   * The server's status text for the battle, or null. Any text hides the button that requests an
   * instant match.
   */
  templateStatus: string | null;
  isScheduled: boolean;
  isLive: boolean;
}

export function chooseButtonContent(facts: PlayButtonState): ButtonContentName {
  if (facts.freeLimitReached) {
    return 'limitReached';
  }
  if (facts.isInstantContest && facts.enableInstantButton) {
    if (facts.searchActiveOnCurrentTemplate) {
      return 'instantRequested';
    }
    if (!facts.templateStatus && (facts.isLive || !facts.isScheduled)) {
      return 'requestInstant';
    }
  }
  return 'standard';
}

export function priceLabel(entryValue: number, textPrefix = ''): string {
  return entryValue ? `${textPrefix}₹${roundTo2(entryValue)}` : DEFAULT.free;
}

export function buttonAppearance(
  isLive: boolean,
  sufficientBalance: boolean,
): { type: ButtonType; textColor: string } {
  if (!isLive) {
    return { type: 'GRAY', textColor: COLORS.Night80 };
  }
  return sufficientBalance
    ? { type: 'GREEN', textColor: COLORS.White }
    : { type: 'YELLOW', textColor: COLORS.Black };
}
