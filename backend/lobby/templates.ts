import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import type { Draft } from '@device/network/protobuf';
import type { Battle, Seat, Standing } from '../table';
import { type Currency, paisa, type Usable } from '../wallet';

/** A battle that the lobby offers. Each can be joined again and again. */
export interface Template {
  id: number;
  gameId: number;
  gameName: string;
  players: 2 | 4;
  /**
   * Entry fee in whole rupees or credits, because the list of battles has an integer for it. 0 for
   * free battles.
   */
  fee: number;
  /** Highest part of the fee that can be paid from the bonus, in rupees. */
  bonusAllowed: number;
  /** Number of discount credits that can be part of the fee. Each replaces one rupee. */
  creditsAllowed?: number;
  /** The whole fee is paid in discount credits instead of money. */
  takesCredits?: boolean;
  /** Prizes by rank, in rupees or credits. */
  prizes: number[];
  /** Currency of the prizes. */
  currency: Currency;
  rules: Pick<Battle, 'mode' | 'duration' | 'turns'>;
  tag?: string;
  /**
   * An instant contest starts as soon as two players want to play. A pooling contest collects
   * players until it closes.
   */
  contest?: 'instant' | 'pooling';
  /** Only for games of a league, whose fee is paid with the entry to the league. */
  league?: LeagueHooks;
}

/** Functions of a league that the lobby calls before and after its games. */
export interface LeagueHooks {
  info(): Draft<BattleMatchStatus['leaderboardInfo']>;
  /**
   * Returns how many games the player's entry has in all, and how many are left after the one that
   * the player is searching or playing.
   */
  matchesOf(userId: number): { matchesLeft: number; totalMatches: number };
  /** Called when opponents have been found. Counts the game for the entries of its players. */
  begin(battleId: string, seats: Seat[]): Battle['league'];
  over(battleId: string, standings: Standing[]): void;
}

const MINUTE_MS = 60_000;
const classic = {
  gameId: 228,
  gameName: 'Classic',
  currency: 'cash',
  rules: { mode: 'time', duration: 8 * MINUTE_MS },
} as const;
const fast = {
  gameId: 300,
  gameName: 'Fast',
  currency: 'cash',
  rules: { mode: 'time', duration: 4 * MINUTE_MS },
} as const;
const express = {
  gameId: 303,
  gameName: 'Express',
  currency: 'cash',
  rules: { mode: 'turns', turns: 15 },
} as const;

const credits = { currency: 'credits', fee: 0, bonusAllowed: 0 } as const;

/**
 * Battles of the paid build, in the order of the lobby. Except in the free battle, the prizes are
 * 90 % of the fees.
 */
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

/**
 * Battles of the free build. Its players never pay money: they win discount credits, and can pay
 * fees with them.
 */
const creditTemplates: readonly Template[] = [
  { id: 5101, ...fast, players: 2, prizes: [2], ...credits },
  { id: 5102, ...express, players: 2, prizes: [2], ...credits, tag: 'Popular' },
  { id: 5103, ...classic, players: 4, prizes: [3, 1], ...credits },
  { id: 5203, ...express, players: 2, prizes: [4], ...credits, contest: 'instant' },
  { id: 5104, ...express, players: 2, prizes: [9], ...credits, fee: 5, takesCredits: true },
];

/** Value of the App-Type header in requests of the free build. */
export const FREE_APP_TYPE = 'rara_playstore';

/** Returns the battles for the build that sends this App-Type header. */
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

/**
 * Returns whether a game is cancelled if not all players come. Games for two and contests start with
 * those who have come.
 */
export function needsEverybody({ players, contest }: Template): boolean {
  return players > 2 && !contest;
}
