import { rupeeSymbol } from '@platform/core/constants';
import { roundTo2 } from '@platform/core/utils/format';

/** A fee in rupees: what credits take over, and what is left to pay. One credit counts as a rupee. */
export function feePartsOf(entryValue: number, walletApplied = 0) {
  const applied = roundTo2(walletApplied);
  return { applied, payable: roundTo2(entryValue - applied) };
}

export const inRupees = (amount: number): string => `${rupeeSymbol}${amount}`;
