import { twoWay } from './enumeration';

/** A store value loaded on demand is one of these texts, or else the loaded data itself. */
export const DataState = {
  Uninitialized: 'DataState_Uninitialized',
  Loading: 'DataState_Loading',
  Error: 'DataState_Error',
} as const;
export type DataState = (typeof DataState)[keyof typeof DataState];

/** `RESTORED` lasts while the connectivity toast says "back online", then becomes `CONNECTED`. */
export const InternetStatus = twoWay({ CONNECTED: 0, DISCONNECTED: -1, RESTORED: 1 });
export type InternetStatus = 0 | -1 | 1;

/** The places in which the server can bar internal users, by the numbers it sends. */
export const INTERNAL_USER_BLOCK_DIALOG_SOURCE = twoWay({
  DEFAULT: -1,
  ADD_CASH: 1,
  WITHDRAWAL: 2,
  JOIN_CASH_GAME: 3,
  JOIN_TOURNAMENT: 4,
  JOIN_LEADERBOARD_TOURNAMENT: 5,
});
