/*
 * Maps store keys to the slice reducers and derives the type of the whole platform state from that
 * map. A slice added here shows up in `PlatformState` without a second edit, and renaming a key
 * changes the state's shape for its readers.
 */
import type { StateFromReducersMapObject } from 'redux';
import { authReducer } from './auth';
import { dialogReducer } from './dialog';
import { paymentReducers } from './payment';
import { profileReducers } from './profile';
import { redeemBonusReducers } from './redeemBonus';
import { splashReducers } from './splash';
import { tdsReducers } from './tds';
import { txnReducers } from './transactions';
import { updateReducers } from './update';

export const platformReducers = {
  authStore: authReducer,
  dialog: dialogReducer,
  profileStore: profileReducers,
  splashStore: splashReducers,
  updateStore: updateReducers,
  redeemBonusStore: redeemBonusReducers,
  txnStore: txnReducers,
  paymentStore: paymentReducers,
  tdsStore: tdsReducers,
};

export type PlatformState = StateFromReducersMapObject<typeof platformReducers>;
