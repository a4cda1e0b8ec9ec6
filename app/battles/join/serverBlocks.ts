/**
 * Two checks before a join: whether the player has to complete an identity check because of the
 * total fees or winnings, and whether the server has blocked the player from paid games. They stop
 * a free game only if the block status can't be loaded.
 */
import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute } from '@app/navigation/actions';
import type { BlockStatus, CumulativeStatus } from '@app/server/api';
import type { LobbyApiResult } from '@app/server/result';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import type { EventParameters } from '@kyc/engine/types';
import { updateDialogState } from '@platform/core/actions/dialog';
import { findInAreas } from '@platform/core/area';
import { PlatformModalType } from '@platform/core/constants';
import { dispatchAction, noop } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { cancelKycSearch, initOstraKycCheck } from '@platform/kyc/kycCheck';
import { getEnabledOstraFlow } from '@platform/kyc/settings';
import { KycPopupType } from '@platform/promotions/kycPopup';
import { onNextPress } from './latestPress';

/** Selects the texts of the dialogs `POPUP_KYC` and `POPUP_PAYMENT_PROOF`. */
const { PAID_GAMES_BLOCKED } = KycPopupType;
const POPUP_ROUTE = 'GAME_PLAY';

type BlockDialogKind = 'POPUP_KYC' | 'POPUP_PAYMENT_PROOF';

/**
 * Returns whether an area provides the dialog. Without it the join continues, because the server
 * checks the player again anyway.
 */
const hasDialog = (dialog: BlockDialogKind) => findInAreas('dialogs', dialog) !== undefined;

interface Entry {
  gameID: number;
  /** The fee in rupees. 0 means free. */
  entryValue: number;
  setIsLoading: (isLoading: boolean) => void;
}

/**
 * Returns whether the join may continue. Above the limit for winnings, starts the identity check,
 * and returns true when the player has completed it. Above the limit for fees, opens a dialog and
 * returns false.
 */
export function checkCumulativeAPIResponse(
  result: LobbyApiResult<CumulativeStatus>,
  entry: Entry,
): boolean | Promise<boolean> {
  const status: CumulativeStatus = (!result.isError && result.data) || {};
  if (!entry.entryValue) {
    return true;
  }
  if (status.cumulativeWinningKycPopup) {
    const rules = cumulativeRule(status.userTotalWinningAmount);
    return new Promise((resolve) => {
      // The check opens only after its code has loaded, so the next press can still cancel it.
      const stopListening = onNextPress(cancelKycSearch);
      void initOstraKycCheck('MIN_PAN', rules, false, () => resolve(true)).then(() => {
        stopListening();
        entry.setIsLoading(false);
      });
    });
  }
  if (status.cumulativeBuyinKycPopup && hasDialog(PlatformModalType.POPUP_KYC)) {
    openBuyInDialog(status, entry);
    return false;
  }
  return true;
}

function cumulativeRule(value: number | undefined): EventParameters {
  return { CUMMULATIVE_AMOUNT: { value, type: 'INTEGER' } };
}

/**
 * Closes the lobby dialog that contains the pressed button, because it would cover the screens of the
 * identity check. The dialog of the search screen stays, and hides itself above other screens.
 */
function closePressedDialog(): void {
  if (!isRoute(ROUTE_NAMES.GameSearch)) {
    updateDialogAction(MODAL_TYPE.NONE, {});
  }
}

function openBuyInDialog(status: CumulativeStatus, { gameID, entryValue }: Entry): void {
  const { cumulativeBuyinKycPopupMessage, userTotalBuyInAmount, userTotalBuyInLimit } = status;
  const data = {
    ostraSdkParams: {
      route: `${getEnabledOstraFlow()}GAMEPLAY`,
      rules: cumulativeRule(userTotalBuyInAmount),
    },
    kycModalType: PAID_GAMES_BLOCKED,
    limitText: cumulativeBuyinKycPopupMessage,
    trackingProps: {
      popupRoute: POPUP_ROUTE,
      criteria: `${POPUP_ROUTE}_BUYIN_${userTotalBuyInLimit}`,
      gameType: 'CASUAL',
      gameId: gameID,
      message: cumulativeBuyinKycPopupMessage,
      buyInAmount: entryValue,
      userTotalBuyInAmount,
      userTotalBuyInLimit,
    },
  };
  closePressedDialog();
  dispatchAction(updateDialogState({ type: PlatformModalType.POPUP_KYC, data }));
}

/**
 * Returns whether the join may continue. If the player can end the block, opens a dialog that
 * explains how.
 */
export function handleBlockStatusResponse(
  result: LobbyApiResult<BlockStatus>,
  { entryValue }: Entry,
): boolean {
  if (result.isError) {
    showToastMessage('Something went wrong. Please retry');
    return false;
  }
  const dialog = blockDialogFor(result.data ?? {});
  if (entryValue && dialog && hasDialog(dialog)) {
    openBlockDialog(dialog);
    return false;
  }
  return true;
}

/**
 * Returns the dialog that explains how to end the block. There is none if the player can't do
 * anything: then the join continues, and the server refuses it with its own message.
 */
function blockDialogFor(status: BlockStatus): BlockDialogKind | undefined {
  const { isJoinContestBlocked, showPaymentProof, showJoinContestKyc } = status;
  if (isJoinContestBlocked && showPaymentProof) {
    return PlatformModalType.POPUP_PAYMENT_PROOF;
  }
  return isJoinContestBlocked && showJoinContestKyc ? PlatformModalType.POPUP_KYC : undefined;
}

function openBlockDialog(dialog: BlockDialogKind): void {
  closePressedDialog();
  if (dialog === PlatformModalType.POPUP_PAYMENT_PROOF) {
    const data = { paymentProofModalType: PAID_GAMES_BLOCKED, onClose: noop };
    dispatchAction(updateDialogState({ type: dialog, data }));
    return;
  }
  const data = {
    ostraSdkParams: {
      route: `${getEnabledOstraFlow()}FRAUD_ADDCASH`,
      rules: { FRAUD: { value: true, type: 'BOOLEAN' } } satisfies EventParameters,
    },
    kycModalType: PAID_GAMES_BLOCKED,
    onClose: noop,
    trackingProps: { popupRoute: POPUP_ROUTE, criteria: 'FRAUD_ADD_CASH', gameType: 'RARA' },
  };
  dispatchAction(updateDialogState({ type: dialog, data }));
}
