/*
 * Chooses the sentence for a referral's status and fills in the formatted amounts. The result also
 * carries flags, so a caller can style a bad outcome without checking the status again.
 */
import { textsOf } from '@platform/config/languages';
import { stringFormatting } from '@platform/core/utils/text';
import type { ReferralReward, ReferralStatus } from '../referralApi';
import { numberWithCommas } from '../rules';

const text = textsOf('newReferral');

interface StatusLine {
  text: string;
  isBad?: boolean;
  /** True if the time is over, but some rewards were earned before. */
  showsEarned?: boolean;
}

/** Returns the text above a friend's timeline. */
export function getTopHeaderText(
  status: ReferralStatus | undefined,
  { rwrdAmnt = 0, rmngAmnt = 0 }: Partial<ReferralReward> = {},
): StatusLine {
  // Both amounts are formatted before the status is known, while the check for `EXPIRED` uses the
  // raw number. With `rwrdAmnt` 50 and `rmngAmnt` 150, an expired referral names the missed 150
  // and sets both flags.
  const won = numberWithCommas(rwrdAmnt);
  const remaining = numberWithCommas(rmngAmnt);
  switch (status) {
    case 'EXPIRED':
      return rwrdAmnt > 0
        ? {
            text: stringFormatting(text('missedEarnMsg'), [remaining]),
            isBad: true,
            showsEarned: true,
          }
        : { text: text('missedMsg'), isBad: true };
    case 'INVALID':
      return { text: text('invalidMsg'), isBad: true };
    case 'COMPLETED':
      return { text: stringFormatting(text('wonMsgDCS'), [won]) };
    // Also covers an undefined status. Omitted rewards count as 0 in the sentence.
    default:
      return { text: stringFormatting(text('earnMoreMsgDCS'), [won, remaining]) };
  }
}
