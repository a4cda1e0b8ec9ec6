import type { SentAction } from '@platform/core/store';
import { REMINDER_ACTIONS } from '../actions';

interface Reminders {
  /** Whether the player waits for a battle, by its id. */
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
    // With the table; nothing here belongs to one player.
    case REMINDER_ACTIONS.CLEAR_STORE:
      return initialState;
    default:
      return state;
  }
}
