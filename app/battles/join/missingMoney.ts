import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { ConfigUtils } from '@app/store/ConfigUtils';
import type { RootState } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { roundTo2 } from '@platform/core/utils/format';

type Entry = Pick<
  Battle,
  'entryValue' | 'bonusAllowed' | 'walletType' | 'isInsufficientFund' | 'addCashRequired'
>;

/**
 * Returns how many rupees or credits the player lacks for the fee: 0 if the balance is sufficient.
 * For discount credits, and until the balance is loaded, uses the amount that the server has sent
 * with the battle.
 */
export function missingMoney({ profileStore }: Pick<RootState, 'profileStore'>, entry: Entry) {
  const { entryValue, bonusAllowed, walletType, isInsufficientFund, addCashRequired } = entry;
  if (entryValue === 0) {
    return 0;
  }
  if (!profileStore.balanceFetched || walletType !== WALLET_TYPE.BONUS) {
    return isInsufficientFund ? roundTo2(addCashRequired || entryValue) : 0;
  }
  const { depositBalance, withdrawableBalance, bonusBalance, instantCash } = profileStore;
  const extraCash = ConfigUtils.getRaraAppConfig().extraCashEnabled ? instantCash : 0;
  const usableBonus = Math.min(bonusBalance, bonusAllowed);
  // Whole paisa, because sums of rupees have rounding errors.
  const missing = entryValue - usableBonus - depositBalance - withdrawableBalance - extraCash;
  return Math.max(0, Math.round(missing * 100)) / 100;
}
