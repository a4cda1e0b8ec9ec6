export interface Banner {
  _id?: string;
  name?: string;
  imageUrl?: string;
  mainImageUrl?: string;
  screenName?: string;
  openUrlIn?: string;
  conditional?: string;
  browserUrl?: string;
  buttonText?: string;
  buttonDeeplink?: string;
  headerText?: string;
  /** The games that it speaks of. */
  sports?: string;
}

interface AutoScrollBanners {
  isEnabled: boolean;
  /** Seconds. */
  autoScrollTimer: number;
}

export interface LocationPermission {
  enabled: boolean;
  timeToLiveInMillis: number;
}

/** The remote value "app_config". */
export interface AppConfigRecord {
  cfgv?: number;
  apkv?: number;
  feedBack?: {
    shouldFeedBackShow?: boolean;
    feedBackOptions?: string[];
    firstInningTime?: number;
    secondInningTime?: number;
  };
  newPromoMessages?: { english?: Banner[] };
  appPermissionAndroid?: LocationPermission;
  /** Before Android had one of its own. */
  appPermission?: LocationPermission;
  inviteCodeImage?: string;
  homeScreenMessages?: unknown[];
  inviteScreenMessage?: string | null;
  leaderboardReferalImage?: string | null;
  addCashPromoMessages?: unknown[] | null;
  shouldSkillSelectionShow?: boolean;
  shouldWalkThroughShow?: boolean;
  showEntryText?: boolean;
  showInstantText?: boolean;
  vipCallSupportStatus?: boolean;
  redirectToChatSupport?: boolean;
  showTDSUpdateModal?: boolean;
  showTDSUpdateBox?: boolean;
  maxUPIAppsToShow?: number;
  showUnknownUPIApps?: boolean;
  vipCallSupport?: Record<string, unknown>;
  withdrawBalanceIcon?: string;
  gameBalanceIcon?: string;
  teamsCountShowThreshold?: number;
  autoScrollBanners?: AutoScrollBanners;
  claimSuccessAutoCloseTime?: number | false;
  DCSLogoUrl?: string;
  superBoostImgUrl?: string;
  apiCallTimeout?: number;
  playstoreBannerDeeplink?: string;
  playstoreTopBanner?: string;
  bankProcessingScreenTimeout?: number;
}

/** The remote value "app_content". */
export interface AppContentRecord {
  showReferRedDot?: boolean;
  referRedDotDaysValidity?: number;
  showMoreRedDot?: boolean;
  moreRedDotDaysValidity?: number;
  referralImg?: string;
  regularImg?: string;
  powerImg?: string;
  referralData?: unknown;
  contactsFetchText?: unknown;
  missionsVideo?: string;
  howItWorksVideoUrl?: string | null;
  referralMessage?: string;
  earnCashUpto?: unknown;
  missionsTnc?: unknown;
  kycModalInfo?: Record<string, unknown>;
  verifyMethodTitles?: unknown;
  verifyMethodTitles1?: unknown;
  verifyAddressUsing?: string;
  referralWinningsMessage?: string;
  referralNoWinningsMessage?: string;
  referralCategoryWinMsg?: string;
  referralCategoryNoWinMsg?: string;
  referralMsgPaidPlaystore?: string;
  minAmountErrorMsg?: string;
  restrictedStates?: string;
  casualRestrictedStates?: string;
  addCashGst?: Record<string, unknown>;
  bonusInfo?: { bonusWallet?: string; extraCashWallet?: string };
}

/** The file of the states where cash games are barred. */
export interface LocationConfig {
  /** By what is barred there, such as "games". */
  bannedStates?: Record<string, string[]>;
  coordinates?: object;
}

/** An app package, and the text with its MD5 digest. */
export interface PackageUrls {
  apk: string;
  hash: string;
}

export interface PackageUrlsByAbi {
  _32Bit: PackageUrls;
  _64Bit: PackageUrls;
}

/** Settings of one kind of build in the update file; each kind has some of the fields. */
export interface UpdateConfig {
  latestApkVersion?: string;
  mandatoryUpdateVersion?: string;
  apkDownloadUrl?: string;
  apkAndHashDownloadUrls?: PackageUrlsByAbi;
  /** Page of the website from which the app can be had. */
  apkFallbackDownloadUrl?: string;
  playStoreLatestAppVersion?: string;
  iosAppstoreUrl?: string;
  flexibleUpdatePopUpImgUrl?: string;
  flexibleUpdateImgUrl?: string;
  immediateUpdateImgUrl?: string;
  featurePopupImage?: string;
  serverUpdateImgUrl?: string;
  logo?: string;
  newReleaseFeatures?: string[];
  newReleaseFeaturesSoftUpdate?: string[];
  /** Weeks after the build date in the version name. */
  appUpdateTimeLimit?: number;
  /** Megabytes. */
  minSpaceRequiredToInstallApk?: number;
  showFeaturePopup?: boolean;
  showFeatureFlexiblePopUp?: boolean;
  showUpdateInScreens?: string[];
  ignoreMandatoryUpdatesInScreens?: string[];
  flexibleUpdateHighlights?: string[];
  immediateUpdateHighlights?: string[];
  flexibleUpdateMinVersion?: string;
  immediateUpdateMinVersion?: string;
  currentVersion?: string;
  /** Labels of over-the-air packages that make an update unnecessary. */
  flexibleCodePushVersion?: string;
  mandatoryCodePushVersion?: string;
  gameConfig?: { lobbyHeader?: string };
}

export type UpdateConfigType = 'webSiteAppData' | 'playstoreData' | 'iosAppData' | 'freeAppData';
export type UpdateConfigs = Partial<Record<UpdateConfigType, UpdateConfig>>;
