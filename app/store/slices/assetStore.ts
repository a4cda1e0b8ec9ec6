import { DataState } from '@platform/core/sentinels';
import { ASSET_STORE_ACTIONS } from '../actions';

/** Sets of pictures that the app downloads when they are first needed. */
export interface AssetStoreState {
  EMOJI: DataState | object;
}

const initialState: AssetStoreState = { EMOJI: DataState.Uninitialized };

export function assetStoreReducer(
  state: AssetStoreState = initialState,
  action: {
    type: typeof ASSET_STORE_ACTIONS.UPDATE_ASSET_STORE;
    payload: Partial<AssetStoreState>;
  },
): AssetStoreState {
  return action.type === ASSET_STORE_ACTIONS.UPDATE_ASSET_STORE
    ? { ...state, ...action.payload }
    : state;
}
