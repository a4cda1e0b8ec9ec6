import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { dispatchAction, noop } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { getEnabledOstraFlow, initOstraKycCheck, type KycRules } from '@platform/kyc/kycCheck';
import { platformDialogs } from '@platform/ui/dialogs';
import { type BlockStatus, blockStatus, type CumulativeStatus, cumulativeAPI } from './api';

/** The one kind of KYC and payment-proof dialogs that joins open. */
const PAID_GAMES_BLOCKED = 'paidGamesBlocked';

/** Without its dialog nobody could answer; the server judges the join in any case. */
const canAsk = (dialog: PlatformModalType) => platformDialogs.get(dialog) !== undefined;

/** First gate of a join: what the player has paid and won so far may call for an identity check. */
export async function checkCumulativeAPIResponse(
  gameId: number,
  buyInAmount: number,
  onPass: () => void,
  popupRoute: string,
  setIsLoading: (isLoading: boolean) => void,
): Promise<void> {
  const result = await cumulativeAPI();
  const status: CumulativeStatus = (!result.isError && result.data) || {};
  if (buyInAmount && status.cumulativeWinningKycPopup) {
    const rules = cumulativeRule(status.userTotalWinningAmount);
    initOstraKycCheck('MIN_PAN', rules, false, onPass);
  } else if (buyInAmount && status.cumulativeBuyinKycPopup && canAsk(PlatformModalType.POPUP_KYC)) {
    openBuyInDialog(status, { gameId, buyInAmount, popupRoute });
  } else {
    onPass();
    return;
  }
  setIsLoading(false);
}

function cumulativeRule(value: number | undefined): KycRules {
  return { CUMMULATIVE_AMOUNT: { value, type: 'INTEGER' } };
}

function openBuyInDialog(
  status: CumulativeStatus,
  { gameId, buyInAmount, popupRoute }: { gameId: number; buyInAmount: number; popupRoute: string },
): void {
  const { cumulativeBuyinKycPopupMessage, userTotalBuyInAmount, userTotalBuyInLimit } = status;
  openDialog(PlatformModalType.POPUP_KYC, {
    ostraSdkParams: {
      route: `${getEnabledOstraFlow()}GAMEPLAY`,
      rules: cumulativeRule(userTotalBuyInAmount),
    },
    kycModalType: PAID_GAMES_BLOCKED,
    limitText: cumulativeBuyinKycPopupMessage,
    trackingProps: {
      popupRoute,
      criteria: `${popupRoute}_BUYIN_${userTotalBuyInLimit}`,
      gameType: 'CASUAL',
      gameId,
      message: cumulativeBuyinKycPopupMessage,
      buyInAmount,
      userTotalBuyInAmount,
      userTotalBuyInLimit,
    },
  });
}

/** Second gate: a player who is barred from paid games learns what to do about it. */
export async function handleBlockStatusResponse(
  entryValue: number,
  onPass: () => void,
  setIsLoading: (isLoading: boolean) => void,
): Promise<void> {
  const result = await blockStatus();
  const dialog = result.isError ? undefined : dialogForBarred(result.data ?? {});
  if (result.isError) {
    showToastMessage('Something went wrong. Please retry');
  } else if (entryValue && dialog && canAsk(dialog)) {
    openBarredDialog(dialog);
  } else {
    onPass();
    return;
  }
  setIsLoading(false);
}

/** A player who can't do anything about the bar goes on: the server refuses him in its own words. */
function dialogForBarred(status: BlockStatus): PlatformModalType | undefined {
  const { isJoinContestBlocked, showPaymentProof, showJoinContestKyc } = status;
  if (isJoinContestBlocked && showPaymentProof) {
    return PlatformModalType.POPUP_PAYMENT_PROOF;
  }
  return isJoinContestBlocked && showJoinContestKyc ? PlatformModalType.POPUP_KYC : undefined;
}

function openBarredDialog(dialog: PlatformModalType): void {
  if (dialog === PlatformModalType.POPUP_PAYMENT_PROOF) {
    openDialog(dialog, { paymentProofModalType: PAID_GAMES_BLOCKED, onClose: noop });
    return;
  }
  openDialog(dialog, {
    ostraSdkParams: {
      route: `${getEnabledOstraFlow()}FRAUD_ADDCASH`,
      rules: { FRAUD: { value: true, type: 'BOOLEAN' } } satisfies KycRules,
    },
    kycModalType: PAID_GAMES_BLOCKED,
    onClose: noop,
    trackingProps: { popupRoute: 'GAME_PLAY', criteria: 'FRAUD_ADD_CASH', gameType: 'RARA' },
  });
}

function openDialog(type: PlatformModalType, data: object): void {
  dispatchAction(updateDialogState({ type, data }));
}
