import { twoWay } from './enumeration';

/** State of a value in the store that is loaded on demand. The loaded data replaces this string. */
export const DataState = {
  Uninitialized: 'DataState_Uninitialized',
  Loading: 'DataState_Loading',
  Error: 'DataState_Error',
} as const;
export type DataState = (typeof DataState)[keyof typeof DataState];

/**
 * `RESTORED` means that the toast "back online" is visible. After that the status is `CONNECTED`.
 */
export const InternetStatus = twoWay({ CONNECTED: 0, DISCONNECTED: -1, RESTORED: 1 });
export type InternetStatus = 0 | -1 | 1;

/** Flows in which the server can block internal users, with the server's numbers. */
export const INTERNAL_USER_BLOCK_DIALOG_SOURCE = twoWay({
  DEFAULT: -1,
  ADD_CASH: 1,
  WITHDRAWAL: 2,
  JOIN_CASH_GAME: 3,
  JOIN_TOURNAMENT: 4,
  JOIN_LEADERBOARD_TOURNAMENT: 5,
});
