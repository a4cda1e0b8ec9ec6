import { REMINDER_ACTIONS } from '../actions';

interface Reminders {
  /** Flags by battle id. */
  battle?: Record<string, boolean>;
}

export interface GameRemindersState {
  reminders: Reminders;
}

const initialState: GameRemindersState = { reminders: {} };

export function gameReminderReducer(
  state: GameRemindersState = initialState,
  action:
    | { type: typeof REMINDER_ACTIONS.SET_REMINDER; payload: Reminders }
    | { type: typeof REMINDER_ACTIONS.CLEAR_STORE },
): GameRemindersState {
  switch (action.type) {
    case REMINDER_ACTIONS.SET_REMINDER:
      return { ...state, reminders: { ...state.reminders, ...action.payload } };
    case REMINDER_ACTIONS.CLEAR_STORE:
      return initialState;
    default:
      return state;
  }
}
