/**
 * Advertising for the paid app, shown only in the free build. Nearly all kinds are switched on, so
 * that developers see them.
 */

const TITLE = 'Claim your winnings by upgrading to pro app';

const banner = (picture: string, title = TITLE) => ({
  adHeader: 'Advertisement',
  image: `/app/upgrade/${picture}.webp`,
  title,
  description: 'Move to pro app to experience more tables and great rewards',
  bgGradientColor: ['#511C8B', '#2D0E50'],
  borderColor: '#7543AE',
  showButton: true,
  buttonGradientColor: ['#01C981', '#009C4D'],
  buttonCtaText: 'Upgrade Now',
  buttonCtaRedirect: `/download/${picture}`,
  closeButtonColor: '#FFFFFF',
  showPopup: true,
});

/** Banners in the configuration file `app/appConfig.json`. */
export const advertisementData = {
  claimNowFromLobbyBannerContainer: { ...banner('lobbybanner'), showAd: false },
  claimNowFromWalletBannerContainer: banner('wallet'),
  referralBannerContainer: banner('ReferralPS'),
  gameEndBannerContainer: {
    ...banner('endgame'),
    bannerToBeShownInEndGameScreen: true,
    adShownTimer: 0.5,
    adShownMaxCount: 2,
  },
};

/** The same settings, but without the banners that open automatically. */
export const quietAdvertisementData = {
  ...advertisementData,
  referralBannerContainer: { ...advertisementData.referralBannerContainer, showPopup: false },
  gameEndBannerContainer: {
    ...advertisementData.gameEndBannerContainer,
    bannerToBeShownInEndGameScreen: false,
  },
};

/** Replaces the app's built-in text, which promises that credits can pay for any battle. */
export const freeWalletTexts = {
  modalDescription:
    'All your rewards will be shown here. You can use your rewards as a discount on the pro app',
};

const paidAppUrls = {
  apk: '/app-download/rara-pro/rara-pro.apk',
  hash: '/app-download/rara-pro/md5.txt',
};

/** Value of `app_upgrade_config` in the remote configuration. */
export const upgradeConfig = {
  enableRedirection: true,
  toPaidAppRedirection: false,
  heading: 'Get Rara Tarvine Pro App Now!',
  subheading: 'Install Rara Tarvine in less than a minute',
  features: ['Add 100 to Get 110 instantly', 'Win 1800 in 5 mins', 'Enjoy Instant Withdrawal'],
  downloadButton: 'Download the Pro App Now',
  cashAppLink: '/download/lobbybanner',
  showAd: true,
  appId: 'com.rara.tarvine',
  apkAndHashDownloadUrls: { _32Bit: paidAppUrls, _64Bit: paidAppUrls },
  showReferralAd: true,
  adHeading1: 'Pro app =',
  adHeading2: 'Big rewards',
  adSubHeading: '₹100 ke deposit par milenge 110',
  installButton: 'Install Now',
  launchButton: "Let's Go",
  imPromoCard: { shouldShow: true },
  adCarousel: {
    shouldShow: true,
    banners: [1, 2, 3].map((number) => `/app/upgrade/carousel${number}.webp`),
    autoScrollTimer: 3000,
    infoText: 'Use your rewards as a discount on the pro app',
  },
};
