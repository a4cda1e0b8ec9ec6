import type { Currency } from '../wallet';

export interface PrizeRow {
  from: number;
  to: number;
  /** For each of these ranks, in rupees or credits. */
  amount: number;
}

/** Rupees, and how many of them discount credits may pay. */
export interface Price {
  fee: number;
  discount: number;
  credits: number;
}

export interface Kind {
  currency: Currency;
  seats: number;
  /** Games for one fee. */
  games: number;
  /** Turns of each player in a game. */
  turns: number;
  first: Price;
  /** Until the offer ends. */
  early: Price;
  again: Price;
  prizes: readonly PrizeRow[];
  /** Otherwise the prizes shrink with the seats that stay empty. */
  isGuaranteed: boolean;
  /** What it takes from who leaves a game: points, or another game as long as he has one. */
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
  again: price(20, 0, 5),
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

/** The free build's players never pay, and win discount credits. */
const credits: Kind = {
  currency: 'credits',
  seats: 2500,
  games: 3,
  turns: 12,
  first: price(0),
  early: price(0),
  again: price(0),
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

/** Prizes for a league that isn't full, in whole rupees. */
export const scaledTo = (rows: readonly PrizeRow[], share: number): PrizeRow[] =>
  rows
    .map((row) => ({ ...row, amount: Math.floor(row.amount * share) }))
    .filter(({ amount }) => amount > 0);
