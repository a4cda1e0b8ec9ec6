import type { SentAction } from '@platform/core/store';
import { REMINDER_ACTIONS } from '../actions';

interface Reminders {
  /** Whether the player wants a reminder when the battle starts, by battle id. */
  battle?: Readonly<Record<string, boolean>>;
}

export interface GameRemindersState {
  reminders: Reminders;
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    'REMINDER_ACTIONS::SET_REMINDER': Reminders;
  }
}

const initialState: GameRemindersState = { reminders: {} };

export function gameReminderReducer(
  state: GameRemindersState = initialState,
  action: SentAction,
): GameRemindersState {
  switch (action.type) {
    case REMINDER_ACTIONS.SET_REMINDER:
      return { reminders: { ...state.reminders, ...action.payload } };
    // Sent when the game table is cleared. A sign-out (`CLEAR_APP`) keeps the reminders.
    case REMINDER_ACTIONS.CLEAR_STORE:
      return initialState;
    default:
      return state;
  }
}
