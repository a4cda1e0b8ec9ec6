import { REMINDER_ACTIONS } from '@app/store/actions';
import { sendAction } from '@platform/core/store';

/** The player wants to be told when the battle starts. */
export function setBattleReminderAction(battleId: number): void {
  sendAction(REMINDER_ACTIONS.SET_REMINDER, { battle: { [battleId]: true } });
}

/** Nobody waits any more for a battle that has begun. */
export function clearBattleReminderAction(battleId: number): void {
  sendAction(REMINDER_ACTIONS.SET_REMINDER, { battle: { [battleId]: false } });
}
