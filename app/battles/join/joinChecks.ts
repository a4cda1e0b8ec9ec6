/**
 * The checks before a player joins a battle, a contest or a league. They start when the player
 * presses the play or join button, and run in this order:
 *
 * 1. Total fees and winnings: above a limit, the player has to complete an identity check.
 * 2. Block status: the server may have blocked the player from paid games.
 * 3. Internal users, such as employees: the server may have blocked them from paid games.
 * 4. Location: some Indian states don't allow games for money.
 * 5. Balance: if it is too low, the player can add cash and then continue. A low balance is loaded again
 *    first, because it may lack a refund or prize from a moment ago.
 * 6. The code of the search screen, which a browser may still be loading.
 * 7. Discount credits: the player confirms how much of the fee they pay.
 *
 * The fee can change during the checks. Then the join ends, because the player hasn't seen the new fee.
 *
 * If a check fails, the player has been told why. No fee is taken here: `onSuccess` starts the join
 * that takes it, and the server can still refuse it.
 *
 * If the player leaves the identity check or doesn't add cash, the promise of that check never
 * settles. No code after its `await` runs, not even `finally`. So these checks hide the loader
 * themselves before they wait for the player.
 *
 * The next press on any button that starts a game cancels the checks: see `latestPress.ts`.
 */
