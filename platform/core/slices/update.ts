import { ActionTypes, type setUpdateProgress } from '../actions/update';

export interface UpdateState {
  /** Downloaded part of the new app package, between 0 and 1. */
  updateProgress: string | number;
}

const initialState: UpdateState = { updateProgress: 0 };

export function updateReducers(
  state: UpdateState = initialState,
  action: ReturnType<typeof setUpdateProgress>,
): UpdateState {
  return action.type === ActionTypes.SET_UPDATE_PROGRESS
    ? { ...state, updateProgress: action.payload }
    : state;
}
