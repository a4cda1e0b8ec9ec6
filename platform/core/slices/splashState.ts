/*
 * Defines the state of the splash slice and builds its initial value. `SplashState` inherits most
 * of its fields from the two record types of the server's replies, and adds those that the reducer
 * renames, derives or tracks itself. The initial values apply until the matching reply arrives, so
 * they have to work for an app that has loaded nothing yet.
 */
import { getDeviceInfo } from '@device/phone/deviceInfo';
import {
  API_CALL_TIMEOUT,
  BANK_SCREEN_TIMEOUT,
  DEFAULT_APP_CONFIG,
  DEFAULT_AUTO_SCROLL_BANNERS,
  LOCATION_PERMISSION,
} from '../configurationDefaults';
import type {
  AppConfigRecord,
  AppContentRecord,
  Banner,
  LocationConfig,
  LocationPermission,
  UpdateConfig,
} from '../configurationRecords';
import { getUpdateConfigType } from '../updateConfigType';

/** Whether a configuration file has been loaded. */
export const FetchState = { NOT_LOADED: 0, LOADED: 1, FAILED: 2 } as const;
/**
 * Shares its name with the constant: as a value, `FetchState` is the object, and as a type it is
 * the union 0 | 1 | 2.
 */
type FetchState = (typeof FetchState)[keyof typeof FetchState];

interface InstalledVersions {
  installedApkVersion: string;
  installedCodePushVersion?: string;
}

/**
 * Initial values of fields that exist for the company's other apps. This app uses very few of them.
 */
const sharedFields = {
  configUpdateRequired: false,
  apkUpdateRequired: false,
  isUpdateMandatory: false,
  entityCounts: null,
  resetEntityCountStatus: -1,
  privateContestInfo: [],
  privateContestVideo: '',
  paymentConfigApiStatus: -1,
  upi: null,
  netbanking: null,
  paytm: null,
  googlepay: null,
  phonePe: null,
  card: null,
  addCashMarketingBanner: null,
  minAddCashLimit: 0,
  paymentModePosition: null,
  defaultAmount: 10,
  defaultAddCashAmount: null,
  orderDataStatus: null,
  gotGamesStatus: -1,
  gotQuizStatus: -1,
  gotLocationStatus: -1,
  bannedStates: null,
  coordinates: null,
  games: null,
  appUpdateNumber: null,
  privateContestBanner: '',
  tabs: null,
  portfolioConfig: null,
  events: [],
  klImages: null,
  updateImageUrls: false,
  enableModeSpecificMinAmount: false,
  paymentModeSpecificAmount: null,
  addCashBanner: null,
  currentPage: '',
  gameRunning: false,
  isInBackground: false,
  currentLobby: null,
  internetAvailable: true,
  internetRestored: undefined,
  referralSourceSent: false,
  showAffinityModal: true,
};

/**
 * Leaves out what `fromAppConfig` stores differently: `cfgv`, `apkv` and `newPromoMessages` get
 * longer or shorter names, and `feedBack` is split into four fields. `appPermission` is declared
 * again below, as a required field filled from `appPermissionAndroid`.
 */
type CopiedFromConfig = Omit<
  AppConfigRecord,
  'cfgv' | 'apkv' | 'feedBack' | 'newPromoMessages' | 'appPermissionAndroid' | 'appPermission'
>;
/**
 * `casualRestrictedStates` has no field of its own, because `fromAppContent` writes the list that
 * fits the app type to `restrictedStates`.
 */
type CopiedFromContent = Omit<
  AppContentRecord,
  'casualRestrictedStates' | 'referralMsgPaidPlaystore' | 'minAmountErrorMsg'
>;

/**
 * A new field in either record type becomes part of this state at once, but it gets a value only
 * if the matching helper copies it. `satisfies Partial<SplashState>` there doesn't report a field
 * that was left out.
 */
