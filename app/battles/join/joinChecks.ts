import { IS_FREE_APP } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { currentRoute, navigate } from '@app/navigation/actions';
import { SEARCH_STATUS, WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { blockStatus, cumulativeAPI } from '@app/server/api';
import {
  clearMatchmakingReducerForNextSearch,
  isSearchOrMatchRunning,
} from '@app/server/shownSearch';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { openQuestion } from '@app/ui/dialogs/question';
import { navigationRef } from '@device/screen/navigation';
import { getWalletBalance } from '@platform/account/profileApi';
import { updateDialogState } from '@platform/core/actions/dialog';
import { findInAreas } from '@platform/core/area';
import { APP_TYPE, PlatformModalType } from '@platform/core/constants';
import { preloadWithRetry } from '@platform/core/lazyComponents';
import { playerLifetime } from '@platform/core/lifetime';
import { dataOf } from '@platform/core/reply';
import { PlatformRoutes } from '@platform/core/routes';
import { INTERNAL_USER_BLOCK_DIALOG_SOURCE } from '@platform/core/sentinels';
import { dispatchAction } from '@platform/core/store';
import { roundTo2 } from '@platform/core/utils/format';
import { ShowToast } from '@platform/core/utils/messages';
import { showInternalUserBlockPopup } from '@platform/core/utils/restrictions';
import { SCREEN } from '../vocabulary';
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
  /** The fee in rupees; 0 is a free entry. */
  entryValue: number;
  /** Discount credits that go into the fee. */
  walletApplied?: number;
  /** What is missing for the fee. */
  addCashRequired?: number;
  hasSufficientBalance: boolean;
  confirmPayment?: boolean;
  /** A `SCREEN`, or where an upsell came from. */
  screen: string;
  /** True while the app checks, false as soon as it waits for the player or is done. */
  setIsLoading: (isLoading: boolean) => void;
  /** Hears how many credits the player has confirmed, where he was asked. */
  onSuccess: (confirmedCredits?: number) => void;
  onEvent?: (
    event: keyof typeof CHECK_EVENT,
    data?: { isValid: boolean; status?: unknown },
  ) => void;
  /** Opens the add-cash screen in place of the dialog that offers it. */
  navigateToAddCashDirectly?: boolean;
  preAddCashCb?: () => void;
}

/** A location check for the control to show; each one starts afresh. */
export interface LocationQuestion {
  id: number;
  onLocationValidated: (isValid: boolean, status?: unknown) => void;
  onBackPressedCallback: () => void;
}

/**
 * Answers whether the join may go on; where it may not, the player has been told why. A question
 * that the player leaves open gets no answer, and the join ends there.
 */
type Check = (request: CheckRequest, shouldContinue: () => boolean) => boolean | Promise<boolean>;

/**
 * Rises with each join that passed, so that no check of an earlier press starts a second, and with
 * each sign-out, so that none starts one for the next player.
 */
let passedJoins = 0;

playerLifetime.onEnd(() => {
  passedJoins += 1;
});

/** What the server said last. As long as a search runs, each player who comes in is no news. */
const latestSearchState = () => {
  const { status, gameState } = rootStore.getState().gameSearch;
  return status === SEARCH_STATUS.SEARCHING ? status : gameState;
};

