import { monotonicNow } from '@device/tools/monotonic';

export interface Schedule {
  /**
   * The server's time when it sent the list of battles. All three times are strings with
   * milliseconds since 1970.
   */
  currentTime: string;
  startTime: string;
  endTime: string;
  /** Time at which the app received that list, on the monotonic clock. */
  arrivedAt?: number;
}

/**
 * Returns the server's current time. Adds the time since the list arrived, because after a game the
 * lobby shows a list that is minutes old.
 */
export function battleNow({ currentTime, arrivedAt }: Schedule): number {
  return Number(currentTime) + (arrivedAt === undefined ? 0 : monotonicNow() - arrivedAt);
}

/** Returns whether a scheduled battle has ended. Its card is then hidden. */
export function isBattleOver(battle: Schedule & { isScheduled: boolean }): boolean {
  return battle.isScheduled && battleNow(battle) >= Number(battle.endTime);
}

export function isBattleLive(schedule: Schedule): boolean {
  const now = battleNow(schedule);
  return Number(schedule.startTime) < now && now < Number(schedule.endTime);
}
