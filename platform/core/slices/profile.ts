import {
  actionTypes as authActionTypes,
  type SessionResult,
  type setUserData,
} from '../actions/auth';
import type * as profileActions from '../actions/profile';
import { ActionTypes, type KycExperiment, type ProfileResult } from '../actions/profile';
import { EMAIL_STATUS, KYC_STATUS, KYC_STATUS_CODE, type KycStatus } from '../constants';
import type { UserAddress } from '../records';

/** Server values stand as they came; one that a reply lacks leaves its field without a value. */
export interface ProfileState {
  id?: number;
  totalBalance: number;
  cashBalance: number;
  bonusBalance: number;
  withdrawableBalance: number;
  depositBalance: number;
  instantCash: number;
  gamesPlayed: number;
  totalWins: number;
  firstName?: string;
  lastName?: string;
  displayName?: string;
  emailId?: string;
  emailStatus?: number;
  isKycMissionAvailable?: boolean;
  activeMissions?: number;
  mobileNumber?: string;
  panStatus?: number;
  kycStatus?: KycStatus;
  kycStatusCode?: number;
  isKycVerified?: boolean;
  /** Bonus about to expire. */
  bnsExpng?: number;
  /** Instant cash about to expire. */
  icExpng?: number;
  address?: UserAddress;
  buyInLeft?: number;
  iswithdrawAllowed: number;
  referralCode?: string | null;
  profileImage?: string | null;
  isPhoneUpdated: boolean;
  isEmailUpdated: boolean;
  isEmailUpdatedFail?: boolean;
  withdrawLimitReached?: boolean;
  kycStatusChanged: boolean;
  balanceFetched: boolean;
  /** The currency of the free build. */
  discountCreditBalance?: number;
  gameBalance?: number;
  totalBuyInBalance?: number;
  playerGameBalance?: number;
  addCashBalance?: number;
  kycExpData: Record<string, KycExperiment>;
  updateStatus?: number;
  status?: boolean;
  isApiFailed?: boolean;
  message?: string;
}

const CAN_WITHDRAW = 1;

export const initialState: ProfileState = {
  id: 0,
  totalBalance: 0,
  cashBalance: 0,
  bonusBalance: 0,
  withdrawableBalance: 0,
  depositBalance: 0,
  instantCash: 0,
  gamesPlayed: 0,
  totalWins: 0,
  firstName: '',
  lastName: '',
  displayName: 'User',
  emailId: '',
  emailStatus: EMAIL_STATUS.unknown,
  isKycMissionAvailable: false,
  activeMissions: 0,
  mobileNumber: '',
  panStatus: 0,
  kycStatus: KYC_STATUS.VERIFY,
  kycStatusCode: KYC_STATUS_CODE.NOT_DONE,
  isKycVerified: false,
  bnsExpng: 0,
  icExpng: 0,
  address: {},
  buyInLeft: 0,
  iswithdrawAllowed: CAN_WITHDRAW,
  referralCode: null,
  profileImage: null,
  isPhoneUpdated: false,
  isEmailUpdated: false,
  withdrawLimitReached: false,
  kycStatusChanged: false,
  balanceFetched: false,
  discountCreditBalance: 0,
  gameBalance: 0,
  totalBuyInBalance: 0,
  playerGameBalance: 0,
  addCashBalance: 0,
  kycExpData: {},
};

type CreatorName = Exclude<keyof typeof profileActions, 'ActionTypes'>;
type ProfileAction =
  | ProfileResult
  | SessionResult
  | ReturnType<typeof setUserData>
  | ReturnType<(typeof profileActions)[CreatorName]>;

