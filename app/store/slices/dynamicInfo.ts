/*
 * Holds one view that the server describes, together with the flag that shows it. Both fields
 * change in the same step, so the flag is true only while there is a description.
 */
import type { SentAction } from '@platform/core/store';
import { GLOBAL_ACTIONS } from '../actions';

export const DYNAMIC_INFO_ACTIONS = {
  SUCCESS: 'DYNAMIC_INFO_SUCCESS',
  CLEAR: 'DYNAMIC_INFO_CLEAR',
} as const;

export interface DynamicInfoState {
  /** The server's description of the view: a tree of `DYNAMIC_VIEW_TYPE` nodes. */
  data: object | null;
  showDynamicView: boolean;
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    DYNAMIC_INFO_SUCCESS: object;
    DYNAMIC_INFO_CLEAR: undefined;
  }
}

const initialState: DynamicInfoState = { data: null, showDynamicView: false };

export function dynamicViewReducer(
  state: DynamicInfoState = initialState,
  action: SentAction,
): DynamicInfoState {
  switch (action.type) {
    case DYNAMIC_INFO_ACTIONS.SUCCESS:
      // A new description replaces the previous one completely; nothing is merged.
      return { data: action.payload, showDynamicView: true };
    case DYNAMIC_INFO_ACTIONS.CLEAR:
    case GLOBAL_ACTIONS.CLEAR_APP:
      return initialState;
    default:
      return state;
  }
}
