import { REMINDER_ACTIONS } from '@app/store/actions';
import { sendAction } from '@platform/core/store';

/** Saves that the player wants a reminder when the battle starts. */
export function setBattleReminderAction(battleId: number): void {
  sendAction(REMINDER_ACTIONS.SET_REMINDER, { battle: { [battleId]: true } });
}

export function clearBattleReminderAction(battleId: number): void {
  sendAction(REMINDER_ACTIONS.SET_REMINDER, { battle: { [battleId]: false } });
}
