import { getTableSetting } from '@app/gametable/config';
import { isReportOpen } from '@app/gametable/screen/tableHooks';
import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { type RootState, rootStore, useAppSelector } from '@app/store/rootStore';
import { isAway } from '@device/phone/absence';
import { useEffect, useState } from 'react';
import { ownResultOf } from './ownResult';

const { MATCH_CANCELLED_NETWORK, NO_INTERNET, NONE } = GAME_TABLE_MODAL;

/**
 * If the player is still at the table this long after the dialog has closed, the back button has
 * closed it, not one of its own buttons.
 */
const LEAVE_TIMEOUT_MS = 100;

/**
 * Returns the dialog for a game that the server has ended because a player was offline for too
 * long. `gameEndSubType` is 1 if this was the opponent, and 2 if it was the player.
 */
function dialogFor(state: RootState) {
  const { gameEndSubType } = ownResultOf(state);
  // This dialog starts a new search automatically, so don't open it long after the end of the game.
  const hasJustEnded = state.gameTable.gameState.gameState !== GAME_STATES_ENUM.FINISHED;
  if (gameEndSubType === 1 && hasJustEnded && getTableSetting('showMatchCancelledModal')) {
    return MATCH_CANCELLED_NETWORK;
  }
  return gameEndSubType === 2 && getTableSetting('showGameTableNoInternetModal')
    ? NO_INTERNET
    : undefined;
}

function open(dialog: NonNullable<ReturnType<typeof dialogFor>>): void {
  if (dialog === MATCH_CANCELLED_NETWORK) {
    updateGameTableModal(dialog);
    return;
  }
  const { battleTemplate } = rootStore.getState().gameSearch.gameState;
  const isFree = battleTemplate?.entryFee === 0;
  updateGameTableModal(dialog, { isFree, from: 'endGameScreen', delay: 0 });
}

/**
 * Opens a dialog if a lost connection has ended the game, and returns whether it replaces the
 * result screen. If the player closes the dialog with the back button, or may not see it, the result
 * screen is shown after all.
 */
export function useNetworkEnd(): boolean {
  const dialog = useAppSelector(dialogFor);
  const hasDialog = useAppSelector(({ gameTableModal }) => gameTableModal.name !== NONE);
  const [step, setStep] = useState<'waiting' | 'told' | 'stayed'>('waiting');
  useEffect(() => {
    if (dialog === MATCH_CANCELLED_NETWORK && (isAway() || isReportOpen())) {
      // The player might not see the countdown to the next search, which takes the fee again.
      setStep('stayed');
    } else if (dialog) {
      open(dialog);
      setStep('told');
    }
  }, [dialog]);
  useEffect(() => {
    if (step === 'told' && !hasDialog) {
      const timer = setTimeout(() => setStep('stayed'), LEAVE_TIMEOUT_MS);
      return () => clearTimeout(timer);
    }
  }, [step, hasDialog]);
  return dialog !== undefined && step !== 'stayed';
}
