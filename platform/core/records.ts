import type { KycStatus } from './constants';

/**
 * How far a location or an address restricts the player. "partial" allows only the flows in
 * `allowedFlows`.
 */
export const LOCATION_BLOCK_TYPE = {
  FULL: 'full',
  NONE: 'none',
  PARTIAL: 'partial',
  /** Never sent by the server. Phones have stored this misspelt value, so it can't be corrected. */
  STRICT: 'sctrict',
} as const;

export interface UserAddress {
  state?: string;
  verified?: boolean;
  blockType?: string;
  allowedFlows?: string[];
  /**
   * Status of the address document: missing if there is none, 2 under review, 4 verified, 5
   * rejected.
   */
  addressStatus?: number | null;
}

interface UserFlags {
  sid?: string;
  skill?: number;
  segment?: string;
  raraSegment?: string;
  rummySegment?: string;
  internalUser?: boolean;
  /**
   * Flows in which this internal user is blocked, as numbers of
   * `INTERNAL_USER_BLOCK_DIALOG_SOURCE`.
   */
  internalUserBlockScreens?: number[];
  juspayMID?: string;
  isInstantAddressVerified?: boolean;
  address?: UserAddress;
}

/** The user in the reply to a sign-in. */
export interface SignInUser extends UserFlags {
  userId?: number | string;
  isNewToBrand?: boolean;
  mobile?: string;
  img?: string;
}

/** How a new player has reached the screen for a referral code. */
export interface ReferralStep {
  fromTruecaller?: boolean;
  /** The code of the invitation link was accepted. */
  referralAutoApplied?: boolean;
}

/** The user in the reply to the session check. */
export interface SessionUser extends UserFlags {
  loggedInUserId?: number | string;
}

export interface LocationRecord {
  blockType?: string;
  allowedFlows?: string[];
  isStrict?: boolean;
  state?: string;
  country?: string;
  address?: UserAddress;
}

export interface InstantAddressOffer {
  isFeatureActive?: boolean;
  bonusToUserPercentage?: number;
  bonusAmount?: number;
}

/** Data of the attribution SDK about the campaign that led to the installation. */
export type AttributionData = Record<string, unknown>;

export interface CashProfileRecord {
  depositBalance?: number;
  withdrawBalance?: number;
  bonusBalance?: number;
  instantCash?: number;
  cashBalance?: number;
  totalBuyInBalance?: number;
  bonusExpAmount?: number;
  instantExpAmt?: number;
  pSt?: number;
  isKycVerified?: boolean;
  kycStatus?: KycStatus;
  kycStatusCode?: number;
  withdrawLimitReached?: boolean;
  discountCreditBalance?: number;
  gameBalance?: number;
  playerGameBalance?: number;
  addCashBalance?: number;
}

/**
 * The player's balances in the profile and balance replies: cash, bonus, winnings that can be
 * withdrawn, deposits and instant cash.
 */
export interface PurseRecord {
  cshBl?: number;
  bnsBl?: number;
  wBl?: number;
  dCBl?: number;
  iCBl?: number;
}

export interface ProfileRecord extends PurseRecord {
  id?: number;
  buyInLeft?: number;
  gms?: number;
  wn?: number;
  wS?: number;
  isKycVerified?: boolean;
  rfPc?: string;
  dspnm?: string;
  pSt?: number;
  fName?: string;
  lName?: string;
  email?: string;
  mobile?: string;
  addressDetails?: UserAddress;
}

export interface BalanceRecord extends PurseRecord {
  totBl?: number;
  dcsBl?: number;
}

export interface ProfileUpdateRecord {
  fName?: string;
  lName?: string;
  dspnm?: string;
  email?: string;
  mobile?: string;
  /** 1: the phone number has changed, 2: the e-mail address, 3: both. */
  usc?: number;
}

/** The parts of the profile that the app's drawer shows. */
export interface MenuProfileRecord {
  displayName?: string;
  profileImageUrl?: string;
  panStatus?: number;
  mobile?: string;
  email?: string;
  emailStatus?: number;
  isMissionAvailable?: boolean;
  activeMissions?: number;
  referralPromoCode?: string;
  /** One of `KYC_STATUS_CODE`. In other replies, `kycStatus` is a string. */
  kycStatus?: number;
  isKycVerified?: boolean;
}

/** Changes that the player makes to the profile. Only fields with a value are sent. */
export interface ProfileChanges {
  mobileNumber?: string;
  displayName?: string;
  firstName?: string;
  lastName?: string;
  emailId?: string;
  language?: string;
}

export interface TdsRecord {
  refund?: number | null;
  deductions?: number | null;
  [detail: string]: unknown;
}
