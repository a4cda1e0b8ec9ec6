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
  /** Names of the games that the banner is about. */
  sports?: string;
}

interface AutoScrollBanners {
  isEnabled: boolean;
  /** Seconds until the next banner. */
  autoScrollTimer: number;
}

export interface LocationPermission {
  enabled: boolean;
  timeToLiveInMillis: number;
}

/** Value of the key "app_config" in the remote configuration. */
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
  /** Older setting, which this app ignores. It uses `appPermissionAndroid`. */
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

/** Value of the key "app_content" in the remote configuration. */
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

/** Content of the file that lists the states where cash games are restricted. */
export interface LocationConfig {
  /** Names of the states by what is restricted there, such as "games". */
  bannedStates?: Record<string, string[]>;
  coordinates?: object;
}

/** URLs of an app package and of the text file with its MD5 checksum. */
export interface PackageUrls {
  apk: string;
  hash: string;
}

export interface PackageUrlsByAbi {
  _32Bit: PackageUrls;
  _64Bit: PackageUrls;
}

/** Settings for one kind of build in the update file. Each kind uses only some of the fields. */
export interface UpdateConfig {
  latestApkVersion?: string;
  mandatoryUpdateVersion?: string;
  apkDownloadUrl?: string;
  apkAndHashDownloadUrls?: PackageUrlsByAbi;
  /** Web page from which the player can download the app. */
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
  /** Number of weeks after its build date until a version must be updated. */
  appUpdateTimeLimit?: number;
  /** Free space that an update needs, in megabytes. */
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
  /** Labels of over-the-air releases. With this release or a newer one, no update is necessary. */
  flexibleCodePushVersion?: string;
  mandatoryCodePushVersion?: string;
  gameConfig?: { lobbyHeader?: string };
}

export type UpdateConfigType = 'webSiteAppData' | 'playstoreData' | 'iosAppData' | 'freeAppData';
export type UpdateConfigs = Partial<Record<UpdateConfigType, UpdateConfig>>;
