import type { Area } from '@platform/core/area';
import { watchFetchCashProfileData } from './profileWorkers';
import { watchRedeemBonusSagas, watchTxn } from './transactions/workers';

/** The pages for adding and withdrawing money lie outside this app. */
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
    WithdrawCash: object;
  }
}

export const account: Area = {
  dialogs: {
    ADD_CASH_LIMIT_REACHED: () => import('./limits/AddCashLimitReached'),
    TIME_LIMIT_REACHED: () => import('./limits/TimeLimitReachedPopUp'),
  },
  workers: [watchFetchCashProfileData, watchRedeemBonusSagas, watchTxn],
};
