/*
 * Defines the shape of the profile slice and the values it has before any reply. The reducer
 * returns to the same values on a sign-out, so a change here affects both the start and the reset.
 * Balances, counts and change flags are required, which lets readers use them without a check for
 * undefined.
 */
import type { KycExperiment } from '../actions/profile';
import {
  EMAIL_STATUS,
  KYC_STATUS,
  KYC_STATUS_CODE,
  type KycStatus,
  WITHDRAWAL_STATUS,
} from '../constants';
import type { UserAddress } from '../records';

/**
 * The player's profile and balances. An optional field is undefined if the server's reply has no
 * value for it.
 */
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
  /**
   * Can change without `kycStatus`: the cash profile reply sets both, but the menu profile and
   * `SET_KYC_STATUS` set just the code.
   */
  kycStatusCode?: number;
  isKycVerified?: boolean;
  /** Amount of the bonus that expires soon. */
  bnsExpng?: number;
  /** Amount of the instant cash that expires soon. */
  icExpng?: number;
  address?: UserAddress;
  buyInLeft?: number;
  iswithdrawAllowed: number;
  referralCode?: string | null;
  profileImage?: string | null;
  isPhoneUpdated: boolean;
  /**
   * Raised by a profile update or a linked Google address, and kept until `RESET_STATUS_STATES` or
   * a sign-out.
   */
  isEmailUpdated: boolean;
  isEmailUpdatedFail?: boolean;
  withdrawLimitReached?: boolean;
  kycStatusChanged: boolean;
  /**
   * True from the first balance reply until the sign-out. Meanwhile a profile reply leaves the
   * purses alone.
   */
  balanceFetched: boolean;
  /** Balance in discount credits, the currency of the free build. */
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

/**
 * A sign-out copies just the outer object, so `address` and `kycExpData` are shared with the
 * state. Replace them, as the reducer does, and don't change them in place.
 */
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
  iswithdrawAllowed: WITHDRAWAL_STATUS.CAN_WITHDRAW,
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
