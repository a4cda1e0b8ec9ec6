import { actionTypes, type SessionResult } from '../actions/auth';
import {
  REDEEM_BONUS,
  REDEEM_BONUS_FAILURE,
  REDEEM_BONUS_SUCCESS,
  RESET_REDEEM_BONUS,
  type RedeemBonusAction,
} from '../actions/redeemBonus';

export interface RedeemBonusState {
  /** True from the request until `RESET_REDEEM_BONUS`, also after the reply. */
  isRedeemCalling: boolean;
  /** -1: no reply yet, 1: success, 0: refused or failed. */
  isRedeemSuccess: -1 | 0 | 1;
  redeemMessage?: string;
  redeemAmount?: number;
  /** After a success, the kind of reward. After a refusal, the server's status. */
  redeemType?: number;
}

const initialState: RedeemBonusState = {
  isRedeemCalling: false,
  isRedeemSuccess: -1,
  redeemMessage: '',
  redeemAmount: 0,
  redeemType: 0,
};

export function redeemBonusReducers(
  state: RedeemBonusState = initialState,
  action: RedeemBonusAction | SessionResult,
): RedeemBonusState {
  switch (action.type) {
    case REDEEM_BONUS:
      return { ...state, isRedeemCalling: true, isRedeemSuccess: -1 };
    case REDEEM_BONUS_SUCCESS:
      return {
        ...state,
        isRedeemSuccess: 1,
        redeemAmount: action.amount,
        redeemType: action.redeemType,
      };
    case REDEEM_BONUS_FAILURE:
      return {
        ...state,
        isRedeemSuccess: 0,
        redeemMessage: action.message,
        redeemType: action.redeemType,
      };
    case RESET_REDEEM_BONUS:
      return { ...state, isRedeemCalling: false, isRedeemSuccess: -1 };
    case actionTypes.LOGOUT_USER_SUCCEEDED:
      return initialState;
    default:
      return state;
  }
}
