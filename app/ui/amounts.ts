/*
 * Writes rewards as text, for the eye and for screen readers. A missing reward type counts as
 * rupees.
 */
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { rupeeSymbol } from '@platform/core/constants';
import { formatIndianNumber, roundTo2 } from '@platform/core/utils/format';

export const DOT_STRING = '•';

/** Separates digits the Indian way: 150000 becomes "1,50,000". */
export const priceSeparationWithComma = (amount: number, withRupee = false): string =>
  `${withRupee ? rupeeSymbol : ''}${formatIndianNumber(amount)}`;

/**
 * Credits are rounded to two decimals but get no separators: 150000 becomes "150000 DCs", whereas
 * rupees become "₹1,50,000".
 */
export const getRewardText = (amount: number, rewardType?: number): string =>
  rewardType === BATTLE_REWARD_TYPE.DISCOUNT_CREDITS
    ? `${roundTo2(amount)} DCs`
    : priceSeparationWithComma(amount, true);

/** Like `getRewardText`, but for screen readers, which would spell "DCs". */
export const spokenReward = (amount: number, rewardType?: number): string =>
  rewardType === BATTLE_REWARD_TYPE.DISCOUNT_CREDITS
    ? `${roundTo2(amount)} discount credits`
    : getRewardText(amount, rewardType);