import { IS_FREE_APP } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { currentRoute, navigate } from '@app/navigation/actions';
import { SEARCH_STATUS, WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { blockStatus, cumulativeAPI } from '@app/server/api';
import {
  clearMatchmakingReducerForNextSearch,
  isSearchOrMatchRunning,
} from '@app/server/closeSearchScreen';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { openQuestion } from '@app/ui/dialogs/question';
import { createAwayCheck } from '@device/phone/absence';
import { navigationRef } from '@device/screen/navigation';
import { getWalletBalance } from '@platform/account/profileApi';
import { walletBalance } from '@platform/account/sharedProfile';
import { updateDialogState } from '@platform/core/actions/dialog';
import { findInAreas } from '@platform/core/area';
import { APP_TYPE, PlatformModalType } from '@platform/core/constants';
import { countNewScreen } from '@platform/core/dialogQueue';
import { preloadWithRetry } from '@platform/core/lazyComponents';
import { dataOf } from '@platform/core/reply';
import { PlatformRoutes } from '@platform/core/routes';
import { INTERNAL_USER_BLOCK_DIALOG_SOURCE } from '@platform/core/sentinels';
import { dataChanged } from '@platform/core/serverData';
import { dispatchAction } from '@platform/core/store';
import { roundTo2 } from '@platform/core/utils/format';
import { ShowToast } from '@platform/core/utils/messages';
import { showInternalUserBlockPopup } from '@platform/core/utils/restrictions';
import { SCREEN } from '../vocabulary';
import { onNextPress, startPress } from './latestPress';
import { LobbyLoaderHandler } from './screenLoader';
import { checkCumulativeAPIResponse, handleBlockStatusResponse } from './serverBlocks';
import { createServerCheck, resultWhileOnScreen } from './serverCheck';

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
  findFee?: () => number;
  /** Part of the fee that discount credits pay. */
  walletApplied?: number;
  /** Amount that the player has to add to pay the fee. */
  addCashRequired?: number;
  hasSufficientBalance: boolean;
  /** Returns the amount that the player lacks now, if the app can calculate it from the balance. */
  findMissingMoney?: () => number;
  /**
   * Loads the price again, if `findMissingMoney` needs more than the balance. Returns what the player has
   * to confirm now.
   */
  reloadPrice?: () => Promise<Pick<CheckRequest, 'walletApplied' | 'confirmPayment'>>;
  confirmPayment?: boolean;
  /** One of `SCREEN`, or the `source` of an upsell button. */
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
 * A location check that the button has to show. Each has a new `id`, so that it starts from the
 * beginning.
 */
export interface LocationQuestion {
  id: number;
  onLocationValidated: (isValid: boolean, status?: unknown) => void;
  onBackPressedCallback: () => void;
  onContinue: () => void;
}

/**
 * Returns whether the join may continue. If the player leaves a question open, the promise never
 * settles.
 */
type Check = (request: CheckRequest, shouldContinue: () => boolean) => boolean | Promise<boolean>;

/**
 * Returns a value that changes when the server reports a new search or match. During a search, this
 * is only the status, because `gameState` also changes with each opponent who is found.
 */
const latestSearchState = () => {
  const { status, gameState } = rootStore.getState().gameSearch;
  return status === SEARCH_STATUS.SEARCHING ? status : gameState;
};

/** Returns the function with which one button runs the checks. */
export function createJoinChecks(showLocationCheck: (question?: LocationQuestion) => void) {
  const enabledChecks = {
    checkCumulative: true,
    checkBlockStatus: true,
    checkLocation: true,
    checkLowBalance: true,
  };
  let locationChecks = 0;

  /** `changes` turns single checks on or off, for this press and all later ones. */
  function runChecksBeforeJoin(
    request: CheckRequest,
    changes?: Partial<typeof enabledChecks>,
  ): void {
    Object.assign(enabledChecks, changes);
    void joinAfterChecks(withScreenLoader(request), [
      enabledChecks.checkCumulative && createServerCheck(cumulativeAPI, checkCumulativeAPIResponse),
      enabledChecks.checkBlockStatus && createServerCheck(blockStatus, handleBlockStatusResponse),
      checkInternalUser,
      enabledChecks.checkLocation && checkLocation,
      enabledChecks.checkLowBalance && createBalanceUpdate(request.reloadPrice),
      checkFee,
      enabledChecks.checkLowBalance && checkLowBalance,
      createSearchScreenPreload(),
      confirmPayment,
      checkFee,
    ]);
  }

  async function joinAfterChecks(pressed: CheckRequest, checks: (Check | false)[]): Promise<void> {
    const isLatest = startPress();
    const end = () => {
      stopListening();
      showLocationCheck(undefined);
      pressed.setIsLoading(false);
    };
    const stopListening = onNextPress(end);
    const request: CheckRequest = {
      ...pressed,
      // A cancelled press must not hide the loader of the next press on the same button.
      setIsLoading: (isLoading) => isLatest() && pressed.setIsLoading(isLoading),
    };
    const searchStateBefore = latestSearchState();
    // If the server has reported a new search or match in the meantime, the player must stay in it.
    const shouldContinue = () =>
      isLatest() && (latestSearchState() === searchStateBefore || !isSearchOrMatchRunning());
    request.setIsLoading(true);
    const hasPassed = await passChecks(request, checks, shouldContinue);
    if (!isLatest()) {
      return;
    }
    end();
    if (hasPassed && shouldContinue()) {
      // Joining a league doesn't start a search, so a running search for a contest continues.
      if (request.screen !== SCREEN.TOURNAMENT) {
        clearMatchmakingReducerForNextSearch();
      }
      request.onSuccess(request.confirmPayment ? request.walletApplied : undefined);
    }
  }

  function checkLocation(request: CheckRequest): boolean | Promise<boolean> {
    if (isFreeBattle(request)) {
      return true;
    }
    locationChecks += 1;
    let wasAway = createAwayCheck();
    return new Promise((resolve) => {
      const close = (isAllowed: boolean) => {
        showLocationCheck(undefined);
        resolve(isAllowed);
      };
      showLocationCheck({
        id: locationChecks,
        onLocationValidated(isValid, status) {
          request.onEvent?.(CHECK_EVENT.LOCATION_VALIDATE, { isValid, status });
          if (isValid) {
            // After a longer absence, the player no longer expects the join.
            close(!wasAway());
            return;
          }
          // The location check stays open and explains the problem. The player can retry there.
          request.setIsLoading(false);
          if (status === undefined) {
            ShowToast('Cash Games not allowed in your location');
          }
        },
        onBackPressedCallback: () => close(false),
        onContinue() {
          wasAway = createAwayCheck();
        },
      });
    });
  }

  return runChecksBeforeJoin;
}

/** Also shows the loader of the screen, if it has one, while the button shows its own. */
function withScreenLoader(request: CheckRequest): CheckRequest {
  return {
    ...request,
    setIsLoading(isLoading) {
      request.setIsLoading(isLoading);
      LobbyLoaderHandler.setShowLoader(isLoading);
    },
  };
}

async function passChecks(
  request: CheckRequest,
  checks: (Check | false)[],
  shouldContinue: () => boolean,
): Promise<boolean> {
  for (const check of checks) {
    if (check && !(shouldContinue() && (await check(request, shouldContinue)))) {
      return false;
    }
  }
  return true;
}

/** A free battle of the lobby may be played by anybody anywhere; a free league entry may not. */
function isFreeBattle({ entryValue, screen }: CheckRequest): boolean {
  return entryValue === 0 && screen === SCREEN.CASH_GAME;
}

/**
 * Returns false, and shows a dialog, if the server has blocked this internal user. Free battles are
 * always allowed.
 */
function checkInternalUser(request: CheckRequest): boolean {
  if (isFreeBattle(request) || !showInternalUserBlockPopup(blockSource(request.screen))) {
    return true;
  }
  dispatchAction(updateDialogState({ type: PlatformModalType.BLOCKED_INFO, data: {} }));
  return false;
}

/** Returns the server's number for the flow in which an internal user may be blocked. */
function blockSource(screen: string): number {
  switch (screen) {
    case SCREEN.CASH_GAME:
      return INTERNAL_USER_BLOCK_DIALOG_SOURCE.JOIN_CASH_GAME;
    case SCREEN.TOURNAMENT:
      return INTERNAL_USER_BLOCK_DIALOG_SOURCE.JOIN_LEADERBOARD_TOURNAMENT;
    default:
      return INTERNAL_USER_BLOCK_DIALOG_SOURCE.DEFAULT;
  }
}

/** If one of these routes is current, the player has not returned from the payment yet. */
const ROUTES_DURING_PAYMENT: readonly string[] = [
  PlatformRoutes.ADD_CASH,
  PlatformRoutes.ADD_CASH_SUCCESS,
  // Current only until the home screen has rendered its tabs. After that, the route of a tab is
  // current.
  ROUTE_NAMES.Home,
];

/**
 * Calls `onReturn` when the player has returned from the payment screens to `screen`, but not if
 * the player opens another screen instead. The payment screens report a deposit before they close,
 * and a dialog that opened above them would close with them.
 */
function onceBackFromPayment(screen: string | undefined, onReturn: () => void): void {
  const checkScreen = () => {
    const current = currentRoute();
    if (current && ROUTES_DURING_PAYMENT.includes(current)) {
      return;
    }
    stop();
    if (current === screen) {
      onReturn();
    }
  };
  const stop = navigationRef.addListener('state', checkScreen);
  checkScreen();
}

/** Maximum time that a press waits for a newer balance and price. */
const BALANCE_TIMEOUT_MS = 10_000;

/**
 * Creates the check that loads a low balance again, and calculates the missing amount from it. If that
 * takes too long, the known balance counts.
 */
function createBalanceUpdate(reloadPrice: CheckRequest['reloadPrice']): Check {
  const load = async () => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeout = new Promise<[]>((resolve) => {
      timer = setTimeout(resolve, BALANCE_TIMEOUT_MS, []);
    });
    const result = await Promise.race([
      Promise.all([reloadPrice?.(), walletBalance.load()]),
      timeout,
    ]);
    clearTimeout(timer);
    return result;
  };
  const update = createServerCheck(load, ([price], request: CheckRequest) => {
    const missing = request.findMissingMoney?.() ?? 0;
    const hasSufficientBalance = missing === 0;
    Object.assign(request, { ...price, addCashRequired: missing, hasSufficientBalance });
    return true;
  });
  return (request, shouldContinue) =>
    request.hasSufficientBalance || !request.findMissingMoney || update(request, shouldContinue);
}

