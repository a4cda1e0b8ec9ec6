import { BATTLE_REWARD_TYPE } from '@app/gametable/protocol/vocabulary';
import { rupeeSymbol } from '@platform/core/constants';

export const DOT_STRING = '•';

const indianNumber = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 3 });

/** 150000 as 1,50,000. */
export const priceSeparationWithComma = (amount: number, withRupee = false): string =>
  `${withRupee ? rupeeSymbol : ''}${indianNumber.format(amount)}`;

export const getRewardText = (amount: number, rewardType?: number): string =>
  rewardType === BATTLE_REWARD_TYPE.DISCOUNT_CREDITS
    ? `${amount} DCs`
    : priceSeparationWithComma(amount, true);