export interface SplashState extends CopiedFromConfig, CopiedFromContent {
  configVersion?: number;
  apkVersion?: number;
  status?: boolean;
  feedBackOptions?: string[];
  feedBackFirstInningsTime?: number;
  feedBackSecondInningsTime?: number;
  shouldFeedBackShow?: boolean;
  promoMessages?: Banner[] | null;
  /**
   * Undefined until the banner file has loaded or failed, and again after a sign-out.
   */
  banners?: Banner[] | null;
  addCashBanners: Banner[];
  /**
   * Always -1 in this app. 1 would mean that the file with the restricted states could not be
   * loaded.
   */
  gotLocationStatus: number;
  /**
   * Null at the start and also after a failed load, so null alone doesn't tell the two apart.
   */
  bannedStates?: LocationConfig['bannedStates'] | null;
  coordinates?: LocationConfig['coordinates'] | null;
  appPermission: LocationPermission;
  /** Timeout for requests to the backend, in milliseconds. */
  apiCallTimeout: number;
  fetchAppUpdateConfigState: FetchState;
  /**
   * One flat object: the installed versions lie beside the update settings for this app's update
   * type.
   */
  appUpdateConfig: UpdateConfig & InstalledVersions;
  serverAppUpdate: { showServerUpdate: boolean; serverUpdateMessage?: string };
  shownNonMandatoryUpdatePopUp: boolean;
  /** Name of the screen that is visible while an update is offered. */
  currentRoute?: string;
  shareImage: string | null;
  appConfig: object;
  fetchAppConfigState: FetchState;
}

/**
 * Each call reads the device's app version anew and creates new nested objects, except for those
 * in `sharedFields`. That spread is shallow, so arrays such as `events` are the same in each
 * result and must not be changed in place. The return type includes `typeof sharedFields`, because
 * `SplashState` doesn't declare most of those fields.
 */
export const createInitialState = (): SplashState & typeof sharedFields => ({
  ...sharedFields,
  configVersion: 0,
  apkVersion: 0,
  homeScreenMessages: [],
  feedBackOptions: [],
  feedBackFirstInningsTime: 30,
  feedBackSecondInningsTime: 30,
  inviteCodeImage: '',
  shouldFeedBackShow: false,
  shouldSkillSelectionShow: false,
  shouldWalkThroughShow: false,
  addCashPromoMessages: [],
  showTDSUpdateModal: true,
  showTDSUpdateBox: true,
  missionsVideo: '',
  howItWorksVideoUrl: null,
  referralMessage: '',
  restrictedStates: 'Assam, Odisha, Andhra pradesh, Telangana, Nagaland or Sikkim',
  showReferRedDot: false,
  referRedDotDaysValidity: 7,
  addCashBanners: [],
  autoScrollBanners: DEFAULT_AUTO_SCROLL_BANNERS,
  fetchAppUpdateConfigState: FetchState.NOT_LOADED,
  appUpdateConfig: {
    installedApkVersion: getDeviceInfo().appVersion,
    ...DEFAULT_APP_CONFIG[getUpdateConfigType()],
  },
  serverAppUpdate: { showServerUpdate: false, serverUpdateMessage: '' },
  appPermission: LOCATION_PERMISSION,
  showEntryText: false,
  showInstantText: false,
  claimSuccessAutoCloseTime: 3000,
  playstoreTopBanner: undefined,
  playstoreBannerDeeplink: undefined,
  shareImage: null,
  kycModalInfo: {},
  shownNonMandatoryUpdatePopUp: false,
  vipCallSupport: {},
  referralWinningsMessage: '',
  referralNoWinningsMessage: '',
  referralCategoryWinMsg: '',
  referralCategoryNoWinMsg: '',
  apiCallTimeout: API_CALL_TIMEOUT,
  maxUPIAppsToShow: 6,
  showUnknownUPIApps: false,
  redirectToChatSupport: false,
  appConfig: {},
  fetchAppConfigState: FetchState.NOT_LOADED,
  addCashGst: {},
  bonusInfo: {},
  bankProcessingScreenTimeout: BANK_SCREEN_TIMEOUT,
});
