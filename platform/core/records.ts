import type { KycStatus } from './constants';

/** "partial" allows the named flows only. */
export const LOCATION_BLOCK_TYPE = {
  FULL: 'full',
  NONE: 'none',
  PARTIAL: 'partial',
  /** Only stored on the phone; spelt so there. */
  STRICT: 'sctrict',
} as const;

export interface UserAddress {
  state?: string;
  verified?: boolean;
  blockType?: string;
  allowedFlows?: string[];
  /** Of its proof: none, 2 under review, 4 verified, 5 rejected. */
  addressStatus?: number | null;
}

interface UserFlags {
  sid?: string;
  skill?: number;
  segment?: string;
  raraSegment?: string;
  rummySegment?: string;
  internalUser?: boolean;
  /** Numbers of `INTERNAL_USER_BLOCK_DIALOG_SOURCE`. */
  internalUserBlockScreens?: number[];
  juspayMID?: string;
  isInstantAddressVerified?: boolean;
  address?: UserAddress;
}

/** The user as a sign-in answers it. */
export interface SignInUser extends UserFlags {
  userId?: number | string;
  isNewToBrand?: boolean;
  mobile?: string;
  img?: string;
}

/** The user as the session check answers it. */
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

/** What the attribution SDK tells of the campaign that led to the installation. */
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

/** The player's money by its kinds, as the profile and the balance name them. */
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
  /** 1 the phone number changed, 2 the e-mail address, 3 both. */
  usc?: number;
}

/** The profile as the drawer shows it. */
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
  /** Here the number, elsewhere the text. */
  kycStatus?: number;
  isKycVerified?: boolean;
}

/** The changes that a user makes to the profile; only those that are set are sent. */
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
