import { trackInBothServices } from '@app/config/analytics';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { reinvestApi } from '@app/server/api';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { spokenReward } from '@app/ui/amounts';
import { showClosableToast } from '@device/dialogs/closableToast';
import { createAwayCheck } from '@device/phone/absence';
import { announce } from '@device/screen/announce';
import { countNewScreen } from '@platform/core/dialogQueue';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { dataChanged } from '@platform/core/serverData';
import { noop } from '@platform/core/store';
import { roundTo2 } from '@platform/core/utils/format';
import { useEffect, useRef, useState } from 'react';
import { SUPERBOOST_STATE, setStateOfAllCards } from './boostState';

const { DISCOUNT_CREDITS } = BATTLE_REWARD_TYPE;
const { NOT_SELECTED, CONFIRM_REINVEST, REINVESTED, NOT_REINVESTED } = SUPERBOOST_STATE;

export interface SuperBoostProps {
  /** Asks for a confirmation before the prize is moved. */
  showReInvestConfirmationModal?: boolean;
  winAmount?: number;
  /** Number of discount credits that are offered for moving the prize (`winAmount`). */
  extraReward?: number;
  /** By default the battle of the current table. */
  battleId?: string;
  fromSuperBoostModal?: boolean;
  onClose?: () => void;
  /** Called at the start and the end of a transfer. The dialog must stay open in between. */
  disableActions?: (areDisabled: boolean) => void;
}

/** The first call may already have taken a minute, and the dialog can't be closed during a transfer. */
const REPEAT_TIMEOUT_MS = 10_000;

/** Without a reply, nobody knows yet whether the money has moved. */
const UNCONFIRMED = 'Transfer not confirmed. Please check your balance';

/**
 * Closes the toast about a failed transfer. Shared by the dialog and the card on the result, because
 * the player can retry on the other one.
 */
let closeFailureToast = noop;

/** Returns the data of the `SuperBoost` card and the functions for its buttons. */
export function useSuperBoost({
  showReInvestConfirmationModal = false,
  winAmount = 0,
  extraReward = 0,
  battleId,
  fromSuperBoostModal = false,
  onClose = () => {},
  disableActions = () => {},
}: SuperBoostProps) {
  const [offer] = useState(() => ({
    battleId: battleId || gameTableVariables.BattleId,
    details: {
      source: fromSuperBoostModal ? 'modal' : 'on_scorecard',
      amount_won: roundTo2(winAmount),
      dc_given: roundTo2(extraReward),
    },
  }));
  const [state, setState] = useState<number>(NOT_SELECTED);
  const [isBusy, setBusy] = useState(false);
  const isSending = useRef(false);
  const isUnmounted = useRef(false);
  const retryCount = useRef(0);

  useEffect(() => {
    trackInBothServices('GST_REINVEST_SCREEN_VIEW', offer.details);
    const handleChange = ({ battleId: changedId, type }: UiEventPayloads['SUPERBOOST']) => {
      if (changedId === offer.battleId) {
        setState(type);
      }
    };
    const stop = uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.SUPERBOOST, handleChange);
    isUnmounted.current = false;
    return () => {
      isUnmounted.current = true;
      stop();
    };
  }, [offer]);

  const setStateOfCards = (type: number) => {
    // The next question has its buttons in the same place, and a second tap would answer it.
    countNewScreen();
    setStateOfAllCards(offer.battleId, type);
  };

  const track = (cta: string) => {
    const click = { ...offer.details, cta, retryCount: retryCount.current };
    trackInBothServices('GST__REINVEST_SCREEN_CLICK', click);
  };
  const decline = () => {
    track('No');
    setStateOfCards(NOT_REINVESTED);
    onClose();
  };

  const reinvest = async () => {
    // A transfer can't be undone, so a second press must not send another one.
    if (isSending.current) {
      return;
    }
    isSending.current = true;
    closeFailureToast();
    track('Yes, Reinvest');
    disableActions(true);
    setBusy(true);
    const wasAway = createAwayCheck();
    const transfer = { tId: `CG_${offer.battleId}` };
    let result = await reinvestApi(transfer);
    // Without a reply, or after an error of the server, the money may have moved. If the player still waits, ask
    // again.
    const isUnconfirmed = result.isError && (result.status ?? 500) >= 500;
    if (isUnconfirmed && !isUnmounted.current && !wasAway()) {
      result = await reinvestApi(transfer, REPEAT_TIMEOUT_MS);
    }
    disableActions(false);
    setBusy(false);
    isSending.current = false;
    dataChanged('money');
    const hasMoved = !result.isError && result.data?.data?.done;
    if (hasMoved) {
      setStateOfCards(REINVESTED);
    }
    // The player has left the result. Toasts and dialogs would appear in the next game.
    if (isUnmounted.current) {
      return;
    }
    if (hasMoved) {
      announce(`You received ${spokenReward(offer.details.dc_given, DISCOUNT_CREDITS)}`);
      onClose();
      return;
    }
    closeFailureToast = showClosableToast(isUnconfirmed ? UNCONFIRMED : 'Transfer Unsuccessful');
    if (fromSuperBoostModal) {
      onClose();
    }
    if (retryCount.current > 0) {
      decline();
    }
    retryCount.current += 1;
  };

  return {
    ...offer.details,
    state,
    isBusy,
    decline,
    accept: () => {
      if (showReInvestConfirmationModal) {
        track('Yes Boost');
        setStateOfCards(CONFIRM_REINVEST);
      } else {
        void reinvest();
      }
    },
    goBack: () => {
      track('No, Go Back');
      setStateOfCards(NOT_SELECTED);
    },
    confirm: () => void reinvest(),
  };
}
