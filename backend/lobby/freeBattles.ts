/*
 * Counts free battles per player and day in India, in memory. A count from another day is ignored,
 * so nothing needs a reset at midnight.
 */
import { dayInIndia, now } from '../clock';

const BATTLES_PER_DAY = 10;

const played = new Map<number, { day: string; battles: number }>();

const today = () => dayInIndia(now());

export function freeBattlesLeft(userId: number): number {
  const count = played.get(userId);
  return count?.day === today() ? Math.max(0, BATTLES_PER_DAY - count.battles) : BATTLES_PER_DAY;
}

export function countFreeBattle(userId: number): void {
  played.set(userId, { day: today(), battles: BATTLES_PER_DAY - freeBattlesLeft(userId) + 1 });
}

/** Reverses `countFreeBattle` for a battle that was cancelled. */
export function giveFreeBattleBack(userId: number): void {
  // On a new day 10 - 10 - 1 would give -1, so the count stops at 0.
  played.set(userId, {
    day: today(),
    battles: Math.max(0, BATTLES_PER_DAY - freeBattlesLeft(userId) - 1),
  });
}
