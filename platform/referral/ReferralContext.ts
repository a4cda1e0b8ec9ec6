import { emptyArr, noop } from '@platform/core/store';
import { createContext } from 'react';
import type { ReferralJoinedFriend } from './referralApi';

interface Referral {
  totalReferral: number;
  totalEarnings: number;
  referralCode: string;
  recentlyJoined: readonly ReferralJoinedFriend[];
  blocked?: boolean;
  showKyc?: boolean;
  refreshing: boolean;
  onRefresh: () => void;
  /** Opens the progress of an invited friend. */
  openActivityModal: (activityId: string) => void;
}

/** Data about the player's referrals for all components of the referral screen. */
export const ReferralContext = createContext<Referral>({
  totalReferral: 0,
  totalEarnings: 0,
  referralCode: '',
  recentlyJoined: emptyArr,
  refreshing: false,
  onRefresh: noop,
  openActivityModal: noop,
});
