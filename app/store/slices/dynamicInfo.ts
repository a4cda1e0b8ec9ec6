import { DYNAMIC_INFO_ACTIONS, GLOBAL_ACTIONS } from '../actions';

export interface DynamicInfoState {
  /** The view as the server describes it, a tree of `DYNAMIC_VIEW_TYPE` nodes. */
  data: object | null;
  showDynamicView: boolean;
}

const initialState: DynamicInfoState = { data: null, showDynamicView: false };

export function dynamicViewReducer(
  state: DynamicInfoState = initialState,
  action:
    | { type: typeof DYNAMIC_INFO_ACTIONS.SUCCESS; payload: object }
    | { type: typeof DYNAMIC_INFO_ACTIONS.CLEAR | typeof GLOBAL_ACTIONS.CLEAR_APP },
): DynamicInfoState {
  switch (action.type) {
    case DYNAMIC_INFO_ACTIONS.SUCCESS:
      return { ...state, data: action.payload, showDynamicView: true };
    case DYNAMIC_INFO_ACTIONS.CLEAR:
    case GLOBAL_ACTIONS.CLEAR_APP:
      return initialState;
    default:
      return state;
  }
}
