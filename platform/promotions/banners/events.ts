/** Types of banner links, for apps that treat them differently. This app doesn't use them. */
export const LINK_TYPE = { WEB_LINK: 0, APPSFLYER_LINK: 1, APP_LINK: 2 } as const;

/**
 * Paths of the links that have their own click events, and the screen name that these events
 * contain.
 */
export const SCREEN_NAME = {
  MISSIONS: '/missions',
  INVITATION: '/invitation',
  OFFERS_HOME: 'Offers Home',
} as const;

/** Events for the engagement service. */
export const BannersCleverTapEvents = {
  INVITE_FRIEND_PRESSED: 'CT_INVITE_FRIEND_PRESSED',
  BANNER_CLICK: 'CT_BANNER_CLICK',
  MISSIONS_CLICK: 'CT_MISSION_CLICK',
} as const;

/** Events for product analytics, in the category "OFFER_BANNER". */
export const BannersMixPanelEvents = {
  INVITE_FRIEND_PRESSED: 'MPF_INVITE_FRIEND_PRESSED',
  BANNER_CLICK: 'MPF_BANNER_CLICK',
  MISSIONS_CLICK: 'MPF_MISSION_CLICK',
} as const;
