import type { CallResult } from '@platform/core/http';
import { currentRoute, navigate } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';
import { getPlatformState } from '@platform/core/store';
import { EventCategory, sendCTEvent } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { AddCashEvents, WalletEvents, WalletEventsCT } from './events';

const SOURCE = 'WALLET_POPUP';

export function onAddCashPress(): void {
  sendCTEvent(WalletEventsCT.WALLET_CLICK, { screen: currentRoute() });
  goToAddCash();
}

function goToAddCash(): void {
  const origin = { src: SOURCE, from_screen: currentRoute() };
  const details = { userId: getPlatformState().authStore.userId, ...origin };
  sendCTEvent(WalletEventsCT.ADD_CASH_INIT, details);
  trackAnalyticsEvent(EventCategory.ADD_CASH, AddCashEvents.MPF_ADD_CASH_INITIATED, details);
  navigate(PlatformRoutes.ADD_CASH, origin);
}

/** Reports the balance that a user starts with; without one when the request failed. */
export function onFirstBalanceFetch(result: CallResult): void {
  const balance = { ...((result.success && result.body?.data) as object | undefined) };
  trackAnalyticsEvent(
    EventCategory.MY_WALLET,
    WalletEvents.MPF_WALLET_BALANCE_ON_APP_LOAD,
    balance,
  );
  sendCTEvent(WalletEventsCT.CT_WALLET_BALANCE_ON_APP_LOAD, balance);
}
