/** Added at the end of an invitation link, to tell from which screen it was sent. */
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
  /** Lets the player choose the app in the system's share dialog. */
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

/** "%s" is replaced by the URL-encoded message. */
export const SHARE_LINK = {
  WHATSAPP: 'whatsapp://send?text=%s',
  TELEGRAM: 'tg://share?text=%s',
  YOUTUBE: 'https://www.youtube.com/',
} as const;
