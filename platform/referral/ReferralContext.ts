import { emptyArr, noop } from '@platform/core/store';
import { createContext } from 'react';
import type { ReferralJoinedFriend } from './referralApi';

interface Referral {
  /** Empty texts until the summary is there. */
  totalReferral: number | '';
  totalEarnings: number | '';
  referralCode: string;
  recentlyJoined: readonly ReferralJoinedFriend[];
  blocked?: boolean;
  showKyc?: boolean;
  refreshing: boolean;
  onRefresh: () => void;
  /** Shows how far an invited friend has come. */
  openActivityModal: (activityId: string) => void;
}

/** What all pieces of the referral screen know of the player's invitations. */
export const ReferralContext = createContext<Referral>({
  totalReferral: '',
  totalEarnings: '',
  referralCode: '',
  recentlyJoined: emptyArr,
  refreshing: false,
  onRefresh: noop,
  openActivityModal: noop,
});
