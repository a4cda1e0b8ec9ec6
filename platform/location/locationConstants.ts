/** Where a location check stands in the way; the server allows places by these names. */
export const LOCATION_CHECK_SRC = {
  LOGIN: 'login',
  DEPOSIT: 'deposit',
  JOIN: 'join',
  BOOT: 'onstart',
  CASUAL_GAME: 'casual',
  START: 'start',
  WITHDRAW: 'withdraw',
} as const;
export type LocationCheckSource = (typeof LOCATION_CHECK_SRC)[keyof typeof LOCATION_CHECK_SRC];
