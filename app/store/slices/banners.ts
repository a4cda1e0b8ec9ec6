/*
 * Keeps a set of banners and a loading flag, which one action raises and the next successful reply
 * lowers. A sign-out restores the empty state.
 */
import type { SentAction } from '@platform/core/store';
import { GLOBAL_ACTIONS } from '../actions';

/** For lobbies with banners. This app's lobby has none, so the state stays empty. */
export interface BannersState {
  banners: object;
  loadingBanners: boolean;
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    UPDATE_BANNER_IN_PROGRESS: undefined;
    UPDATE_BANNER_SUCCEEDED: object;
  }
}

const initialState: BannersState = { banners: [], loadingBanners: false };

export function bannersReducer(
  state: BannersState = initialState,
  action: SentAction,
): BannersState {
  switch (action.type) {
    case 'UPDATE_BANNER_IN_PROGRESS':
      return { ...state, loadingBanners: true };
    case 'UPDATE_BANNER_SUCCEEDED':
      // The spread stores a list as an object with its indexes as keys: ['a', 'b'] becomes { 0:
      // 'a', 1: 'b' }.
      return { banners: { ...action.payload }, loadingBanners: false };
    case GLOBAL_ACTIONS.CLEAR_APP:
      return initialState;
    default:
      return state;
  }
}
