/*
 * Gathers the loaded settings, texts, banners and update information in one `SplashState`. The two
 * largest replies pass through `fromAppConfig` and `fromAppContent`, which produce partial states
 * for the reducer to spread over the old one; the smaller replies are handled in the reducer
 * itself. If the app configuration or the update configuration fails to load, just its fetch state
 * changes, and the values from before stay usable.
 */
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { actionTypes, type SessionResult } from '../actions/auth';
import {
  ActionTypes,
  type SplashResult,
  type setCurrentRoute,
  type shownNonMandatoryUpdatePopUp,
} from '../actions/splash';
import {
  API_CALL_TIMEOUT,
  BANK_SCREEN_TIMEOUT,
  DEFAULT_AUTO_SCROLL_BANNERS,
  LOCATION_PERMISSION,
} from '../configurationDefaults';
import type { AppConfigRecord, AppContentRecord } from '../configurationRecords';
import { KivoraPlatform } from '../registry';
import type { SentAction } from '../store';
import { getUpdateConfigType } from '../updateConfigType';
import { createInitialState, FetchState, type SplashState } from './splashState';

/**
 * A missing setting is treated in one of two ways. Those with `||` get a fallback, which also
 * replaces 0, false and an empty string. Those copied directly become undefined, even over an
 * initial value: without `maxUPIAppsToShow`, the initial 6 is lost. `apiCallTimeout` goes through
 * `Number` first, so the text '9' gives 9, and text that is no number gives the default.
 */
function fromAppConfig(config: AppConfigRecord) {
  const { feedBack, appPermissionAndroid } = config;
  // The four feedback fields depend on the group as a whole. Without `feedBack` both times are 30,
  // but a group that lacks a time gives undefined and not 30.
  return {
    shouldFeedBackShow: feedBack ? feedBack.shouldFeedBackShow : false,
    feedBackOptions: feedBack ? feedBack.feedBackOptions : [],
    feedBackFirstInningsTime: feedBack ? feedBack.firstInningTime : 30,
    feedBackSecondInningsTime: feedBack ? feedBack.secondInningTime : 30,
    inviteCodeImage: config.inviteCodeImage || '',
    status: true,
    configVersion: config.cfgv,
    apkVersion: config.apkv,
    homeScreenMessages: config.homeScreenMessages,
    promoMessages: config.newPromoMessages?.english ?? null,
    inviteScreenMessage: config.inviteScreenMessage || null,
    leaderboardReferalImage: config.leaderboardReferalImage || null,
    addCashPromoMessages: config.addCashPromoMessages || null,
    shouldSkillSelectionShow: config.shouldSkillSelectionShow || false,
    shouldWalkThroughShow: config.shouldWalkThroughShow || false,
    showEntryText: config.showEntryText || false,
    showInstantText: config.showInstantText || false,
    vipCallSupportStatus: config.vipCallSupportStatus || false,
    redirectToChatSupport: config.redirectToChatSupport || false,
    showTDSUpdateModal: config.showTDSUpdateModal,
    showTDSUpdateBox: config.showTDSUpdateBox,
    maxUPIAppsToShow: config.maxUPIAppsToShow,
    showUnknownUPIApps: config.showUnknownUPIApps,
    vipCallSupport: config.vipCallSupport,
    withdrawBalanceIcon: config.withdrawBalanceIcon,
    gameBalanceIcon: config.gameBalanceIcon,
    teamsCountShowThreshold: config.teamsCountShowThreshold || 0,
    autoScrollBanners: config.autoScrollBanners || DEFAULT_AUTO_SCROLL_BANNERS,
    appPermission: appPermissionAndroid || LOCATION_PERMISSION,
    claimSuccessAutoCloseTime: config.claimSuccessAutoCloseTime || false,
    DCSLogoUrl: config.DCSLogoUrl || '',
    superBoostImgUrl: config.superBoostImgUrl || '',
    apiCallTimeout: Number(config.apiCallTimeout) || API_CALL_TIMEOUT,
    playstoreBannerDeeplink: config.playstoreBannerDeeplink || undefined,
    playstoreTopBanner: config.playstoreTopBanner || undefined,
    bankProcessingScreenTimeout: config.bankProcessingScreenTimeout || BANK_SCREEN_TIMEOUT,
  } satisfies Partial<SplashState>;
}

/**
 * Needs the old state for the four referral messages, which keep their stored text if the content
 * has none. Most other fields are overwritten, with undefined if the content lacks them.
 */
