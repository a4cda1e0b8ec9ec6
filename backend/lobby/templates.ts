import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import type { Draft } from '@device/network/protobuf';
import type { Battle, Seat, Standing } from '../table';
import { type Currency, paisa, type Usable } from '../wallet';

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
  /** Discount credits that go into the fee, each in place of a rupee. */
  creditsAllowed?: number;
  /** Whether discount credits pay the whole fee, in place of money. */
  takesCredits?: boolean;
  /** Rupees by place. */
  prizes: number[];
  /** What the prizes are paid in. */
  currency: Currency;
  rules: Pick<Battle, 'mode' | 'duration' | 'turns'>;
  tag?: string;
  /** For two who ask for each other at once, or for all who come in until it starts. */
  contest?: 'instant' | 'pooling';
  /** For the games of a league, which its entries have paid for. */
  league?: LeagueSide;
}

/** What a league does about its games. */
export interface LeagueSide {
  info(): Draft<BattleMatchStatus['leaderboardInfo']>;
  /** The games of the player's entry: how many are left, of how many. */
  matchesOf(userId: number): { matchesLeft: number; totalMatches: number };
  /** Counts the game for those who sit down to it. */
  begin(battleId: string, seats: Seat[]): Battle['league'];
  over(battleId: string, standings: Standing[]): void;
}

const MINUTE = 60_000;
const classic = {
  gameId: 228,
  gameName: 'Classic',
  currency: 'cash',
  rules: { mode: 'time', duration: 8 * MINUTE },
} as const;
const fast = {
  gameId: 300,
  gameName: 'Fast',
  currency: 'cash',
  rules: { mode: 'time', duration: 4 * MINUTE },
} as const;
const express = {
  gameId: 303,
  gameName: 'Express',
  currency: 'cash',
  rules: { mode: 'turns', turns: 15 },
} as const;

const credits = { currency: 'credits', fee: 0, bonusAllowed: 0 } as const;

/** In the order of the lobby. Of every rupee paid in, the players get back ninety paise. */
const cashTemplates: readonly Template[] = [
  { id: 5201, ...classic, players: 4, fee: 30, bonusAllowed: 3, prizes: [108], contest: 'pooling' },
  { id: 5001, ...fast, players: 2, fee: 0, bonusAllowed: 0, prizes: [2] },
  { id: 5002, ...fast, players: 2, fee: 10, bonusAllowed: 2, prizes: [18], tag: 'Popular' },
  { id: 5202, ...express, players: 2, fee: 20, bonusAllowed: 2, prizes: [36], contest: 'instant' },
  { id: 5003, ...express, players: 2, fee: 25, bonusAllowed: 3, prizes: [45] },
  { id: 5004, ...classic, players: 4, fee: 25, bonusAllowed: 3, prizes: [60, 30] },
  { id: 5005, ...express, players: 4, fee: 5, bonusAllowed: 1, prizes: [18] },
  { id: 5006, ...classic, players: 2, fee: 100, bonusAllowed: 10, prizes: [180] },
  {
    id: 5008,
    ...classic,
    players: 2,
    fee: 50,
    bonusAllowed: 0,
    creditsAllowed: 5,
    prizes: [90],
  },
  { id: 5007, ...fast, players: 2, fee: 1000, bonusAllowed: 0, prizes: [1800] },
];

/** The free build's players never pay money; they win discount credits, and may play for them. */
const creditTemplates: readonly Template[] = [
  { id: 5101, ...fast, players: 2, prizes: [2], ...credits },
  { id: 5102, ...express, players: 2, prizes: [2], ...credits, tag: 'Popular' },
  { id: 5103, ...classic, players: 4, prizes: [3, 1], ...credits },
  { id: 5203, ...express, players: 2, prizes: [4], ...credits, contest: 'instant' },
  { id: 5104, ...express, players: 2, prizes: [9], ...credits, fee: 5, takesCredits: true },
];

/** What the free build calls itself. */
export const FREE_APP_TYPE = 'rara_playstore';

/** The battles of the app that calls itself so. */
export function templatesFor(appType: string | undefined): readonly Template[] {
  return appType === FREE_APP_TYPE ? creditTemplates : cashTemplates;
}

export function findTemplate(id: unknown): Template | undefined {
  return [...cashTemplates, ...creditTemplates].find((template) => template.id === Number(id));
}

export function usableFor({ bonusAllowed, creditsAllowed = 0 }: Template): Usable {
  return { bonus: paisa(bonusAllowed), credits: paisa(creditsAllowed) };
}

export function totalPrize({ prizes }: Template): number {
  return prizes.reduce((sum, prize) => sum + paisa(prize), 0) / 100;
}

export function rewardType({ currency }: Template): number {
  return currency === 'cash' ? BATTLE_REWARD_TYPE.CASH : BATTLE_REWARD_TYPE.DISCOUNT_CREDITS;
}

/** Whether it begins with everybody there or not at all; a contest starts with whoever comes. */
export function needsEverybody({ players, contest }: Template): boolean {
  return players > 2 && !contest;
}
