// Texts of the player's own screens: games, profile, withdrawals and taxes.

export const myGamesData = {
  infoMessage: 'You can view games played in the last 3 months',
} as const;

/**
 * `tournament` names the kind of game, while the other two texts fit any list of games.
 */
export const myGamesNoData = {
  tournament: 'You haven’t played any Tournaments yet',
  noGamesPlayed: 'No Games Played Yet',
  noGamesSubHeading: 'Get started and enjoy the thrill of gaming with us!',
} as const;

/**
 * `hasWon` and `hasLost` are single words, while `battleWon` and `battleLost` name the battle too.
 * `applied` is in lower case, so it doesn't read as a heading like its neighbours.
 */
export const gameDetails = {
  entryFee: 'Entry fee',
  tableDetails: 'Details',
  startedAt: 'Started at',
  amountIn: 'Amount In',
  amountOut: 'Amount Out',
  netAmount: 'Net Amount',
  total: 'Total',
  applied: 'applied',
  gameDetails: 'Game Details',
  handDetails: 'Hand Details',
  hasWon: 'Won',
  hasLost: 'Lost',
  battleWon: 'Battle Won',
  battleLost: 'Battle Lost',
  feedbackMessage: 'Was this information helpful?',
  thanksMessage: 'Thanks for submitting your response.',
  contactSupport: 'Contact Support',
} as const;

export const withdrawCashNew = { copyMessage: 'Copied to the clipboard' } as const;

/**
 * `referEarn` has a gap for the reward: with ₹500 it reads "Refer your friends & earn upto ₹500".
 * The `\n` in `completeKyc` and `completeVerifyEmail` fixes where the line breaks, so a longer
 * wording needs its break placed again.
 */
export const profileNew = {
  yourPerformance: 'Your Performance',
  kycVerified: 'KYC Verified',
  completeKyc: 'Complete KYC to get\nunlimited withdrawal',
  verifyKyc: 'Verify KYC',
  completeVerifyEmail: 'Verify email to receive Weekly\nAccount Summary in email',
  verifyEmail: 'Verify Email',
  verifyAddress: 'Verify Address',
  totalGamesPlayed: 'Total Games Played',
  totalWinnings: 'Total Winnings',
  rewards: 'Total Rewards and Benefits earned during the lifetime from playing cash games',
  referrals: 'Referrals',
  haventReferred: 'You haven’t Referred anyone yet',
  referEarn: 'Refer your friends & earn upto %s',
  referNow: 'Refer Now',
  unclaimedRewards: 'Unclaimed Rewards',
  profileUpdateSuccess: 'Profile Successfully Updated',
} as const;

export const addressVerification = {
  title: 'Address Verification',
  addressVerified: 'Address Verified',
} as const;

/**
 * The capitals of `progress` and `failed` are part of the texts and don't depend on a text style.
 */
export const addressVerificationCashApp = {
  verify: 'Verify Address',
  progress: 'IN PROGRESS',
  failed: 'FAILED',
} as const;

export const personalDetails = { name: 'Name' } as const;

/**
 * The texts end in a space, so several can be joined without running together. They only state the
 * limits of 3 and 10 characters and check nothing, so a change of the limits has to be made here
 * as well.
 */
export const updateProfile = {
  minCharRestriction: 'Please choose a display name that has at least 3 characters. ',
  maxCharRestriction: 'Your display name cannot exceed 10 characters. ',
  allowedCharRestriction: "You can use only 'A-Z', 'a-z', '0-9','-','_' and '.' ",
} as const;

export const addEmail = {
  linkEmailFullMessage:
    'Link your email to get access to exclusive offers, promo codes, news and weekly reports.',
  linkAccount: 'Link Google Account',
  added: 'Email Added Succesfully',
} as const;

export const tds = { taxBreakdown: 'Tax Breakdown' } as const;

/**
 * `title` announces a change that is still to come and takes its start in place of `%s`, on a line
 * of its own. `changedTitle` speaks of the change as done and has no gap to fill.
 */
export const tdsPolicyInfo = {
  title: 'TDS policy will be updated from\n%s',
  changedTitle: 'We have changed our TDS policy.',
  policyInfo:
    'As per Finance Bill 2023, TDS will be deducted on withdrawals instead of game winnings.',
  readPolicy: 'Read TDS Policy',
  effectiveFrom: 'Policy effective from',
  okayButton: 'Okay, Got it!',
  policy: 'TDS Policy',
} as const;

/**
 * The capital D belongs to the name. `withdrawCashNew` is spelled without it, so copy the name
 * exactly.
 */
export const withDrawScreen = {
  withdrawOptions: 'Withdrawal options to optimize TDS',
  tdsApplicable: 'TDS applicable',
  continueWith: 'Continue with',
} as const;