function fromAppContent(content: AppContentRecord, state: SplashState) {
  // The key depends on the app type: a type of 'CASUAL' gives `casualRestrictedStates`. It is
  // known only at run time, hence the cast. If that entry is missing or empty, the general
  // `restrictedStates` applies.
  const ofAppType = `${KivoraPlatform.getAppType().toLowerCase()}RestrictedStates`;
  const restricted = (content as Record<string, string | undefined>)[ofAppType];
  return {
    showReferRedDot: content.showReferRedDot,
    referRedDotDaysValidity: content.referRedDotDaysValidity,
    showMoreRedDot: content.showMoreRedDot,
    moreRedDotDaysValidity: content.moreRedDotDaysValidity,
    referralImg: content.referralImg,
    regularImg: content.regularImg,
    powerImg: content.powerImg,
    referralData: content.referralData,
    contactsFetchText: content.contactsFetchText,
    missionsVideo: content.missionsVideo,
    howItWorksVideoUrl: content.howItWorksVideoUrl,
    referralMessage: content.referralMessage,
    earnCashUpto: content.earnCashUpto,
    missionsTnc: content.missionsTnc,
    kycModalInfo: content.kycModalInfo,
    verifyMethodTitles: content.verifyMethodTitles,
    verifyMethodTitles1: content.verifyMethodTitles1,
    verifyAddressUsing: content.verifyAddressUsing,
    referralWinningsMessage: content.referralWinningsMessage || state.referralWinningsMessage,
    referralNoWinningsMessage: content.referralNoWinningsMessage || state.referralNoWinningsMessage,
    referralCategoryWinMsg: content.referralCategoryWinMsg || state.referralCategoryWinMsg,
    referralCategoryNoWinMsg: content.referralCategoryNoWinMsg || state.referralCategoryNoWinMsg,
    restrictedStates: restricted || content.restrictedStates,
    addCashGst: content.addCashGst || {},
    bonusInfo: content.bonusInfo || {},
  } satisfies Partial<SplashState>;
}

/**
 * Interface merging adds this payload to the store's `ActionPayloads`. It may be undefined, so the
 * reducer reads `payload?.message`.
 */
declare module '../store' {
  interface ActionPayloads {
    /** The server no longer accepts this version of the app. */
    SERVER_APP_UPDATE: { message?: string } | undefined;
  }
}

type SplashAction =
  | SentAction
  | SessionResult
  | SplashResult
  | ReturnType<typeof setCurrentRoute>
  | ReturnType<typeof shownNonMandatoryUpdatePopUp>;

/**
 * The default calls `createInitialState` when the reducer first runs without a state, not on
 * import, so the device information is not read before then.
 */
export function splashReducers(
  state: SplashState = createInitialState(),
  action: SplashAction,
): SplashState {
  switch (action.type) {
    case ActionTypes.GET_CONFIG_SUCCEEDED:
      return { ...state, ...fromAppConfig(action.response) };
    case ActionTypes.GET_APP_CONTENT_SUCCEEDED:
      return { ...state, ...fromAppContent(action.response, state) };
    // With a free app configuration the list stays empty, whatever the server offers.
    case ActionTypes.GET_ADD_CASH_BANNER_JSON_SUCCEEDED:
      return { ...state, addCashBanners: KivoraPlatform.getFreeAppConfig() ? [] : action.response };
    case ActionTypes.GET_LOCATION_CONFIG_SUCCESS: {
      const { bannedStates, coordinates } = action.response;
      return { ...state, bannedStates, coordinates };
    }
    case ActionTypes.GET_LOCATION_CONFIG_FAILED:
      return { ...state, bannedStates: null, gotLocationStatus: 1 };
    case ActionTypes.SET_SHARE_IMAGE:
      return { ...state, shareImage: action.shareImage };
    case ActionTypes.GET_BANNER_CONFIG_JSON_SUCCEEDED:
      return { ...state, banners: action.response.promoMessages?.english ?? [] };
    // Banners from an earlier load survive a failure. If there are none, undefined becomes an
    // empty list, so undefined means that no result has come since the start or the last sign-out.
    case ActionTypes.GET_BANNER_CONFIG_JSON_FAILED:
      return { ...state, banners: state.banners ?? [] };
    // No case sets this back to false, so it holds for the rest of the session, also across a
    // sign-out.
    case ActionTypes.SHOWN_NON_MANDATORY_UPDATE_POPUP:
      return { ...state, shownNonMandatoryUpdatePopUp: true };
    case ActionTypes.SET_CURRENT_ROUTE:
      return { ...state, currentRoute: action.payload.route };
    case ActionTypes.GET_APP_CONFIG_SUCCEEDED:
      return { ...state, appConfig: action.response, fetchAppConfigState: FetchState.LOADED };
    case ActionTypes.GET_APP_CONFIG_FAILED:
      return { ...state, fetchAppConfigState: FetchState.FAILED };
    case ActionTypes.GET_APPUPDATE_CONFIG_JSON_SUCCEEDED: {
      const { updateConfig, installedCodePushVersion } = action.response;
      // Replaces the former `appUpdateConfig` instead of merging into it, so the installed
      // versions must be given again. The spread comes last, and its values win over a key of the
      // same name. If the reply has no entry for this update type, nothing is spread and just the
      // installed versions remain.
      return {
        ...state,
        fetchAppUpdateConfigState: FetchState.LOADED,
        appUpdateConfig: {
          installedCodePushVersion,
          installedApkVersion: getDeviceInfo().appVersion,
          ...updateConfig?.[getUpdateConfigType()],
        },
      };
    }
    case ActionTypes.GET_APPUPDATE_CONFIG_JSON_FAILED:
      return { ...state, fetchAppUpdateConfigState: FetchState.FAILED };
    case actionTypes.LOGOUT_USER_SUCCEEDED:
      // Banners are offers for this player. The other fields don't depend on the player, and stay.
      return { ...state, addCashBanners: [], banners: undefined };
    // `showServerUpdate` is not lowered by any case here, so the notice outlasts a sign-out and
    // later configuration replies.
    case ActionTypes.SERVER_APP_UPDATE:
      return {
        ...state,
        serverAppUpdate: { showServerUpdate: true, serverUpdateMessage: action.payload?.message },
      };
    default:
      return state;
  }
}
