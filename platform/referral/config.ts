import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { getWholeSettings } from '@platform/config/settings';
import type { PlatformState } from '@platform/core/slices';
import { useSelector } from 'react-redux';

/** Rewards for the player (referrer) and the invited friend (referee) at one target. */
export interface RewardRule {
  /** Total entry fees that the friend has to pay in games, in rupees. */
  target: number;
  name: string;
  referrerBonus?: number;
  /** Instant cash. */
  referrerIC?: number;
  /** Discount credits. */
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
  /** Shows a notice instead of the referral screen. */
  referralBlock: { isBlocked?: boolean; title?: string; desc?: string; imageUri?: string };
  /** Number of days in which the friend can reach the targets. */
  expiry: number;
  expiryDate: string;
  showExpiryDate: boolean;
  /** Highest total reward for one friend. */
  maxWin: number;
  social: { title?: string; desc?: string };
  rewardsDetail: RewardsDetail;
  howItWorks: string[];
  rules: RewardRule[];
  /** Shown below the explanations in the free build. */
  note: Note;
}

/**
 * Returns the server's configuration without adding missing values from the built-in one, which
 * could promise rewards that no longer exist.
 */
export const getReferralConfig = () =>
  getWholeSettings<ReferralConfig>(remoteConfigConstants.REFERRAL_CONFIG_NEW_WALLET);

/** Like `getReferralConfig`, and renders again when the server's configuration arrives late. */
export function useReferralConfig(): ReturnType<typeof getReferralConfig> {
  // Each new configuration also updates this part of the store.
  useSelector(({ splashStore }: PlatformState) => splashStore);
  return getReferralConfig();
}
