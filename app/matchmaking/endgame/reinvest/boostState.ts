import { twoWay } from '@platform/core/enumeration';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';

/** The player's decision about the offer on a `SuperBoost` card. */
export const SUPERBOOST_STATE = twoWay({
  NOT_SELECTED: 0,
  CONFIRM_REINVEST: 1,
  REINVESTED: 2,
  NOT_REINVESTED: 3,
});

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    SUPERBOOST: { battleId: string; type: number };
  }
}

/** Changes both `SuperBoost` cards of a battle: on the result screen and in the dialog. */
export function setStateOfAllCards(battleId: string, type: number): void {
  uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.SUPERBOOST, { battleId, type });
}
