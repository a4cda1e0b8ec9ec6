import type { Currency } from '../wallet';

export interface PrizeRow {
  from: number;
  to: number;
  /** Prize of each rank from `from` to `to`, in rupees or credits. */
  amount: number;
}

/** In rupees. The player pays `fee - discount`, of which `credits` may come from discount credits. */
export interface Price {
  fee: number;
  discount: number;
  credits: number;
}

export interface Kind {
  currency: Currency;
  seats: number;
  /** Games per entry. */
  games: number;
  /** Turns of each player in a game. */
  turns: number;
  /** Price of a player's first entry. */
  first: Price;
  /** Replaces `first` until shortly before the start. */
  early: Price;
  /** Price of further entries. */
  reEntry: Price;
  prizes: readonly PrizeRow[];
  /** If false, empty seats reduce the prizes. */
  isGuaranteed: boolean;
  /** Penalty for leaving a game: points, or another game of the entry. The last game always costs points. */
  leavingCosts: 'points' | 'game';
}

const price = (fee: number, discount = 0, credits = 0): Price => ({ fee, discount, credits });

const cash: Kind = {
  currency: 'cash',
  seats: 2500,
  games: 3,
  turns: 12,
  first: price(30),
  early: price(30, 5),
  reEntry: price(20, 0, 5),
  prizes: [
    { from: 1, to: 1, amount: 6000 },
    { from: 2, to: 2, amount: 4000 },
    { from: 3, to: 3, amount: 2500 },
    { from: 4, to: 10, amount: 1000 },
    { from: 11, to: 50, amount: 250 },
    { from: 51, to: 150, amount: 90 },
    { from: 151, to: 610, amount: 25 },
  ],
  isGuaranteed: true,
  leavingCosts: 'points',
};

/** For players of the free build, who pay nothing and win discount credits. */
const credits: Kind = {
  currency: 'credits',
  seats: 2500,
  games: 3,
  turns: 12,
  first: price(0),
  early: price(0),
  reEntry: price(0),
  prizes: [
    { from: 1, to: 1, amount: 500 },
    { from: 2, to: 2, amount: 300 },
    { from: 3, to: 3, amount: 200 },
    { from: 4, to: 10, amount: 50 },
    { from: 11, to: 100, amount: 10 },
    { from: 101, to: 750, amount: 1 },
  ],
  isGuaranteed: true,
  leavingCosts: 'points',
};

export const kinds = {
  guaranteed: cash,
  revised: { ...cash, isGuaranteed: false, leavingCosts: 'game' },
  credits,
} as const satisfies Record<string, Kind>;

export const totalOf = (rows: readonly PrizeRow[]): number =>
  rows.reduce((sum, { from, to, amount }) => sum + (to - from + 1) * amount, 0);

/** Reduces the prizes to a share between 0 and 1, and rounds them down. */
export const scaledTo = (rows: readonly PrizeRow[], share: number): PrizeRow[] =>
  rows
    .map((row) => ({ ...row, amount: Math.floor(row.amount * share) }))
    .filter(({ amount }) => amount > 0);