/** Returns false, and shows the new fee, if the player has seen another one. */
function checkFee({ entryValue, findFee }: Pick<CheckRequest, 'entryValue' | 'findFee'>): boolean {
  const fee = findFee?.() ?? entryValue;
  if (fee !== entryValue) {
    // The second tap of a double tap must not accept the new fee.
    countNewScreen();
    ShowToast(`The entry fee is ₹${roundTo2(fee)} now`);
  }
  return fee === entryValue;
}

/** Enough for a payment in another app. After a longer absence, a deposit no longer continues the join. */
const MAX_PAYMENT_MS = 900_000;

/**
 * Offers to add the missing amount. After a deposit the join continues on the same screen, and the
 * server checks the balance again; without a deposit the join ends here.
 */
function checkLowBalance(request: CheckRequest): boolean | Promise<boolean> {
  const { entryValue, hasSufficientBalance, battleId, addCashRequired, preAddCashCb } = request;
  if (entryValue === 0 || hasSufficientBalance) {
    return true;
  }
  request.onEvent?.(CHECK_EVENT.INSUFFICIENT_BALANCE);
  if (IS_FREE_APP) {
    return checkCredits(request);
  }
  request.setIsLoading(false);
  const screen = currentRoute();
  let wasAway = createAwayCheck(MAX_PAYMENT_MS);
  const onAddCash = () => {
    wasAway = createAwayCheck(MAX_PAYMENT_MS);
    preAddCashCb?.();
  };
  return new Promise((resolve) => {
    const onAddCashReturn = () => {
      dataChanged('money');
      onceBackFromPayment(screen, () => resolve(!wasAway()));
    };
    if (request.navigateToAddCashDirectly) {
      onAddCash();
      navigate(PlatformRoutes.ADD_CASH, {
        lowBalance: true,
        delta_amount: addCashRequired,
        sourceGame: APP_TYPE.CASUAL,
        src: request.screen,
        successCallback: onAddCashReturn,
      });
    } else {
      const info = {
        entryValue,
        battleId,
        addCashRequired,
        onAddCashReturn,
        preAddCashCb: onAddCash,
      };
      const { findMissingMoney } = request;
      updateDialogAction(MODAL_TYPE.LOW_BALANCE, { ...info, findMissingMoney });
    }
  });
}