/** The checks before a join, for one control. A new press takes the place of the one before. */
export function createJoinChecks(showLocationCheck: (question?: LocationQuestion) => void) {
  const switches = {
    checkCumulative: true,
    checkBlockStatus: true,
    checkLocation: true,
    checkLowBalance: true,
  };
  let latestRun = 0;

  function runChecksBeforeJoin(request: CheckRequest, changes?: Partial<typeof switches>): void {
    Object.assign(switches, changes);
    void joinAfter(withScreenLoader(request), [
      switches.checkCumulative && createServerCheck(cumulativeAPI, checkCumulativeAPIResponse),
      switches.checkBlockStatus && createServerCheck(blockStatus, handleBlockStatusResponse),
      checkInternalUser,
      switches.checkLocation && checkLocation,
      switches.checkLowBalance && checkLowBalance,
      createSearchScreenPreload(),
      confirmPayment,
    ]);
  }

  async function joinAfter(request: CheckRequest, checks: (Check | false)[]): Promise<void> {
    latestRun += 1;
    const run = latestRun;
    const joinsBefore = passedJoins;
    const reportedBefore = latestSearchState();
    // A match that the server reports meanwhile has opened its table, and keeps the player there.
    const shouldContinue = () =>
      run === latestRun &&
      joinsBefore === passedJoins &&
      (latestSearchState() === reportedBefore || !isSearchOrMatchRunning());
    showLocationCheck(undefined);
    request.setIsLoading(true);
    const hasPassed = await passAll(request, checks, shouldContinue);
    if (run === latestRun) {
      request.setIsLoading(false);
    }
    if (hasPassed && shouldContinue()) {
      passedJoins += 1;
      // An entry to a league is no search: the one that runs for a contest goes on.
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
    return new Promise((answer) => {
      const close = (isAllowed: boolean) => {
        showLocationCheck(undefined);
        answer(isAllowed);
      };
      showLocationCheck({
        id: latestRun,
        onLocationValidated(isValid, status) {
          request.onEvent?.(CHECK_EVENT.LOCATION_VALIDATE, { isValid, status });
          if (isValid) {
            close(true);
            return;
          }
          // It stays, with what it tells the player, until he leaves it.
          request.setIsLoading(false);
          if (status === undefined) {
            ShowToast('Cash Games not allowed in your location');
          }
        },
        onBackPressedCallback: () => close(false),
      });
    });
  }

  return runChecksBeforeJoin;
}

/** Where a screen has a loader, it shows for as long as the control's own. */
function withScreenLoader(request: CheckRequest): CheckRequest {
  return {
    ...request,
    setIsLoading(isLoading) {
      request.setIsLoading(isLoading);
      LobbyLoaderHandler.setShowLoader(isLoading);
    },
  };
}

async function passAll(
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

/** Keeps the company's own staff out of paid games. */
function checkInternalUser(request: CheckRequest): boolean {
  if (isFreeBattle(request) || !showInternalUserBlockPopup(blockSource(request.screen))) {
    return true;
  }
  dispatchAction(updateDialogState({ type: PlatformModalType.BLOCKED_INFO, data: {} }));
  return false;
}

/** The place, in the server's list, that internal users may be barred from. */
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

/** Current routes while the player isn't back from a payment yet. */
const ROUTES_DURING_PAYMENT: readonly string[] = [
  PlatformRoutes.ADD_CASH,
  PlatformRoutes.ADD_CASH_SUCCESS,
  // Current only until the home screen has rendered its tabs. Then the route is that of a tab.
  ROUTE_NAMES.Home,
];

/**
 * Calls `onReturn` once the player is back from the payment screens on `screen`. They report a deposit
 * before they close, and a dialog that opened above them would close with them. `onReturn` isn't called
 * if the player goes to another screen.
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

/**
 * Offers to add the missing amount. After a deposit the join continues on the same screen, and the server
 * checks the balance again; without a deposit the join ends here.
 */
function checkLowBalance(request: CheckRequest): boolean | Promise<boolean> {
  const { entryValue, hasSufficientBalance, battleId, addCashRequired, preAddCashCb } = request;
  if (entryValue === 0 || hasSufficientBalance) {
    return true;
  }
  request.onEvent?.(CHECK_EVENT.INSUFFICIENT_BALANCE);
  if (IS_FREE_APP) {
    return canPayInCredits(request);
  }
  request.setIsLoading(false);
  const screen = currentRoute();
  return new Promise((answer) => {
    const onAddCashReturn = () => onceBackFromPayment(screen, () => answer(true));
    if (request.navigateToAddCashDirectly) {
      preAddCashCb?.();
      navigate(PlatformRoutes.ADD_CASH, {
        lowBalance: true,
        delta_amount: addCashRequired,
        sourceGame: APP_TYPE.CASUAL,
        src: request.screen,
        successCallback: onAddCashReturn,
      });
    } else {
      const info = { entryValue, battleId, addCashRequired, onAddCashReturn, preAddCashCb };
      updateDialogAction(MODAL_TYPE.LOW_BALANCE, info);
    }
  });
}

/** Credits can't be bought. Those that he has won just now may be missing in the list of battles. */
function canPayInCredits({ entryValue }: CheckRequest): boolean {
  const { discountCreditBalance = 0 } = rootStore.getState().profileStore;
  const isEnough = discountCreditBalance >= entryValue;
  if (!isEnough) {
    ShowToast('You need more credits for this battle');
  }
  return isEnough;
}

type Payment = Pick<CheckRequest, 'entryValue' | 'walletApplied' | 'screen'>;

/** The player is asked before credits go into the fee of this battle. */
export const showsCredits = ({
  showCurrencyUsageModal,
  walletType,
  walletApplied,
  entryValue,
}: Battle): boolean =>
  showCurrencyUsageModal &&
  walletType === WALLET_TYPE.DISCOUNT_CREDITS &&
  Boolean(walletApplied && entryValue);

/** The credits in the wallet; undefined where the player doesn't hear of them, or was told why not. */
async function readCredits(): Promise<number | undefined> {
  const result = await resultWhileOnScreen(getWalletBalance);
  const wallet = result && dataOf(result);
  if (result && !wallet) {
    ShowToast('Something went wrong. Please retry');
  }
  return wallet && (wallet.dcsBl ?? 0);
}

const hasCreditsFor = ({ walletApplied = 0 }: Payment, credits: number): boolean =>
  credits >= roundTo2(walletApplied);

/**
 * Has the player confirm how much of the fee the credits pay. Some of them may have gone since it was
 * shown: then he is asked anew.
 */
async function confirmFee(payment: Payment): Promise<boolean> {
  const { entryValue, walletApplied, screen } = payment;
  const credits = await openQuestion<'CONFIRM_BATTLE_PAYMENT', number>(
    MODAL_TYPE.CONFIRM_BATTLE_PAYMENT,
    (answer) => ({
      entryValue,
      walletApplied,
      screen,
      async onPlayClick() {
        const found = await readCredits();
        if (found !== undefined) {
          answer(found);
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
 * For a search that begins later than its fee was confirmed, as after the rules or after one that found
 * nobody. Answers whether the fee may be taken; undefined where the player may press again.
 */
export async function reconfirmFee(battleId: number | string): Promise<boolean | undefined> {
  const tile = rootStore.getState().cashGame.battles[battleId];
  if (!tile || !showsCredits(tile)) {
    return true;
  }
  const { entryValue, walletApplied } = tile;
  const payment = { entryValue, walletApplied, screen: SCREEN.CASH_GAME };
  const credits = await readCredits();
  if (credits === undefined) {
    return undefined;
  }
  return hasCreditsFor(payment, credits) || confirmFee({ ...payment, walletApplied: credits });
}

/** Waits for the code of the search screen, which a browser may still be loading. */
const createSearchScreenPreload = () =>
  createServerCheck(
    (shouldContinue) => {
      const search = findInAreas('screens', ROUTE_NAMES.GameSearch);
      return preloadWithRetry(search ? [search] : [], shouldContinue);
    },
    (isLoaded) => isLoaded,
  );
