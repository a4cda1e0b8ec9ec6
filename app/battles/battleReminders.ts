import { REMINDER_ACTIONS } from '@app/store/actions';
import { sendAction } from '@platform/core/store';

/**
 * Notes in the store that the player wants a reminder of this battle. Nothing calls this at the
 * moment.
 */
export function setBattleReminderAction(battleId: number): void {
  sendAction(REMINDER_ACTIONS.SET_REMINDER, { battle: { [battleId]: true } });
}

export function clearBattleReminderAction(battleId: number): void {
  sendAction(REMINDER_ACTIONS.SET_REMINDER, { battle: { [battleId]: false } });
}
