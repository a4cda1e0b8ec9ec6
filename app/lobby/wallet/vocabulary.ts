/** Kinds of balances that a wallet explains. */
export const MODAL_INFO_TYPE = {
  NONE: 0,
  DEPOSIT: 1,
  WINNING: 2,
  BONUS: 3,
  EXTRA_CASH: 4,
} as const;

export const SCREEN_STATUS = { SUCCESS: 0, LOADING: 1, ERROR: 2 } as const;
