/** Reasons for the player to verify their identity. */
export const duplicateUser = {
  refer: 'Complete KYC to avail the referral\nbenefits.',
  myEarning: 'Please complete your KYC verification to check your referral earnings.',
  missions: 'Please verify KYC to unlock these features.',
} as const;
