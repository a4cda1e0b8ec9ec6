import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { openQuestion } from '@app/ui/dialogs/question';
import { getWalletBalance } from '@platform/account/profileApi';
import { countNewScreen } from '@platform/core/dialogQueue';
import { dataOf } from '@platform/core/reply';
import { roundTo2 } from '@platform/core/utils/format';
import { ShowToast } from '@platform/core/utils/messages';
import { SCREEN } from '../vocabulary';
import type { CheckRequest } from './checkRequest';
import { resultWhileOnScreen } from './serverCheck';

/** Returns false, and shows the new fee, if the player has seen another one. */
export function checkFee({
  entryValue,
  findFee,
}: Pick<CheckRequest, 'entryValue' | 'findFee'>): boolean {
  const fee = findFee?.() ?? entryValue;
  if (fee !== entryValue) {
    // The second tap of a double tap must not accept the new fee.
    countNewScreen();
    ShowToast(`The entry fee is ₹${roundTo2(fee)} now`);
  }
  return fee === entryValue;
}

type Payment = Pick<CheckRequest, 'entryValue' | 'walletApplied' | 'screen'>;

/**
 * Returns whether the player has to confirm that discount credits pay a part of this battle's fee.
 */
export const mustConfirmCredits = ({
  showCurrencyUsageModal,
  walletType,
  walletApplied,
  entryValue,
}: Battle): boolean =>
  showCurrencyUsageModal &&
  walletType === WALLET_TYPE.DISCOUNT_CREDITS &&
  Boolean(walletApplied && entryValue);

/**
 * Fetches the credits in the wallet. Returns undefined if the player has cancelled the press in the
 * meantime, or if the call has failed, after a toast.
 */
async function fetchCredits(): Promise<number | undefined> {
  const result = await resultWhileOnScreen(getWalletBalance);
  const wallet = result && dataOf(result);
  if (result && !wallet) {
    ShowToast('Something went wrong. Please retry');
  }
  return wallet && (wallet.dcsBl ?? 0);
}

const hasCreditsFor = ({ walletApplied = 0 }: Payment, credits: number): boolean =>
  roundTo2(credits) >= roundTo2(walletApplied);

/**
 * Asks the player to confirm how much of the fee the credits pay. If fewer credits are left by
 * then, writes their number to `payment.walletApplied` and asks again. Returns false if the player
 * closes the dialog.
 */
async function confirmFee(payment: Payment): Promise<boolean> {
  const { entryValue, walletApplied, screen } = payment;
  const credits = await openQuestion<'CONFIRM_BATTLE_PAYMENT', number>(
    MODAL_TYPE.CONFIRM_BATTLE_PAYMENT,
    (resolve) => ({
      entryValue,
      walletApplied,
      screen,
      async onPlayClick() {
        const found = await fetchCredits();
        if (found !== undefined) {
          resolve(found);
        }
      },
    }),
  );
  if (credits === undefined) {
    return false;
  }
  if (!hasCreditsFor(payment, credits)) {
    payment.walletApplied = credits;
    return confirmFee(payment);
  }
  updateDialogAction(MODAL_TYPE.NONE, {});
  return true;
}

export function confirmPayment(request: CheckRequest): boolean | Promise<boolean> {
  if (!request.confirmPayment) {
    return true;
  }
  request.setIsLoading(false);
  return confirmFee(request);
}

/**
 * Creates the check of the fee for a search that starts later: after the rules of the game, or again after a
 * search has ended. Call this when the player sees the fee, because the check compares the later fee with it.
 *
 * The check returns whether the fee may be taken, or undefined if the player has seen the reason and can press
 * again. It waits for the server only if discount credits pay a part of the fee.
 */
export function createFeeCheck(battleId: number | string) {
  const readTile = () => rootStore.getState().cashGame.battles[battleId];
  let seen = readTile();
  /** Returns false, too, if the fee has changed while the question was open. */
  const confirm = async (payment: Payment) => {
    const findFee = () => readTile()?.entryValue ?? payment.entryValue;
    return (await confirmFee(payment)) && checkFee({ entryValue: payment.entryValue, findFee });
  };
  return async (): Promise<boolean | undefined> => {
    const tile = readTile() ?? seen;
    if (!tile) {
      return true;
    }
    const shown = seen ?? tile;
    const { entryValue, walletApplied = 0 } = tile;
    if (![shown, tile].some(mustConfirmCredits)) {
      seen = tile;
      return checkFee({ entryValue: shown.entryValue, findFee: () => entryValue }) || undefined;
    }
    const payment = { entryValue, walletApplied, screen: SCREEN.CASH_GAME };
    const paysLess = walletApplied < (shown.walletApplied ?? 0);
    if (entryValue !== shown.entryValue || paysLess || !mustConfirmCredits(shown)) {
      seen = tile;
      return confirm(payment);
    }
    const credits = await fetchCredits();
    if (credits === undefined) {
      return undefined;
    }
    return (
      hasCreditsFor({ ...payment, walletApplied: shown.walletApplied }, credits) ||
      confirm({ ...payment, walletApplied: credits })
    );
  };
}
