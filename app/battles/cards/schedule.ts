import { monotonicNow } from '@device/tools/monotonic';

export interface Schedule {
  /** The server's time when it sent the list; all three are milliseconds as text. */
  currentTime: string;
  startTime: string;
  endTime: string;
  /** When the list came in, on the monotonic clock. */
  arrivedAt?: number;
}

/**
 * The server's time now. The lobby draws lists that are minutes old after a game, so what has
 * passed since they came counts too.
 */
export function battleNow({ currentTime, arrivedAt }: Schedule): number {
  return Number(currentTime) + (arrivedAt === undefined ? 0 : monotonicNow() - arrivedAt);
}

/** Cards of such battles go. */
export function isBattleOver(battle: Schedule & { isScheduled: boolean }): boolean {
  return battle.isScheduled && battleNow(battle) >= Number(battle.endTime);
}

export function isBattleLive(schedule: Schedule): boolean {
  const now = battleNow(schedule);
  return Number(schedule.startTime) < now && now < Number(schedule.endTime);
}
