import { isIos } from '@device/phone/platform';
import { twoWay } from '@platform/core/enumeration';
import { normalize, portraitWidth } from '@platform/core/screen';
import { HOST_URL, IS_FREE_APP } from './environment';

export const APP_NAME = 'Rara Tarvine';

/** Returns the name of this build for servers and analytics. */
export function appType(): 'rara_ios' | 'rara_playstore' | 'rara_paid' {
  if (isIos()) {
    return 'rara_ios';
  }
  return IS_FREE_APP ? 'rara_playstore' : 'rara_paid';
}

export function appTypeId(): number {
  return { rara_ios: 14, rara_playstore: 13, rara_paid: 12 }[appType()];
}

export const APP_TYPE = appType();

export const GAME_TABLE = {
  /** Not rounded to whole pixels, because the profiles have to line up with the board. */
  PROFILE_CONTAINER_WIDTH: (142.63 / 360) * portraitWidth,
  BOARD_MARGIN: normalize(2),
  /** Height divided by width, for the board including the strips above and below it. */
  BOARD_ASPECT_RATIO: 242 / 179,
} as const;

export const GAME_TYPE = { CASH: 'CASH', TOURNAMENT: 'TOURNAMENT' } as const;

export const GAME_LOBBY = {
  LOW_BALANCE_POPUP: 'LOW_BALANCE_POPUP',
  INSUFFICIENT_BALANCE: 'CASUAL_GAME_INSUFFICIENT_BALANCE',
} as const;

/** Number by which the help desk knows this game. Sent as `idType` with a player's report. */
export const RARA_TARVINE_FRESHDESK_ID = 6;

export const GAMES_TAB_INDEXES = { games: 1, tournament: 2 } as const;

export const CASH_GAME_SORT_STATE = twoWay({ NONE: 1, ASCENDING: 2, DESCENDING: 3 });

/**
 * Badges for `PromotionalBar`, such as "ISO Certified". Not used at the moment: the bar shows all
 * badges by default.
 */
export const PROMOTIONAL_BAR_ITEM_DATA = {
  showRNG: true,
  showIso: true,
  showNoBot: true,
  showInstantWithDraw: true,
} as const;
export const PROMOTIONAL_BAR_PLAYSTORE = { showRNG: true, showIso: true } as const;

export const WEB_PAGE_URL = {
  TERMS_CONDITIONS_URL: `${HOST_URL}/app/terms-condition`,
  RNG_CERTIFICATE_URL: `${HOST_URL}/rng-certificate/`,
  FAQ_URL: `${HOST_URL}/faq/`,
  TDS_POLICY_URL: `${HOST_URL}/tds-policy/`,
  ALL_OFFERS_URL: `${HOST_URL}/offers/`,
  CHAT_SUPPORT_URL: `${HOST_URL}/raratarvine_haptik.html`,
} as const;

/** Project tokens of the product analytics, by environment. */
export const MIXPANEL_CONSTANTS = {
  prod: process.env.EXPO_PUBLIC_ANALYTICS_PROD ?? '',
  stage: process.env.EXPO_PUBLIC_ANALYTICS_STAGE ?? '',
} as const;

/** Calendar that the app creates on the phone for reminders of leagues. */
export const calendarDetails = {
  title: 'Reminders',
  name: APP_NAME,
  ownerAccount: APP_NAME,
  accessLevel: 'owner',
  color: '#fff',
  source: { name: APP_NAME, isLocalAccount: true },
  entityType: 'event',
} as const;

/** Types of the elements in views whose content and layout come from the server. */
export const DYNAMIC_VIEW_TYPE = {
  PREVIEW: 'PREVIEW',
  HEADER: 'HEADER',
  DESCRIPTION: 'DESCRIPTION',
  POINT: 'POINT',
  LINK: 'LINK',
  IMAGE: 'IMAGE',
  TEXT_WITH_IMAGE: 'TEXT_WITH_IMAGE',
  BUTTON: 'BUTTON',
  ROW: 'ROW',
  ROW_CAROUSAL: 'ROW_CAROUSAL',
  COLUMN: 'COLUMN',
  SPACE: 'SPACE',
  DIVIDER: 'DIVIDER',
} as const;