/**
 * Free build: returns whether the player has enough credits, and shows a toast if not. Credits
 * can't be bought. Uses the current balance, because the list of battles may be older than credits
 * just won.
 */
function checkCredits({ entryValue }: CheckRequest): boolean {
  const { discountCreditBalance = 0 } = rootStore.getState().profileStore;
  const isEnough = discountCreditBalance >= entryValue;
  if (!isEnough) {
    ShowToast('You need more credits for this battle');
  }
  return isEnough;
}

type Payment = Pick<CheckRequest, 'entryValue' | 'walletApplied' | 'screen'>;

/**
 * Returns whether the player has to confirm that discount credits pay a part of this battle's fee.
 */
export const mustConfirmCredits = ({
  showCurrencyUsageModal,
  walletType,
  walletApplied,
  entryValue,
}: Battle): boolean =>
  showCurrencyUsageModal &&
  walletType === WALLET_TYPE.DISCOUNT_CREDITS &&
  Boolean(walletApplied && entryValue);

/**
 * Fetches the credits in the wallet. Returns undefined if the player has cancelled the press in the
 * meantime, or if the call has failed, after a toast.
 */
async function fetchCredits(): Promise<number | undefined> {
  const result = await resultWhileOnScreen(getWalletBalance);
  const wallet = result && dataOf(result);
  if (result && !wallet) {
    ShowToast('Something went wrong. Please retry');
  }
  return wallet && (wallet.dcsBl ?? 0);
}

const hasCreditsFor = ({ walletApplied = 0 }: Payment, credits: number): boolean =>
  roundTo2(credits) >= roundTo2(walletApplied);

/**
 * Asks the player to confirm how much of the fee the credits pay. If fewer credits are left by
 * then, writes their number to `payment.walletApplied` and asks again. Returns false if the player
 * closes the dialog.
 */
async function confirmFee(payment: Payment): Promise<boolean> {
  const { entryValue, walletApplied, screen } = payment;
  const credits = await openQuestion<'CONFIRM_BATTLE_PAYMENT', number>(
    MODAL_TYPE.CONFIRM_BATTLE_PAYMENT,
    (resolve) => ({
      entryValue,
      walletApplied,
      screen,
      async onPlayClick() {
        const found = await fetchCredits();
        if (found !== undefined) {
          resolve(found);
        }
      },
    }),
  );
  if (credits === undefined) {
    return false;
  }
  if (!hasCreditsFor(payment, credits)) {
    payment.walletApplied = credits;
    return confirmFee(payment);
  }
  updateDialogAction(MODAL_TYPE.NONE, {});
  return true;
}

function confirmPayment(request: CheckRequest): boolean | Promise<boolean> {
  if (!request.confirmPayment) {
    return true;
  }
  request.setIsLoading(false);
  return confirmFee(request);
}

/**
 * Creates the check of the fee for a search that starts some time after the player has seen the fee, which is
 * now: after the rules of the game, or after a search without opponents.
 *
 * The check returns whether the fee may be taken, or undefined if the player has seen the reason and can press
 * again. It waits for the server only if discount credits pay a part of the fee.
 */
export function createFeeCheck(battleId: number | string) {
  const readTile = () => rootStore.getState().cashGame.battles[battleId];
  let seen = readTile();
  /** Returns false, too, if the fee has changed while the question was open. */
  const confirm = async (payment: Payment) => {
    const findFee = () => readTile()?.entryValue ?? payment.entryValue;
    return (await confirmFee(payment)) && checkFee({ entryValue: payment.entryValue, findFee });
  };
  return async (): Promise<boolean | undefined> => {
    const tile = readTile() ?? seen;
    if (!tile) {
      return true;
    }
    const shown = seen ?? tile;
    const { entryValue, walletApplied = 0 } = tile;
    if (![shown, tile].some(mustConfirmCredits)) {
      seen = tile;
      return checkFee({ entryValue: shown.entryValue, findFee: () => entryValue }) || undefined;
    }
    const payment = { entryValue, walletApplied, screen: SCREEN.CASH_GAME };
    const paysLess = walletApplied < (shown.walletApplied ?? 0);
    if (entryValue !== shown.entryValue || paysLess || !mustConfirmCredits(shown)) {
      seen = tile;
      return confirm(payment);
    }
    const credits = await fetchCredits();
    if (credits === undefined) {
      return undefined;
    }
    return (
      hasCreditsFor({ ...payment, walletApplied: shown.walletApplied }, credits) ||
      confirm({ ...payment, walletApplied: credits })
    );
  };
}

const createSearchScreenPreload = () =>
  createServerCheck(
    (shouldContinue) => {
      const search = findInAreas('screens', ROUTE_NAMES.GameSearch);
      return preloadWithRetry(search ? [search] : [], shouldContinue);
    },
    (isLoaded) => isLoaded,
  );
