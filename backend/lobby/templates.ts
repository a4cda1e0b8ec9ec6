import type { Battle } from '../table';
import { paisa } from '../wallet';

/** A battle that anybody can join, again and again. */
export interface Template {
  id: number;
  gameId: number;
  gameName: string;
  players: 2 | 4;
  /** Whole rupees, since the app's cards know no others; 0 for practice. */
  fee: number;
  /** Rupees of the fee that may come from the bonus. */
  bonusAllowed: number;
  /** Rupees by place. */
  prizes: number[];
  rules: Pick<Battle, 'mode' | 'duration' | 'turns'>;
  tag?: string;
}

const MINUTE = 60_000;
const classic = {
  gameId: 228,
  gameName: 'Classic',
  rules: { mode: 'time', duration: 8 * MINUTE },
} as const;
const fast = {
  gameId: 300,
  gameName: 'Fast',
  rules: { mode: 'time', duration: 4 * MINUTE },
} as const;
const express = {
  gameId: 303,
  gameName: 'Express',
  rules: { mode: 'turns', turns: 15 },
} as const;

/** In the order of the lobby. Of every rupee paid in, the players get back ninety paise. */
export const templates: readonly Template[] = [
  { id: 5001, ...fast, players: 2, fee: 0, bonusAllowed: 0, prizes: [2] },
  { id: 5002, ...fast, players: 2, fee: 10, bonusAllowed: 2, prizes: [18], tag: 'Popular' },
  { id: 5003, ...express, players: 2, fee: 25, bonusAllowed: 3, prizes: [45] },
  { id: 5004, ...classic, players: 4, fee: 25, bonusAllowed: 3, prizes: [60, 30] },
  { id: 5005, ...express, players: 4, fee: 5, bonusAllowed: 1, prizes: [18] },
  { id: 5006, ...classic, players: 2, fee: 100, bonusAllowed: 10, prizes: [180] },
  { id: 5007, ...fast, players: 2, fee: 1000, bonusAllowed: 0, prizes: [1800] },
];

export function findTemplate(id: unknown): Template | undefined {
  return templates.find((template) => template.id === Number(id));
}

export function totalPrize({ prizes }: Template): number {
  return prizes.reduce((sum, prize) => sum + paisa(prize), 0) / 100;
}
