export const CHECK_EVENT = {
  LOCATION_VALIDATE: 'LOCATION_VALIDATE',
  INSUFFICIENT_BALANCE: 'INSUFFICIENT_BALANCE',
} as const;

export interface CheckRequest {
  gameID: number;
  battleId: number | string;
  /** The fee in rupees. 0 means free. */
  entryValue: number;
  /** Returns the fee that the server would take now, as far as the app knows. */
  findFee?: () => number | undefined;
  /** Part of the fee that discount credits pay. */
  walletApplied?: number;
  /** Amount that the player has to add to pay the fee. */
  addCashRequired?: number;
  hasSufficientBalance: boolean;
  /** Returns the amount that the player lacks now, if the app can calculate it from the balance. */
  findMissingMoney?: () => number;
  /**
   * Loads the price again, if `findMissingMoney` needs more than the balance. Returns what the player has
   * to confirm now, or undefined after a failure.
   */
  reloadPrice?: () => Promise<Pick<CheckRequest, 'walletApplied' | 'confirmPayment'> | undefined>;
  confirmPayment?: boolean;
  /** Where the player has pressed: one of `SCREEN`, or the `source` of an upsell button. */
  screen: string;
  /** Shows or hides the loader of the button. */
  setIsLoading: (isLoading: boolean) => void;
  /**
   * Called after all checks. Gets the credits that the player has confirmed, if that was necessary.
   */
  onSuccess: (confirmedCredits?: number) => void;
  onEvent?: (
    event: keyof typeof CHECK_EVENT,
    data?: { isValid: boolean; status?: unknown },
  ) => void;
  /** Opens the add-cash screen at once, without the dialog that offers it. */
  navigateToAddCashDirectly?: boolean;
  /** Called just before the add-cash screen opens. */
  preAddCashCb?: () => void;
}

/**
 * Returns whether the join may continue. If the player leaves a question open, the promise never
 * settles.
 */
export type Check = (
  request: CheckRequest,
  shouldContinue: () => boolean,
) => boolean | Promise<boolean>;
