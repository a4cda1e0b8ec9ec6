/*
 * Merges the replies of several profile requests into one flat `ProfileState`. The helper
 * functions translate each record's own field names into a partial state, which the reducer
 * spreads over the old one. A field that a helper lists is overwritten even with undefined, while
 * an unlisted field keeps its value. Balances arrive by three paths, and `balanceFetched` decides
 * whether a profile reply may still set them.
 */
import {
  actionTypes as authActionTypes,
  type SessionResult,
  type setUserData,
} from '../actions/auth';
import type * as profileActions from '../actions/profile';
import { ActionTypes, type ProfileResult } from '../actions/profile';
import { EMAIL_STATUS, KYC_STATUS_CODE, WITHDRAWAL_STATUS } from '../constants';
import type {
  BalanceRecord,
  CashProfileRecord,
  MenuProfileRecord,
  ProfileRecord,
  PurseRecord,
} from '../records';
import { initialState, type ProfileState } from './profileState';

/**
 * A missing purse counts as 0: `{ dCBl: 40 }` gives a `depositBalance` of 40 and four zeros. The
 * balance reply and the profile reply share this mapping.
 */
function fromPurses({ cshBl, bnsBl, wBl, dCBl, iCBl }: PurseRecord) {
  return {
    cashBalance: cshBl || 0,
    bonusBalance: bnsBl || 0,
    withdrawableBalance: wBl || 0,
    depositBalance: dCBl || 0,
    instantCash: iCBl || 0,
  };
}

/**
 * The total is the server's `totBl`, not a sum of the purses, so a reply without it gives 0 even
 * if the purses are filled.
 */
function fromBalance(reply: BalanceRecord) {
  return {
    ...fromPurses(reply),
    totalBalance: reply.totBl || 0,
    discountCreditBalance: reply.dcsBl || 0,
  } satisfies Partial<ProfileState>;
}

/**
 * `totalBuyInBalance` fills two fields: `totalBalance`, where a missing value becomes 0, and the
 * field of its own name, where it stays undefined.
 */
function fromCashProfile(reply: CashProfileRecord) {
  return {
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
  } satisfies Partial<ProfileState>;
}

/**
 * The purses are left out, because the reducer adds them under a condition. A missing or zero `wS`
 * becomes `CAN_WITHDRAW`.
 */
function fromProfile(reply: ProfileRecord) {
  return {
    id: reply.id,
    buyInLeft: reply.buyInLeft,
    gamesPlayed: reply.gms || 0,
    totalWins: reply.wn || 0,
    iswithdrawAllowed: reply.wS || WITHDRAWAL_STATUS.CAN_WITHDRAW,
    isKycVerified: reply.isKycVerified,
    referralCode: reply.rfPc,
    displayName: reply.dspnm,
    panStatus: reply.pSt,
    firstName: reply.fName,
    lastName: reply.lName,
    emailId: reply.email,
    mobileNumber: reply.mobile,
    address: reply.addressDetails,
  } satisfies Partial<ProfileState>;
}

/**
 * This record's `kycStatus` is the numeric code, so it goes to `kycStatusCode`; the state's own
 * `kycStatus` is left alone.
 */
function fromMenuProfile(reply: MenuProfileRecord) {
  return {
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
  } satisfies Partial<ProfileState>;
}

/**
 * Collects the return types of the action creators, so a new creator joins the union by itself.
 * `ActionTypes` is excluded because `ReturnType` accepts functions only.
 */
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
    case ActionTypes.FETCH_CASH_PROFILE_DATA_SUCCESS:
      return { ...state, ...fromCashProfile(action.response) };
    case ActionTypes.FETCH_PROFILE_DATA_SUCCESS:
      // Spreading `false` adds no keys: once a balance reply has come, the purses are dropped here
      // while the names and other fields are still taken.
      return {
        ...state,
        ...fromProfile(action.response),
        // The balance is loaded again after each change, and a slow profile reply can be older.
        ...(!state.balanceFetched && fromPurses(action.response)),
      };
    case ActionTypes.FETCH_CURRENT_BALANCE_SUCCESS:
      return { ...state, ...fromBalance(action.balance), balanceFetched: true };
    case ActionTypes.UPDATE_PROFILE_DATA_SUCCESS: {
      const { status, data } = action.response;
      if (!status?.success || !data) {
        return state;
      }
      // `usc` tells what changed: 1 the phone, 2 the email, 3 both. Flags already raised are kept,
      // so a reply with 1 and then one with 2 leaves both true until they are reset.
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
    case ActionTypes.FETCH_HAMBURGER_PROFILE_DATA_SUCCESS:
      return { ...state, ...fromMenuProfile(action.response) };
    case ActionTypes.SET_KYC_STATUS:
      // The comparison needs the old code, which `state` still holds here. Setting the same status
      // twice therefore makes `kycStatusChanged` false the second time.
      return {
        ...state,
        kycStatusChanged: state.kycStatusCode !== action.status,
        kycStatusCode: action.status,
        isKycVerified: action.status === KYC_STATUS_CODE.COMPLETED,
      };
    case ActionTypes.SET_KYC_CHANGE_STATUS:
      return { ...state, kycStatusChanged: action.status };
    // Lowers the flags that the update and mail cases raise, since those cases don't lower them.
    // Profile data and balances stay.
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
    // This also makes `balanceFetched` false again, so the next player's first profile reply can
    // set the purses.
    case authActionTypes.LOGOUT_USER_SUCCEEDED:
      return { ...initialState };
    default:
      return state;
  }
}
