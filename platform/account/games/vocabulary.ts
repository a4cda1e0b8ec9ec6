import type { AppType } from '@platform/core/constants';

/** Kinds of games in the company's apps. Rara is a casual game. */
export const GAME_TAB = { RUMMY: 1, POKER: 2, CASUAL_GAME: 3, FANTASY: 4 } as const;
export type GameTab = (typeof GAME_TAB)[keyof typeof GAME_TAB];

/** Names of the kinds in the server's URLs. The server has no list of fantasy games. */
export const GAME_SPORT: Readonly<Partial<Record<GameTab, string>>> = {
  [GAME_TAB.RUMMY]: 'RUMMY',
  [GAME_TAB.POKER]: 'POKER',
  [GAME_TAB.CASUAL_GAME]: 'CASUAL',
};

/** Tells the help desk to which kind of game an id belongs. */
export const HELP_GAME_ID: Readonly<Record<GameTab, number>> = {
  [GAME_TAB.RUMMY]: 5,
  [GAME_TAB.POKER]: 8,
  [GAME_TAB.CASUAL_GAME]: 6,
  [GAME_TAB.FANTASY]: 7,
};

export const GAME_OF_APP: Readonly<Record<AppType, { tab: GameTab; title: string }>> = {
  RUMMY: { tab: GAME_TAB.RUMMY, title: 'Rummy' },
  POKER: { tab: GAME_TAB.POKER, title: 'Poker' },
  CASUAL: { tab: GAME_TAB.CASUAL_GAME, title: 'Rara' },
  FANTASY: { tab: GAME_TAB.FANTASY, title: 'Fantasy' },
};

/** Numbers of the game variants in the server's data. */
export const MY_GAMES_VARIANT = {
  RUMMY_POINTS: 1,
  RUMMY_POOL: 2,
  RUMMY_DEALS: 3,
  RUMMY_TOURNAMENT: 99,
  POKER_NLHE: 101,
  POKER_PLO: 102,
  POKER_PLO5: 103,
  POKER_TOURNAMENT: 199,
  CASUAL_BATTLE: 200,
  CASUAL_TOURNAMENT: 201,
} as const;

export const GAME_TYPE = {
  RUMMY: 'Rummy',
  POKER: 'Poker',
  CASUAL_GAME: 'Battle',
  FANTASY: 'Fantasy',
} as const;

export const GAME_SOURCE = {
  RUMMY: GAME_TYPE.RUMMY,
  POKER: GAME_TYPE.POKER,
  CASUAL: GAME_TYPE.CASUAL_GAME,
  FANTASY: GAME_TYPE.FANTASY,
} as const;

export const STATUS_TAB = { LIVE_AND_UPCOMING: 'LIVE_AND_UPCOMING', FINISHED: 'FINISHED' } as const;

const rummy = { name: GAME_TYPE.RUMMY, title: 'Rummy', index: GAME_TAB.RUMMY } as const;
const poker = { name: GAME_TYPE.POKER, title: 'Poker', index: GAME_TAB.POKER } as const;
const rara = { name: GAME_TYPE.CASUAL_GAME, title: 'Rara', index: GAME_TAB.CASUAL_GAME } as const;

/** Choices in the filters of apps that have several kinds of games. */
export const GAME_CONSTANTS = {
  gameFilters: [rummy, poker, rara],
  gameFiltersPaidPlaystore: [rummy, rara],
  gameFiltersFinished: [rummy, poker, rara],
} as const;

/** A finished game as the server sends it. Amounts are in rupees. */
export interface GameRecord {
  id: string;
  /** URL of the game's picture. */
  img?: string;
  title1?: string;
  title2?: string;
  table_id?: string;
  /**
   * Start time in milliseconds. The next page contains games that started before the last one of
   * this page.
   */
  starttime?: number | string;
  /** Word for this kind of game, such as "Battle" or "League". */
  gamemode?: string;
  gametype?: string;
  sport_variant_id?: number;
  totalbuyin?: number;
  totalwinnings?: number;
  netwinnings?: number;
  haswon?: boolean;
  /** True if the fee was paid by the current rules, with discount credits. */
  newWallet?: boolean;
  bonusused?: number;
  ecused?: number;
  bonuswon?: number;
  ecwon?: number;
  /** Discount credits that the player has used and won. */
  dcsUsed?: number;
  dcsWon?: number;
  /** Labels of the rows with the amounts. */
  gameWinningsKey?: string;
  buyinKey?: string;
  discountedBuyinKey?: string;
}
