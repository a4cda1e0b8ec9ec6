import { PROMO_CARDS_ACTIONS } from '../actions';

export interface PromoCardsState {
  cardsList: object[];
}

const initialState: PromoCardsState = { cardsList: [] };

export function promoCardsReducer(
  state: PromoCardsState = initialState,
  action: { type: typeof PROMO_CARDS_ACTIONS.UPDATE_PROMO_CARDS_DATA; payload: object[] },
): PromoCardsState {
  return action.type === PROMO_CARDS_ACTIONS.UPDATE_PROMO_CARDS_DATA
    ? { ...state, cardsList: action.payload }
    : state;
}
