/*
 * Reports presses on add cash and the first wallet balance to analytics, and opens the page for
 * adding cash. One press sends two events, a click and then a started deposit, before the app
 * navigates.
 */
import { currentRoute, navigate } from '@platform/core/navigation';
import { type CallResult, dataOf } from '@platform/core/reply';
import { PlatformRoutes } from '@platform/core/routes';
import { getPlatformState } from '@platform/core/store';
import {
  EventCategory,
  sendCTEvent,
  trackCategoryInBothServices,
  trackEngagementInBothServices,
} from '@platform/services/analytics/events';
import { CLEVERTAP_ADD_CASH_SOURCE, WalletEventsCT } from './events';

export function onAddCashPress(): void {
  sendCTEvent(WalletEventsCT.WALLET_CLICK, { screen: currentRoute() });
  goToAddCash();
}

function goToAddCash(): void {
  // Analytics and the page get the same source. It is read before `navigate`, so `from_screen`
  // names the screen that the player leaves.
  const origin = { src: CLEVERTAP_ADD_CASH_SOURCE.WALLET, from_screen: currentRoute() };
  const details = { userId: getPlatformState().authStore.userId, ...origin };
  trackEngagementInBothServices(EventCategory.ADD_CASH, 'ADD_CASH_INITIATED', details);
  navigate(PlatformRoutes.ADD_CASH, origin);
}

/**
 * Tracks the result of the first balance request. The event contains the balance, or no data if the
 * request failed.
 */
export function onFirstBalanceFetch(result: CallResult): void {
  // Spreading `undefined` gives `{}`, so the event goes out even without data.
  const balance = { ...(dataOf(result) as object | undefined) };
  trackCategoryInBothServices(EventCategory.MY_WALLET, 'WALLET_BALANCE_ON_APP_LOAD', balance);
}
