import type { Area } from '@platform/core/area';
import { watchFetchCashProfileData } from './profileWorkers';
import { watchRedeemBonusSagas, watchTxn } from './transactions/workers';

export const account: Area = {
  dialogs: {
    ADD_CASH_LIMIT_REACHED: () => import('./limits/AddCashLimitReached'),
    TIME_LIMIT_REACHED: () => import('./limits/TimeLimitReachedPopUp'),
  },
  workers: [watchFetchCashProfileData, watchRedeemBonusSagas, watchTxn],
};
