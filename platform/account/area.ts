import type { Area } from '@platform/core/area';
import { watchFetchCashProfileData } from './profileWorkers';
import { watchRedeemBonusSagas, watchTxn } from './transactions/workers';

/** What the page for adding cash, which lies outside this app, is handed. */
declare module '@platform/core/routes' {
  interface RouteParams {
    AddCash: {
      src?: string;
      from_screen?: string;
      sourceGame?: string;
      lowBalance?: boolean;
      /** What is missing, in rupees. */
      delta_amount?: number;
      /** After a deposit. */
      successCallback?: () => void;
    };
  }
}

export const account: Area = {
  dialogs: {
    ADD_CASH_LIMIT_REACHED: () => import('./limits/AddCashLimitReached'),
    TIME_LIMIT_REACHED: () => import('./limits/TimeLimitReachedPopUp'),
  },
  workers: [watchFetchCashProfileData, watchRedeemBonusSagas, watchTxn],
};
