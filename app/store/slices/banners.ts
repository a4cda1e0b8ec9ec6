import { BANNER_ACTIONS, GLOBAL_ACTIONS } from '../actions';
import { API_STATE, apiActionType } from '../apiActions';

export interface BannersState {
  banners: object;
  loadingBanners: boolean;
}

const initialState: BannersState = { banners: [], loadingBanners: false };

const FETCHING = apiActionType(BANNER_ACTIONS.UPDATE_BANNER, API_STATE.inProgress);
const FETCHED = apiActionType(BANNER_ACTIONS.UPDATE_BANNER, API_STATE.succeeded);

export function bannersReducer(
  state: BannersState = initialState,
  action:
    | { type: typeof FETCHED; payload?: object }
    | { type: typeof FETCHING | typeof GLOBAL_ACTIONS.CLEAR_APP },
): BannersState {
  switch (action.type) {
    case FETCHING:
      return { ...state, loadingBanners: true };
    case FETCHED:
      return { banners: { ...action.payload }, loadingBanners: false };
    case GLOBAL_ACTIONS.CLEAR_APP:
      return initialState;
    default:
      return state;
  }
}
