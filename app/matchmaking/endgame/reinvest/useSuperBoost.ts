import { trackInBothServices } from '@app/config/analytics';
import { reinvestApi } from '@app/server/api';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { dispatchAction } from '@platform/core/store';
import { roundTo2 } from '@platform/core/utils/format';
import { ShowToast } from '@platform/core/utils/messages';
import { useEffect, useRef, useState } from 'react';
import { SUPERBOOST_STATE, tellAllCards } from './boostState';

const { NOT_SELECTED, CONFIRM_REINVEST, REINVESTED, NOT_REINVESTED } = SUPERBOOST_STATE;

export interface SuperBoostProps {
  /** "Yes, Boost!" asks once more before it moves the money. */
  showReInvestConfirmationModal?: boolean;
  /** The prize that would be moved, and the discount credits offered for it. */
  winAmount?: number;
  extraReward?: number;
  /** By default the battle of this table. */
  battleId?: string;
  fromSuperBoostModal?: boolean;
  onClose?: () => void;
  /** Nothing may be closed while the money moves. */
  disableActions?: (areDisabled: boolean) => void;
}

/** What the card shows, and what its buttons do. */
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
  const isGone = useRef(false);
  const retryCount = useRef(0);

  useEffect(() => {
    trackInBothServices('GST_REINVEST_SCREEN_VIEW', offer.details);
    const follow = ({ battleId: of, type }: UiEventPayloads['SUPERBOOST']) => {
      if (of === offer.battleId) {
        setState(type);
      }
    };
    const stop = uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.SUPERBOOST, follow);
    isGone.current = false;
    return () => {
      isGone.current = true;
      stop();
    };
  }, [offer]);

  const tell = (type: number) => tellAllCards(offer.battleId, type);

  const report = (cta: string) => {
    const click = { ...offer.details, cta, retryCount: retryCount.current };
    trackInBothServices('GST__REINVEST_SCREEN_CLICK', click);
  };
  const decline = () => {
    report('No');
    tell(NOT_REINVESTED);
    onClose();
  };

  const reinvest = async () => {
    // It can't be taken back, so no second press may send it again.
    if (isSending.current) {
      return;
    }
    isSending.current = true;
    report('Yes, Reinvest');
    disableActions(true);
    setBusy(true);
    const result = await reinvestApi({ tId: `CG_${offer.battleId}` });
    disableActions(false);
    setBusy(false);
    isSending.current = false;
    // Also after a failure: the answer alone may have been lost.
    dispatchAction(fetchCurrentBalanceAction());
    const isMoved = !result.isError && result.data?.data?.done;
    if (isMoved) {
      tell(REINVESTED);
    }
    // After a late answer the wallet says it all: what is on screen belongs to the next game.
    if (isGone.current) {
      return;
    }
    if (isMoved) {
      onClose();
      return;
    }
    ShowToast('Transfer Unsuccessful');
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
        report('Yes Boost');
        tell(CONFIRM_REINVEST);
      } else {
        void reinvest();
      }
    },
    goBack: () => {
      report('No, Go Back');
      tell(NOT_SELECTED);
    },
    confirm: () => void reinvest(),
  };
}
