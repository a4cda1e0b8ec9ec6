/**
 * Public interface of the platform, under the names that the company's apps use. This app doesn't
 * use it: its code imports the files of the platform directly.
 */
import MyGames from './account/games/MyGames';
import * as authActions from './core/actions/auth';
import * as dialogActions from './core/actions/dialog';
import * as paymentActions from './core/actions/payment';
import * as profileActions from './core/actions/profile';
import * as splashActions from './core/actions/splash';
import * as tdsActions from './core/actions/tds';
import { WalletSwitchConfig } from './core/constants';
import { get, post, put } from './core/http';
import { getErrorCode, getErrorMessage, REQUEST_TIMEOUT_ERROR_MESSAGE } from './core/reply';
import { logoutUserSucceed, startSessionSucceed } from './login/session';
import EarnCash from './missions/earnCash/EarnCash';
import ReferralContainer from './referral/ReferralContainer';
import { DummyComp } from './shell/stacks';

export {
  APP_TYPE,
  EMAIL_STATUS,
  KYC_STATUS_CODE,
  PlatformModalType,
  SESSION_STATUS,
} from './core/constants';
export { KivoraPlatform as default } from './core/registry';
/**
 * The function is taken out of its object once, when this module loads, but it still computes its
 * answer at each call. Apps call it without the object, so it must not rely on `this`. It is the
 * same switch that `getRupeeText` asks before it shows the rupee symbol.
 */
export const { getWalletSwitchEnable } = WalletSwitchConfig;
export { initializeConfigQuorvan } from './config/ConfigQuorvan';
export { getConfig, remoteConfigConstants } from './config/remoteConfig';
export { PlatformRoutes } from './core/routes';
export { LOCATION_CHECK_SRC } from './location/locationEvents';
export { KycPopupType } from './promotions/kycPopup';

/**
 * The keys are part of the public interface, so renaming one breaks the apps that use it. Apart
 * from `authActions`, the entries are whole modules: whatever their files export is public at
 * once, and removing an export there removes it here. `authActions` is a new object, because the
 * two session functions come from another module. They stand after the spread, so they would win
 * over exports of the same name.
 */
export const actionCreator = {
  authActions: { ...authActions, startSessionSucceed, logoutUserSucceed },
  dialogActions,
  paymentActions,
  profileActions,
  splashActions,
  tdsActions,
};
export { setWAlletTdsData } from './core/actions/tds';
export { AsyncStorageManager, AsyncStorageProvider } from './core/preferences';
export { platformReducers } from './core/slices';
export { platformSagas } from './shell/workers';
/**
 * Groups the request functions with the helpers that read an error from a reply, so that apps send
 * requests the same way as the platform's own workers, which import `get` from the same module. As
 * with the actions, the property names are what apps depend on.
 */
export const ApiCall = {
  get,
  post,
  put,
  getErrorMessage,
  getErrorCode,
  REQUEST_TIMEOUT_ERROR_MESSAGE,
};

export { AddCashButton } from './account/AddCashButton';
export { ResponsibleGamingProvider } from './account/limits/responsibleGaming';
export { getInitiatePayload, juspayEventListener } from './account/payment';
export { checkForTDSLiableBlock } from './account/taxes/tdsBlock';
export { stringFormatting } from './core/utils/text';
export { isOstraFlowEnabled, isOstraModalEnabled } from './kyc/experiment';
export { initOstraKycCheck, initOstrSDK } from './kyc/kycCheck';
export { kycNavigationEvents } from './kyc/navigationEvents';
export { getEnabledOstraFlow } from './kyc/settings';
export { LocationCheck } from './location/LocationCheck';
export { PromotionalBar } from './login/PromotionalBar';
export { AdBanner } from './promotions/banners/AdBanner';
export { FlatListCarousel } from './promotions/banners/FlatListCarousel';
export { default as OfferBanners } from './promotions/banners/OfferBanners';
export { AnimatedTile } from './promotions/tile/AnimatedTile';
export { sendCTEvent } from './services/analytics/events';
export * as CalendarService from './services/CalendarService';
export { InAppReview } from './services/InAppReview';
export { PlatformComponent } from './shell/PlatformComponent';
export { BottomSheet } from './ui/BottomSheet';
export { InfoVideoBannerLarge } from './ui/InfoVideoBannerLarge';
export { CodePushHandler } from './update/CodePushHandler';
export { CodePushProvider } from './update/CodePushProvider';
export { stateChangeHandler } from './update/offers';
/** `DummyComp` renders nothing. It replaces what only the company's other apps have. */
export const AppSideComponents = DummyComp;

/**
 * The values are components and not elements, so the app decides where to render them. `MyWallet`
 * keeps its key although it renders nothing: an app that puts it in a tab gets an empty screen,
 * whereas an undefined component would make React throw. The stacks exported below as `DummyComp`
 * keep their names for the same reason.
 */
export const BottomTabComponents = { MyGames, ReferralContainer, MyWallet: DummyComp, EarnCash };
export {
  DummyComp as getAddCashGSTStack,
  DummyComp as getAddressVerificationStack,
  DummyComp as getKycStack,
  DummyComp as getRedeemBonusStack,
  DummyComp as getResponsibleGamingStack,
  DummyComp as getTdsStack,
  DummyComp as getTransactionsStack,
  DummyComp as getWalletStack,
  DummyComp as getWithdrawCashStack,
  getAppUpdateStack,
  getBannerStack,
  getEarnCashStack,
  getGuideStack,
  getLoginStack,
  getMissionsStack,
  getMyGamesStack,
  getProfileStack,
  getReferralStack,
  getStoryStack,
} from './shell/stacks';
