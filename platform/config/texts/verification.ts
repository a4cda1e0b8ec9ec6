/** Why an identity check is asked for. */
export const duplicateUser = {
  refer: 'Complete KYC to avail the referral\nbenefits.',
  myEarning: 'Please complete your KYC verification to check your referral earnings.',
  missions: 'Please verify KYC to unlock these features.',
} as const;
