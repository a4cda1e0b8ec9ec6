import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { getWholeSettings } from '@platform/config/settings';

/** What each side gets once the friend has played for so much. */
export interface RewardRule {
  /** Rupees. */
  target: number;
  name: string;
  referrerBonus?: number;
  referrerIC?: number;
  referrerDCS?: number;
  referrerDeposit?: number;
  refereeBonus?: number;
  refereeIC?: number;
  refereeDCS?: number;
  refereeDeposit?: number;
}

export interface RewardsDetail {
  header?: string;
  iconText?: string;
  rules?: { header?: string; point?: string }[];
  tnc?: string;
}

export interface Note {
  text?: string;
  linkText?: string;
  link?: string;
}

export interface ReferralConfig {
  /** Takes the whole screen out of use. */
  referralBlock: { isBlocked?: boolean; title?: string; desc?: string; imageUri?: string };
  /** Days in which the friend has to play. */
  expiry: number;
  expiryDate: string;
  showExpiryDate: boolean;
  /** The most that one friend can bring. */
  maxWin: number;
  social: { title?: string; desc?: string };
  rewardsDetail: RewardsDetail;
  howItWorks: string[];
  rules: RewardRule[];
  /** Under the explanations of the free build. */
  note: Note;
}

/** Whole, or rewards would be promised that the server has left out. */
export const getReferralConfig = () =>
  getWholeSettings<ReferralConfig>(remoteConfigConstants.REFERRAL_CONFIG_NEW_WALLET);
