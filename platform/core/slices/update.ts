import { ActionTypes, type setUpdateProgress } from '../actions/update';

export interface UpdateState {
  /** Between 0 and 1 while a new app package is on its way. */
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
