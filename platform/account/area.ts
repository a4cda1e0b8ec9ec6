import type { Area } from '@platform/core/area';
import { watchFetchCashProfileData } from './profileWorkers';
import { watchRedeemBonusSagas, watchTxn } from './transactions/workers';

/** Parameters of the page for adding cash. The page itself isn't part of this project. */
declare module '@platform/core/routes' {
  interface RouteParams {
    AddCash: {
      src?: string;
      from_screen?: string;
      sourceGame?: string;
      lowBalance?: boolean;
      /** Amount that the player is short of, in rupees. */
      delta_amount?: number;
      /** Called after a successful deposit. */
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
