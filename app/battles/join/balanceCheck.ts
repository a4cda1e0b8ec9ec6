import { IS_FREE_APP } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { currentRoute, navigate } from '@app/navigation/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { createAwayCheck } from '@device/phone/absence';
import { navigationRef } from '@device/screen/navigation';
import { walletBalance } from '@platform/account/sharedProfile';
import { APP_TYPE } from '@platform/core/constants';
import { PlatformRoutes } from '@platform/core/routes';
import { dataChanged } from '@platform/core/serverData';
import { ShowToast } from '@platform/core/utils/messages';
import { CHECK_EVENT, type Check, type CheckRequest } from './checkRequest';
import { createServerCheck } from './serverCheck';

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
 * Creates the check that loads a low balance again, and the price of the battle or league if necessary. Then
 * it calculates the missing amount. If the balance doesn't arrive in time, the known one counts. If the price
 * doesn't, the server decides: the player may have got the money since.
 */
export function createBalanceUpdate(reloadPrice: CheckRequest['reloadPrice']): Check {
  const load = async () => {
    let price: Partial<CheckRequest> | undefined;
    const loadPrice = async () => {
      price = await reloadPrice?.();
    };
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeout = new Promise<void>((resolve) => {
      timer = setTimeout(resolve, BALANCE_TIMEOUT_MS);
    });
    await Promise.race([Promise.all([loadPrice(), walletBalance.load()]), timeout]);
    clearTimeout(timer);
    return { price };
  };
  const update = createServerCheck(load, ({ price }, request: CheckRequest) => {
    const missing = reloadPrice && !price ? 0 : (request.findMissingMoney?.() ?? 0);
    const hasSufficientBalance = missing === 0;
    Object.assign(request, { ...price, addCashRequired: missing, hasSufficientBalance });
    return true;
  });
  return (request, shouldContinue) =>
    request.hasSufficientBalance || !request.findMissingMoney || update(request, shouldContinue);
}

/** Enough for a payment in another app. After a longer absence, a deposit no longer continues the join. */
const MAX_PAYMENT_MS = 900_000;

/**
 * Offers to add the missing amount. After a deposit the join continues on the same screen, and the
 * server checks the balance again; without a deposit the join ends here.
 */
export function checkLowBalance(request: CheckRequest): boolean | Promise<boolean> {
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
