/**
 * Holds the texts for inviting friends and following their progress. `rewardExpiryDisclaimer`
 * brings its own unit, so 7 gives "within 7 Days", while `rewardExpiryDateDisclaimer` needs the
 * unit inside the value for `%s`.
 */
export const referAndEarn = {
  referTitle: 'Referral\nCode',
  copy: 'Copy',
  noteTitle: 'Note: ',
  referralRewardTitle: 'Referral Rewards',
  referralRewardSubtitle: 'you will be rewarded everytime your friend plays',
  rewardExpiryDisclaimer: 'Your friend must do the action within %s Days from Registration',
  rewardExpiryDateDisclaimer: 'Your friend must do the action within %s',
  howReferralWorks: 'How Referral works?',
  you: 'You • ',
  referredBy: 'Referred by %s',
  joinedOn: 'Joined on %s',
} as const;

export const inviteFriends = { copyClipboard: 'Code is copied to clipboard' } as const;

export const createContestSuccessModal = { WhatsApp: 'WhatsApp' } as const;

export const mymatches = { completed: 'Completed' } as const;
