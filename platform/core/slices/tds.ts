import { actionTypes as authActionTypes, type SessionResult } from '../actions/auth';
import { actionTypes, type setWAlletTdsData } from '../actions/tds';
import type { TdsRecord } from '../records';

export interface TdsState {
  walletTdsData: TdsRecord & { liable: boolean; loaded: boolean };
}

const initStoreState: TdsState = {
  walletTdsData: { refund: null, deductions: null, liable: false, loaded: false },
};

export function tdsReducers(
  state: TdsState = initStoreState,
  action: ReturnType<typeof setWAlletTdsData> | SessionResult,
): TdsState {
  switch (action.type) {
    case actionTypes.SET_WALLET_TDS_DATA: {
      const { payload } = action;
      const liable = Boolean(payload.refund || payload.deductions);
      return { ...state, walletTdsData: { ...payload, liable, loaded: true } };
    }
    case authActionTypes.LOGOUT_USER_SUCCEEDED:
      return initStoreState;
    default:
      return state;
  }
}
