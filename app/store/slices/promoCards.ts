import type { SentAction } from '@platform/core/store';

const PROMO_CARDS_ACTIONS = { UPDATE_PROMO_CARDS_DATA: 'UPDATE_PROMO_CARDS_DATA' } as const;

export interface PromoCardsState {
  cardsList: object[];
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    UPDATE_PROMO_CARDS_DATA: object[];
  }
}

const initialState: PromoCardsState = { cardsList: [] };

export function promoCardsReducer(
  state: PromoCardsState = initialState,
  action: SentAction,
): PromoCardsState {
  return action.type === PROMO_CARDS_ACTIONS.UPDATE_PROMO_CARDS_DATA
    ? { ...state, cardsList: action.payload }
    : state;
}