export function profileReducers(
  state: ProfileState = initialState,
  action: ProfileAction,
): ProfileState {
  switch (action.type) {
    case ActionTypes.SET_USER_DATA: {
      const { mobile, img } = action.payload.userData;
      return { ...state, mobileNumber: mobile, profileImage: img };
    }
    case ActionTypes.FETCH_CASH_PROFILE_DATA_SUCCESS: {
      const reply = action.response;
      return {
        ...state,
        depositBalance: reply.depositBalance || 0,
        withdrawableBalance: reply.withdrawBalance || 0,
        bonusBalance: reply.bonusBalance || 0,
        instantCash: reply.instantCash || 0,
        cashBalance: reply.cashBalance || 0,
        totalBalance: reply.totalBuyInBalance || 0,
        bnsExpng: reply.bonusExpAmount,
        icExpng: reply.instantExpAmt,
        panStatus: reply.pSt,
        isKycVerified: reply.isKycVerified,
        kycStatus: reply.kycStatus,
        kycStatusCode: reply.kycStatusCode,
        withdrawLimitReached: reply.withdrawLimitReached,
        discountCreditBalance: reply.discountCreditBalance,
        gameBalance: reply.gameBalance,
        totalBuyInBalance: reply.totalBuyInBalance,
        playerGameBalance: reply.playerGameBalance,
        addCashBalance: reply.addCashBalance,
      };
    }
    case ActionTypes.FETCH_PROFILE_DATA_SUCCESS: {
      const reply = action.response;
      return {
        ...state,
        id: reply.id,
        buyInLeft: reply.buyInLeft,
        cashBalance: reply.cshBl || 0,
        bonusBalance: reply.bnsBl || 0,
        withdrawableBalance: reply.wBl || 0,
        depositBalance: reply.dCBl || 0,
        instantCash: reply.iCBl || 0,
        gamesPlayed: reply.gms || 0,
        totalWins: reply.wn || 0,
        iswithdrawAllowed: reply.wS || CAN_WITHDRAW,
        isKycVerified: reply.isKycVerified,
        referralCode: reply.rfPc,
        displayName: reply.dspnm,
        panStatus: reply.pSt,
        firstName: reply.fName,
        lastName: reply.lName,
        emailId: reply.email,
        mobileNumber: reply.mobile,
        address: reply.addressDetails,
      };
    }
    case ActionTypes.FETCH_CURRENT_BALANCE_SUCCESS: {
      const { balance } = action;
      return {
        ...state,
        cashBalance: balance.cshBl || 0,
        bonusBalance: balance.bnsBl || 0,
        withdrawableBalance: balance.wBl || 0,
        depositBalance: balance.dCBl || 0,
        instantCash: balance.iCBl || 0,
        totalBalance: balance.totBl || 0,
        discountCreditBalance: balance.dcsBl || 0,
        balanceFetched: true,
      };
    }
    case ActionTypes.UPDATE_PROFILE_DATA_SUCCESS: {
      const { status, data } = action.response;
      if (!status?.success || !data) {
        return state;
      }
      return {
        ...state,
        firstName: data.fName,
        lastName: data.lName,
        displayName: data.dspnm,
        emailId: data.email,
        mobileNumber: data.mobile,
        isPhoneUpdated: state.isPhoneUpdated || data.usc === 1 || data.usc === 3,
        isEmailUpdated: state.isEmailUpdated || data.usc === 2 || data.usc === 3,
      };
    }
    case ActionTypes.KYC_EXPERIMENT_DATA:
      return { ...state, kycExpData: { ...state.kycExpData, [action.name]: action.data } };
    case ActionTypes.ADD_GOOGLE_MAIL_SUCCESS:
      return {
        ...state,
        isEmailUpdated: true,
        emailId: action.response.data?.email,
        emailStatus: EMAIL_STATUS.verified,
      };
    case ActionTypes.ADD_GOOGLE_MAIL_FAILURE:
      return { ...state, isEmailUpdatedFail: true };
    case ActionTypes.FETCH_HAMBURGER_PROFILE_DATA_SUCCESS: {
      const reply = action.response;
      return {
        ...state,
        displayName: reply.displayName,
        profileImage: reply.profileImageUrl,
        panStatus: reply.panStatus,
        mobileNumber: reply.mobile,
        emailId: reply.email,
        emailStatus: reply.emailStatus,
        isKycMissionAvailable: reply.isMissionAvailable,
        activeMissions: reply.activeMissions,
        referralCode: reply.referralPromoCode,
        kycStatusCode: reply.kycStatus,
        isKycVerified: reply.isKycVerified,
      };
    }
    case ActionTypes.SET_KYC_STATUS:
      return {
        ...state,
        kycStatusChanged: state.kycStatusCode !== action.status,
        kycStatusCode: action.status,
        isKycVerified: action.status === KYC_STATUS_CODE.COMPLETED,
      };
    case ActionTypes.SET_KYC_CHANGE_STATUS:
      return { ...state, kycStatusChanged: action.status };
    case ActionTypes.RESET_STATUS_STATES:
      return {
        ...state,
        updateStatus: -1,
        status: false,
        isApiFailed: false,
        message: '',
        isPhoneUpdated: false,
        isEmailUpdated: false,
        isEmailUpdatedFail: false,
      };
    case authActionTypes.LOGOUT_USER_SUCCEEDED:
      return { ...initialState };
    default:
      return state;
  }
}
