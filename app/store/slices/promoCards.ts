import type { SentAction } from '@platform/core/store';
import { PROMO_CARDS_ACTIONS } from '../actions';

/** For lobbies with promotion cards. This app's lobby has none, so the list stays empty. */
export interface PromoCardsState {
  cardsList: readonly object[];
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    UPDATE_PROMO_CARDS_DATA: readonly object[];
  }
}

const initialState: PromoCardsState = { cardsList: [] };

export function promoCardsReducer(
  state: PromoCardsState = initialState,
  action: SentAction,
): PromoCardsState {
  return action.type === PROMO_CARDS_ACTIONS.UPDATE_PROMO_CARDS_DATA
    ? { cardsList: action.payload }
    : state;
}
