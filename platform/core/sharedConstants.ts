import { hostUrl } from './utils/build';

export const ONE_WEEK_IN_MILLISEC = 604_800_000;

/** The store's page of an app; its package name follows. */
export const BASE_PLAYSOTRE_LINK = 'https://play.google.com/store/apps/details?id=';

export const BACK_BUTTON_HIT_SLOP = { top: 20, left: 20, right: 20, bottom: 20 } as const;

/** Where a user decided to add cash. */
export const CLEVERTAP_ADD_CASH_SOURCE = {
  WALLET: 'WALLET_POPUP',
  CONFIRMATION_POPUP: 'CONFIRMATION_POPUP',
  PROFILE: 'PROFILE',
  SELECT_TEAM: 'SELECT_TEAM',
  RUMMY_INSUFFICIENT_BALANCE: 'RUMMY INSUFFICIENT',
  CASUAL_GAME_INSUFFICIENT_BALANCE: 'CASUAL_GAME_INSUFFICIENT_BALANCE',
  MYWALLET: 'MYWALLET',
  TYPE_RECOMENDED: 'TYPE_RECOMENDED',
  TYPE_ENTERED: 'TYPE_ENTERED',
  EXPRESS_CONTEST: 'EXPRESS_CONTEST',
} as const;

/** Endings of an invitation link. */
export const REFERRAL_SOURCE = {
  REFERRAL: '&source=referral',
  VELOCAST: '&source=velocast',
  MISSIONS: '&source=missions',
  MY_GAMES: '&source=myGames',
  PROFILE: '&source=profile',
} as const;

export const SHARE_TYPE = {
  WHATSAPP: 'WHATSAPP',
  TELEGRAM: 'TELEGRAM',
  YOUTUBE: 'YOUTUBE',
  MESSENGER: 'MESSENGER',
  FACEBOOK: 'FACEBOOK',
  /** The system's own choice of apps. */
  NORMAL: 'NORMAL',
} as const;

export const SHARE_PACKAGE_NAMES = {
  WHATSAPP: 'com.whatsapp',
  TELEGRAM: 'org.telegram.messenger',
  MESSENGER: 'com.facebook.orca',
  FACEBOOK: 'com.facebook.katana',
  FB_LITE: 'com.facebook.lite',
  MESSENGER_LITE: 'com.facebook.mlite',
} as const;

/** "%s" stands for the encoded message. */
export const SHARE_LINK = {
  WHATSAPP: 'whatsapp://send?text=%s',
  TELEGRAM: 'tg://share?text=%s',
  YOUTUBE: 'https://www.youtube.com/',
} as const;

export const RESPONSIBLE_GAMING = {
  BREACH_TYPE: {
    DAILY_TIME: 'Daily Time',
    DAILY_ADD_CASH: 'Daily Add Cash',
    MONTHLY_ADD_CASH: 'Monthly Add Cash',
  },
  LIMIT_TYPE: { ADD_CASH: 'ADD_CASH', TIME_LIMIT: 'TIME_LIMIT' },
} as const;

export const HeaderType = { DEFAULT_HEADER: 'DEFAULT_HEADER', NONE: 'NONE' } as const;

/** Pages of the product's web site. */
export const STATIC_URL = {
  get freshdesk() {
    return `${hostUrl()}/freshdesk.html`;
  },
  get howToPlay() {
    return `${hostUrl()}/help/#watchvideo`;
  },
};

export const ANDROID_PERMISSION = {
  POST_NOTIFICATIONS: 'android.permission.POST_NOTIFICATIONS',
} as const;
