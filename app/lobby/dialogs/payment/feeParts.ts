import { rupeeSymbol } from '@platform/core/constants';
import { roundTo2 } from '@platform/core/utils/format';

/**
 * Splits a fee in rupees into the part that discount credits pay (`applied`) and the rest
 * (`payable`). One credit is worth one rupee.
 */
export function feePartsOf(entryValue: number, walletApplied = 0) {
  const applied = roundTo2(walletApplied);
  return { applied, payable: roundTo2(entryValue - applied) };
}

export const inRupees = (amount: number): string => `${rupeeSymbol}${amount}`;
