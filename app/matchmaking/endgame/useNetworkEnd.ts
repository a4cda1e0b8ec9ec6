import { getTableSetting } from '@app/gametable/config';
import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { type RootState, rootStore, useAppSelector } from '@app/store/rootStore';
import { useEffect, useState } from 'react';
import { ownResultOf } from './ownResult';

const { MATCH_CANCELLED_NETWORK, NO_INTERNET, NONE } = GAME_TABLE_MODAL;

/** Whose way on from the dialog leads off the table is gone by then. */
const LEAVE_TIMEOUT_MS = 100;

/** The server cancels a game when a player's connection is gone for good: whose, and what to say. */
function dialogFor(state: RootState) {
  const { gameEndSubType } = ownResultOf(state);
  // It leads into the next game by itself, and who comes back long after the end wants to be asked.
  const wasThere = state.gameTable.gameState.gameState !== GAME_STATES_ENUM.FINISHED;
  if (gameEndSubType === 1 && wasThere && getTableSetting('showMatchCancelledModal')) {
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
 * Whether a dialog tells the player of this end and leads him on. Who closes it and stays, as one
 * can by the back button, is to find the usual result.
 */
export function useNetworkEnd(): boolean {
  const dialog = useAppSelector(dialogFor);
  const hasDialog = useAppSelector(({ gameTableModal }) => gameTableModal.name !== NONE);
  const [step, setStep] = useState<'waiting' | 'told' | 'stayed'>('waiting');
  useEffect(() => {
    if (dialog) {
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
