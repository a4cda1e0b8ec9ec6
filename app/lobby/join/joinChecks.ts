import { MODAL_TYPE } from '@app/config/constants';
import { SCREEN } from '@app/gametable/protocol/vocabulary';
import { lobbyDialogs } from '@app/lobby/dialogs/register';
import { clearMatchmakingReducerForNextSearch } from '@app/lobby/protocol/join';
import {
  checkCumulativeAPIResponse,
  handleBlockStatusResponse,
} from '@app/lobby/protocol/joinGates';
import { navigate } from '@app/shell/navigation/actions';
import { updateDialogAction } from '@app/store/dialogs';
import { updateDialogState } from '@platform/core/actions/dialog';
import { APP_TYPE as PLATFORM_APP_TYPE, PlatformModalType } from '@platform/core/constants';
import { PlatformRoutes } from '@platform/core/routes';
import { screens } from '@platform/core/screens';
import { INTERNAL_USER_BLOCK_DIALOG_SOURCE } from '@platform/core/sentinels';
import { dispatchAction } from '@platform/core/store';
import { ShowToast } from '@platform/core/utils/messages';
import { showInternalUserBlockPopup } from '@platform/core/utils/validation';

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
  isInternalUser?: boolean;
  confirmPayment?: boolean;
  /** A `SCREEN`, or where an upsell came from. */
  screen: string;
  setIsLoading: (isLoading: boolean) => void;
  onSuccess: () => void;
  onEvent?: (event: keyof typeof CHECK_EVENT, data?: LocationOutcome) => void;
  /** Opens the add-cash screen in place of the dialog that offers it. */
  navigateToAddCashDirectly?: boolean;
  preAddCashCb?: () => void;
}

export interface LocationOutcome {
  isValid: boolean;
  status?: unknown;
}

export interface CheckSwitches {
  checkCumulative: boolean;
  checkBlockStatus: boolean;
  checkLocation: boolean;
  checkLowBalance: boolean;
}

/** Rises with each join that passed, so that no check of an earlier one starts a second. */
let passedJoins = 0;

/**
 * What must hold before a battle is joined, in its order. Each step that fails says so in its own
 * way and ends the run. One set of checks a control; a new run takes the place of the older one.
 */
export function createJoinChecks(showLocationCheck: (run: number | undefined) => void) {
  let request: CheckRequest;
  let latestRun = 0;
  const switches: CheckSwitches = {
    checkCumulative: true,
    checkBlockStatus: true,
    checkLocation: true,
    checkLowBalance: true,
  };

  const loaderOff = () => request.setIsLoading(false);

  /** Late answers, of the server or the player, count only for the run that asked. */
  const startRun = () => {
    latestRun += 1;
    const run = latestRun;
    const joinsBefore = passedJoins;
    return <Values extends unknown[]>(step: (...values: Values) => void) =>
      (...values: Values) => {
        if (run === latestRun && joinsBefore === passedJoins) {
          step(...values);
        } else if (run === latestRun) {
          loaderOff();
        }
      };
  };

  let inThisRun = startRun();

  function runChecksBeforeJoin(next: CheckRequest, changes: Partial<CheckSwitches> = {}): void {
    Object.assign(switches, changes);
    request = next;
    inThisRun = startRun();
    request.setIsLoading(true);
    checkCumulative();
  }

  function checkCumulative(): void {
    if (!switches.checkCumulative) {
      checkBlockStatus();
      return;
    }
    void checkCumulativeAPIResponse(
      request.gameID,
      request.entryValue,
      inThisRun(checkBlockStatus),
      'GAME_PLAY',
      inThisRun(request.setIsLoading),
    );
  }

  function checkBlockStatus(): void {
    if (!switches.checkBlockStatus) {
      checkPlayerAndPlace();
      return;
    }
    void handleBlockStatusResponse(
      request.entryValue,
      inThisRun(checkPlayerAndPlace),
      inThisRun(request.setIsLoading),
    );
  }

  function checkPlayerAndPlace(): void {
    const { entryValue, screen } = request;
    const isFreeBattle = entryValue === 0 && screen === SCREEN.CASH_GAME;
    if (isFreeBattle) {
      checkBalance();
    } else if (showInternalUserBlockPopup(blockSource(screen))) {
      dispatchAction(updateDialogState({ type: PlatformModalType.BLOCKED_INFO, data: {} }));
      loaderOff();
    } else if (switches.checkLocation) {
      showLocationCheck(latestRun);
    } else {
      checkBalance();
    }
  }

  function judgeLocation(isValid: boolean, status?: unknown): void {
    request.onEvent?.(CHECK_EVENT.LOCATION_VALIDATE, { isValid, status });
    loaderOff();
    if (isValid) {
      checkBalance();
      showLocationCheck(undefined);
    } else if (isBarred(status)) {
      ShowToast('Cash Games not allowed in your location');
    }
  }

  function onLocationLeft(): void {
    loaderOff();
    showLocationCheck(undefined);
  }

  function checkBalance(): void {
    if (request.entryValue === 0) {
      confirmPayment();
      return;
    }
    loaderOff();
    if (request.hasSufficientBalance || !switches.checkLowBalance) {
      confirmPayment();
      return;
    }
    request.onEvent?.(CHECK_EVENT.INSUFFICIENT_BALANCE);
    const { entryValue, battleId, addCashRequired, preAddCashCb } = request;
    const onAddCashReturn = inThisRun(confirmPayment);
    if (!screens.get(PlatformRoutes.ADD_CASH)) {
      // Nobody could add any.
      confirmPayment();
    } else if (request.navigateToAddCashDirectly) {
      preAddCashCb?.();
      navigate(PlatformRoutes.ADD_CASH, {
        lowBalance: true,
        delta_amount: addCashRequired,
        sourceGame: PLATFORM_APP_TYPE.CASUAL,
        src: request.screen,
        successCallback: onAddCashReturn,
      });
    } else {
      const info = { entryValue, battleId, addCashRequired, onAddCashReturn, preAddCashCb };
      updateDialogAction(MODAL_TYPE.LOW_BALANCE, info);
    }
  }

  function confirmPayment(): void {
    // The server judges the join in any case, so it goes on where nobody could answer.
    if (!request.confirmPayment || !lobbyDialogs.get(MODAL_TYPE.CONFIRM_BATTLE_PAYMENT)) {
      finish();
      return;
    }
    const { entryValue, walletApplied, screen } = request;
    updateDialogAction(MODAL_TYPE.CONFIRM_BATTLE_PAYMENT, {
      entryValue,
      walletApplied,
      screen,
      onPlayClick: inThisRun(finish),
    });
  }

  function finish(): void {
    passedJoins += 1;
    clearMatchmakingReducerForNextSearch();
    request.onSuccess();
  }

  return {
    runChecksBeforeJoin,
    onLocationValidated: (isValid: boolean, status?: unknown) =>
      inThisRun(judgeLocation)(isValid, status),
    onLocationLeft,
  };
}

/** A check that failed, or that found nothing against the place, has told so itself. */
function isBarred(status: unknown): boolean {
  const record = (status ?? {}) as { success?: boolean; isRestricted?: boolean; code?: unknown };
  const hasFailed = record.code !== undefined && record.success === undefined;
  return !hasFailed && !(record.success === true && record.isRestricted === false);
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
