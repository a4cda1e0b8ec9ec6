/*
 * Holds the downloaded assets, or a marker for how far their download is, in one slice that
 * changes through a single action.
 */
import { DataState } from '@platform/core/sentinels';
import type { SentAction } from '@platform/core/store';

export const ASSET_STORE_ACTIONS = { UPDATE_ASSET_STORE: 'UPDATE_ASSET_STORE' } as const;

/** The downloaded emojis by id, or the state of their download. */
export interface AssetStoreState {
  EMOJI: DataState | object;
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    UPDATE_ASSET_STORE: Partial<AssetStoreState>;
  }
}

const initialState: AssetStoreState = { EMOJI: DataState.Uninitialized };

export function assetStoreReducer(
  state: AssetStoreState = initialState,
  action: SentAction,
): AssetStoreState {
  // There is no case for `CLEAR_APP`, so a sign-out keeps the downloaded emojis.
  return action.type === ASSET_STORE_ACTIONS.UPDATE_ASSET_STORE
    ? { ...state, ...action.payload }
    : state;
}
