import type { AppType } from '@platform/core/constants';

/** Kinds of games that the maker's apps keep a history of. */
export const GAME_TAB = { RUMMY: 1, POKER: 2, CASUAL_GAME: 3, FANTASY: 4 } as const;
export type GameTab = (typeof GAME_TAB)[keyof typeof GAME_TAB];

/** What the server calls them in its addresses; it keeps no fantasy games. */
export const GAME_SPORT: Readonly<Partial<Record<GameTab, string>>> = {
  [GAME_TAB.RUMMY]: 'RUMMY',
  [GAME_TAB.POKER]: 'POKER',
  [GAME_TAB.CASUAL_GAME]: 'CASUAL',
};

/** How the help desk knows by which list a game's number is meant. */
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

/** How the server numbers the variants of games. */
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

/** Games among which an app with several of them lets players choose. */
export const GAME_CONSTANTS = {
  gameFilters: [rummy, poker, rara],
  gameFiltersPaidPlaystore: [rummy, rara],
  gameFiltersFinished: [rummy, poker, rara],
} as const;

/** As the server sends it; amounts in rupees. */
export interface GameRecord {
  id: string;
  /** Address of the game's picture. */
  img?: string;
  title1?: string;
  title2?: string;
  table_id?: string;
  /** Milliseconds, or their digits; the next page starts after it. */
  starttime?: number | string;
  /** What a table of this kind is called. */
  gamemode?: string;
  gametype?: string;
  sport_variant_id?: number;
  totalbuyin?: number;
  totalwinnings?: number;
  netwinnings?: number;
  haswon?: boolean;
  /** Booked by the rules of today. */
  newWallet?: boolean;
  bonusused?: number;
  ecused?: number;
  bonuswon?: number;
  ecwon?: number;
  /** Discount credits. */
  dcsUsed?: number;
  dcsWon?: number;
  /** What its rows are called. */
  gameWinningsKey?: string;
  buyinKey?: string;
  discountedBuyinKey?: string;
}
