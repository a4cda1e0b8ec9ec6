import { twoWay } from './enumeration';

/**
 * Kinds of dialogs that `PlatformDialogHost` can show. A kind without a registered dialog shows
 * nothing.
 */
export const PlatformModalType = {
  ASSET_DOWNLOAD: 'ASSET_DOWNLOAD',
  PROFILE_STATS: 'PROFILE_STATS',
  CALENDAR_REMINDER: 'CALENDAR_REMINDER',
  HELP: 'HELP',
  VERIFY_KYC: 'VERIFY_KYC',
  NONE: 'NONE',
  BLOCKED_INFO: 'BLOCKED_INFO',
  ACCESS_DENIED: 'ACCESS_DENIED',
  BLOCKED_REFERRAL: 'BLOCKED_REFERRAL',
  MISSION_CLAIM_SUCCESS: 'MISSION_CLAIM_SUCCESS',
  POPUP_KYC: 'POPUP_KYC',
  POPUP_PAYMENT_PROOF: 'POPUP_PAYMENT_PROOF',
  BANNED_ADDRESS_DOCUMENT: 'BANNED_ADDRESS_DOCUMENT',
  ADD_CASH_LIMIT_REACHED: 'ADD_CASH_LIMIT_REACHED',
  TIME_LIMIT_REACHED: 'TIME_LIMIT_REACHED',
  TDS_POLICY_INFO: 'TDS_POLICY_INFO',
  TDS_TAX_BREAKDOWN: 'TDS_TAX_BREAKDOWN',
  NO_TDS: 'NO_TDS',
  FLEXIBLE_UPDATE: 'FLEXIBLE_UPDATE',
  INSTANT_ADDRESS_VERICATION: 'INSTANT_ADDRESS_VERIFICATION',
  WEB_SOFT_UPDATE: 'WEB_SOFT_UPDATE',
  WITHDRAWAL_OPTIONS: 'WITHDRAWAL_OPTIONS',
  LOCKED_MODAL: 'LOCKED_MODAL',
  VIDEO_PLAYER: 'VIDEO_PLAYER',
  SERVER_UPDATE_IOS: 'SERVER_UPDATE_IOS',
  SERVER_UPDATE_PLAYSTORE: 'SERVER_UPDATE_PLAYSTORE',
  SERVER_UPDATE_WEB: 'SERVER_UPDATE_WEB',
  TDS_BLOCK_MODAL: 'TDS_BLOCK_MODAL',
  OSTRA_KYC_MODAL: 'OSTRA_KYC_MODAL',
  PARTNER_OFFER_MODAL: 'PARTNER_OFFER_MODAL',
  RESTART_MODAL: 'RESTART_MODAL',
  APP_SHUT_DOWN: 'APP_SHUT_DOWN',
} as const;
export type PlatformModalType = (typeof PlatformModalType)[keyof typeof PlatformModalType];

export const APP_TYPE = {
  RUMMY: 'RUMMY',
  POKER: 'POKER',
  CASUAL: 'CASUAL',
  FANTASY: 'FANTASY',
} as const;
export type AppType = (typeof APP_TYPE)[keyof typeof APP_TYPE];

/** Result of the session check when the app starts. It decides which screen opens first. */
export const SESSION_STATUS = twoWay({
  success: 1,
  sessionExpired: 2,
  userLoggedOut: 3,
  externalError: 4,
});
export type SessionStatus = 1 | 2 | 3 | 4;

/** Codes of a refused sign-in that open the dialog about a locked or deleted account. */
export const ERROR_CODE = twoWay({ loginLocked: 103, accDeleted: 104 });

export const TRUECALLER_ERROR = {
  notUsable: 'TRUECALLER_NOT_USABLE',
  userDenied: 'ERROR_TYPE_USER_DENIED',
  other: 'ERROR_TYPE_NULL',
} as const;

export const VERIFICATION_CHANNELS = { mobile: '2', email: '3' } as const;

/**
 * Rewards are shown as discount credits, without the rupee sign, and the wallet has a single
 * balance. This was once an experiment, and can't be switched off any more.
 */
export const WalletSwitchConfig = {
  getWalletSwitchEnable: () => true,
  setWalletSwitchEnable() {},
} as const;

/** Kinds of builds of the company's apps. */
export const FLAVOURS = { paid: 'PAID', free: 'FREE', paidPlaystore: 'PAID_PLAYSTORE' } as const;

/** Names of URLs that the app registers in `PlatformUrls`. */
export const URLS = { BASE_URL: 'BASE_URL', HOST_URL: 'HOST_URL', S3_URL: 'S3_URL' } as const;

export const MessageType = {
  INFO: 'Info',
  SUCCESS: 'Success',
  WARNING: 'Warning',
  DANGER: 'Danger',
} as const;

export const KYC_STATUS_CODE = { NOT_DONE: 0, PENDING: 2, COMPLETED: 4, REJECTED: 5 } as const;

export const KYC_STATUS = {
  COMPLETED: 'VERIFIED',
  VERIFY: 'VERIFY',
  REVERIFY: 'REJECTED',
  PENDING: 'PENDING',
} as const;
export type KycStatus = (typeof KYC_STATUS)[keyof typeof KYC_STATUS];

export const INFLUENCER_STATUS = {
  PENDING: 'PENDING',
  ABSENT: 'ABSENT',
  ACCEPTED: 'ACCEPTED',
  DISABLED: 'DISABLED',
  INACTIVE: 'INACTIVE',
} as const;

export const EMAIL_STATUS = { unknown: 0, notVerfied: 1, verified: 2 } as const;

export const rupeeSymbol = '₹';

/** Whether the player can withdraw money now, and the reason if not. */
export const WITHDRAWAL_STATUS = {
  CAN_WITHDRAW: 1,
  OPEN_TRANSACTION_EXISTS: 2,
  TRANSACTION_BEING_PROCESSED: 3,
  SUCCESSFUL_TRANSACTION_IN_LAST_24_HOURS: 4,
  KYC_REQ: 5,
} as const;

export const WITHDRAW_TRANSACTION_STATUS = {
  New: 'Initiated',
  Processing: 'Bank processing',
  Successful: 'Successful',
  Failed: 'Failed',
} as const;

export const AMOUNT_FORMAT_TYPE = {
  NUMBER_TO_WORDS: 'NUMBER_TO_WORDS',
  COMMA_SEPARATED_NUMBERS: 'COMMA_SEPARATED_NUMBERS',
} as const;
export type AmountFormatType = keyof typeof AMOUNT_FORMAT_TYPE;

export const RESPONSIBLE_GAMING = {
  BREACH_TYPE: {
    DAILY_TIME: 'Daily Time',
    DAILY_ADD_CASH: 'Daily Add Cash',
    MONTHLY_ADD_CASH: 'Monthly Add Cash',
  },
  LIMIT_TYPE: { ADD_CASH: 'ADD_CASH', TIME_LIMIT: 'TIME_LIMIT' },
} as const;

/** Status codes, used both as HTTP status and as code of the first error in a reply's body. */
export const STATUS_CODE = twoWay({
  OK: 200,
  NOT_MODIFIED: 304,
  BAD_REQUEST: 400,
  UNAUTHORIZED: 401,
  PRECONDITION_FAILED: 412,
  APP_SHUT_DOWN: 418,
  SERVER_UNAVAILABLE: 503,
  GATEWAY_TIMEOUT: 504,
  OUTDATED_FLOW: 4002,
});
