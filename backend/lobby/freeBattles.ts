import { dayInIndia, now } from '../clock';

const A_DAY = 10;

const played = new Map<number, { day: string; battles: number }>();

const today = () => dayInIndia(now());

export function freeBattlesLeft(userId: number): number {
  const count = played.get(userId);
  return count?.day === today() ? Math.max(0, A_DAY - count.battles) : A_DAY;
}

export function countFreeBattle(userId: number): void {
  played.set(userId, { day: today(), battles: A_DAY - freeBattlesLeft(userId) + 1 });
}

/** It was called off. */
export function giveFreeBattleBack(userId: number): void {
  played.set(userId, { day: today(), battles: Math.max(0, A_DAY - freeBattlesLeft(userId) - 1) });
}
