/** Keys of `platformImages`. */
export const PROFILE_IMAGE = {
  USER: 'user_ProfileUpdate',
  MAIL: 'mail',
  DELETE_WHITE: 'ic_delete_white',
  DELETE_RED: 'ic_delete_red',
  DELETED_RED: 'ic_deleted_red',
} as const;

/** Names of the actions on the profile screen. */
export const PROFILE_CONST = {
  EDIT_PROFILE: 'EDIT_PROFILE',
  VERIFY_EMAIL: 'VERIFY_EMAIL',
  VERIFY_KYC: 'VERIFY_KYC',
  SHARE: 'SHARE',
  VERIFY_ADDRESSS: 'VERIFY_ADDRESSS',
} as const;

export const USER_TYPE = { REGULAR: 'REGULAR', POWER: 'POWER', INFLUENCER: 'INFLUENCER' } as const;

export const WALLET_KYC_STATUS_CODE = {
  NOT_DONE: 0,
  IN_REVIEW: 2,
  VERIFIED: 4,
  REJECTED: 5,
} as const;

/** Names of the games in the player's statistics, as the server sends them. */
export const GAMES = {
  RUMMY: 'Rummy',
  POKER: 'Poker',
  CASUAL: 'Casual',
  FANTASY: 'Fantasy',
} as const;

export const STAT_CATEGORY = {
  RUMMY: 'RUMMY',
  POKER: 'POKER',
  FANTASY: 'FANTASY',
  CASUAL: 'CASUAL',
} as const;

export const STAT_TYPE = { CUMULATIVE: 'CUMULATIVE', SPECIFIC: 'SPECIFIC' } as const;

/** Names of the icons for winnings. `StatisticIcon` defines the icons that this app shows. */
export const ICON_TYPE = {
  WINNINGS: 'WINNINGS',
  WINNING_TRANSPARENT: 'WINNINGS_TRANSPARENT',
} as const;
