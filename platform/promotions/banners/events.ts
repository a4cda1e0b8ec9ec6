/** Kinds of links that banners can have, for hosts that sort them. */
export const LINK_TYPE = { WEB_LINK: 0, APPSFLYER_LINK: 1, APP_LINK: 2 } as const;

/** What of a banner's link is worth an event of its own. */
export const SCREEN_NAME = {
  MISSIONS: '/missions',
  INVITATION: '/invitation',
  OFFERS_HOME: 'Offers Home',
} as const;

/** Engagement events. */
export const BannersCleverTapEvents = {
  INVITE_FRIEND_PRESSED: 'CT_INVITE_FRIEND_PRESSED',
  BANNER_CLICK: 'CT_BANNER_CLICK',
  MISSIONS_CLICK: 'CT_MISSION_CLICK',
} as const;

/** Events of the product analytics, category "OFFER_BANNER". */
export const BannersMixPanelEvents = {
  INVITE_FRIEND_PRESSED: 'MPF_INVITE_FRIEND_PRESSED',
  BANNER_CLICK: 'MPF_BANNER_CLICK',
  MISSIONS_CLICK: 'MPF_MISSION_CLICK',
} as const;
