import { twoWay } from '@platform/core/enumeration';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';

/** How far the player has come with the offer to play on with a prize. */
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

/** Every card of this battle follows: the result's own, and the one in the dialog over it. */
export function tellAllCards(battleId: string, type: number): void {
  uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.SUPERBOOST, { battleId, type });
}
