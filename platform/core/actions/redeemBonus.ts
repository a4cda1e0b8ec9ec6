/**
 * Defines the steps of redeeming a bonus: a request, its success or failure, and a reset.
 */
export const REDEEM_BONUS = 'KIVORA_REDEEM_BONUS';
export const REDEEM_BONUS_SUCCESS = 'KIVORA_REDEEM_BONUS_SUCCESS';
export const REDEEM_BONUS_FAILURE = 'KIVORA_REDEEM_BONUS_FAILURE';
export const RESET_REDEEM_BONUS = 'KIVORA_RESET_REDEEM_BONUS';

/**
 * Amount, message and `redeemType` are optional, so a reducer must cope without them.
 */
export type RedeemBonusAction =
  | { type: typeof REDEEM_BONUS; params: object }
  | { type: typeof REDEEM_BONUS_SUCCESS; amount?: number; redeemType?: number }
  | { type: typeof REDEEM_BONUS_FAILURE; message?: string; redeemType?: number }
  | { type: typeof RESET_REDEEM_BONUS };
