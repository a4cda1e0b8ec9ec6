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
import { ROUTE_NAMES } from '@app/config/routes';
import { SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { blockStatus, cumulativeAPI } from '@app/server/api';
import {
  clearMatchmakingReducerForNextSearch,
  isSearchOrMatchRunning,
} from '@app/server/closeSearchScreen';
import { rootStore } from '@app/store/rootStore';
import { createAwayCheck } from '@device/phone/absence';
import { updateDialogState } from '@platform/core/actions/dialog';
import { findInAreas } from '@platform/core/area';
import { PlatformModalType } from '@platform/core/constants';
import { preloadWithRetry } from '@platform/core/lazyComponents';
import { INTERNAL_USER_BLOCK_DIALOG_SOURCE } from '@platform/core/sentinels';
import { dispatchAction } from '@platform/core/store';
import { ShowToast } from '@platform/core/utils/messages';
import { showInternalUserBlockPopup } from '@platform/core/utils/restrictions';
import { SCREEN } from '../vocabulary';
import { checkLowBalance, createBalanceUpdate } from './balanceCheck';
import { CHECK_EVENT, type Check, type CheckRequest } from './checkRequest';
import { checkFee, confirmPayment } from './feeCheck';
import { onNextPress, startPress } from './latestPress';
import { LobbyLoaderHandler } from './screenLoader';
import { checkCumulativeAPIResponse, handleBlockStatusResponse } from './serverBlocks';
import { createServerCheck } from './serverCheck';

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

const createSearchScreenPreload = () =>
  createServerCheck(
    (shouldContinue) => {
      const search = findInAreas('screens', ROUTE_NAMES.GameSearch);
      return preloadWithRetry(search ? [search] : [], shouldContinue);
    },
    (isLoaded) => isLoaded,
  );
