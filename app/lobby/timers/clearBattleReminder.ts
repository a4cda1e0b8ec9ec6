import { REMINDER_ACTIONS } from '@app/store/actions';
import { sendAction } from '@platform/core/store';

/** Notes that no reminder is waiting any more for a battle that has begun. */
export function clearBattleReminderAction(battleId: string): void {
  sendAction(REMINDER_ACTIONS.SET_REMINDER, { battle: { [battleId]: false } });
}
